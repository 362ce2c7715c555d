import { useState } from 'react';
import { useSelector } from 'react-redux';

import type { BasketMenuItem } from '#/basket/basketTypes';
import { findLine } from '#/basket/lines/basketLines';
import type { RootState } from '#/core/globalStore/store';
import { roundMoney } from '#/core/market/roundMoney';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import type { MenuId, MenuProduct } from '#/menu/menuTypes';
import type {
  BasketItemConfig,
  MenuLevel,
  ModifierGroup,
  OfferValidation,
} from '#/menu/product/BasketItemConfig';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import {
  changeComponent,
  changeModifiers,
  defaultCustomisation,
  getChosenOption,
  getChosenOptions,
  getExtraPriceForLarge,
  getNearestLevel,
  getSoldLevels,
  getCustomisedPrice,
  toBasketConfig,
  uncustomised,
} from '#/menu/product/customisation';
import type { Customisation } from '#/menu/product/customisation';
import { changeLevel, listStillLost, matchChoices } from '#/menu/product/matchChoices';
import type { Match } from '#/menu/product/matchChoices';
import { getLevelName, MenuItem } from '#/menu/product/MenuItem';
import type { ProductLevel, SoldAs } from '#/menu/product/MenuItem';
import { getOptionsUnderKey, listOptions } from '#/menu/product/modifierGroups';
import type { ModifierOption } from '#/menu/product/ModifierOption';
import {
  describeComponents,
  getChangedModifiers,
  getComponentTexts,
  getModifierText,
} from '#/menu/product/modifierText';
import { getNutritionTotalsText, getNutritionTotals } from '#/menu/product/productNutrition';
import { useProduct } from '#/menu/product/useProduct';

type ProductToCustomise = {
  posItemId?: MenuId | null;
  isReward?: boolean;
  isOffer?: boolean;
  /** The category from which it is bought, for products that have none of their own. */
  permutedCategoryId?: number;
  /** Only needed for a new line; one that is edited has its own. */
  soldAs?: SoldAs;
};

/** The component whose choices are open. */
export type ActiveComponent = {
  groupObjectKey: string;
  selectedObjectKey: string;
  items: ComponentOption[];
  type: string;
};

/** The modifier group whose options are open. */
export type ActiveModifiers = {
  modifierGroup: ModifierGroup;
  /** Keys of the options that the product has. */
  selectedModifiers: string[];
  options: ModifierOption[];
  type: string;
};

type Wanted = {
  config: BasketItemConfig;
  /** What had been lost before. */
  lost: string[];
};

type Model = {
  product: MenuItem | null;
  customisation: Customisation;
  /** What was chosen and can't be had any more, for the customer to read. */
  lost: string[];
  /** The choices that the last loss was taken from, until the customer makes others. */
  wanted?: Wanted;
  /** What the model was made of: another menu record or line makes a new one. */
  record: MenuProduct | null;
  lineKey?: string;
};

const isSoldSize = (product: MenuItem, name: string) =>
  [...getSoldLevels(product).keys()].some((level) => getLevelName(level) === name);

/** One product while the customer customises it: as it comes, or as the basket's line has it. */
export function useMenuItem(
  { posItemId, isReward, isOffer, permutedCategoryId, soldAs }: ProductToCustomise,
  initialQuantity = 1,
  basketItemKey?: string,
  validations?: OfferValidation[] | null,
) {
  const displayPrice = useDisplayPrice();
  const { product: record } = useProduct(posItemId);
  const line = useSelector((state: RootState) =>
    basketItemKey === undefined ? undefined : findLine(state.Basket.items, basketItemKey),
  );
  const [model, setModel] = useState<Model | null>(null);
  const [activeComponent, setActiveComponent] = useState<ActiveComponent | null>(null);
  const [activeModifiers, setActiveModifiers] = useState<ActiveModifiers | null>(null);

  const product = model?.product ?? null;
  const customisation = model?.customisation ?? uncustomised(initialQuantity);
  const { level, quantity, selectedComponents, options } = customisation;

  // Only once for each line: a newer menu changes the line, but must not undo the customer's edits.
  const isNewLine = line !== undefined && model?.lineKey !== basketItemKey;

  function recallWanted(): Wanted | undefined {
    if (!product) return undefined;
    const { config, lost } = model?.wanted ?? {
      config: toBasketConfig(product, customisation),
      lost: model?.lost ?? [],
    };
    return { config: { ...config, quantity }, lost };
  }

  function takeIn(): Model {
    const item =
      record &&
      new MenuItem(record, isOffer, isReward, validations).sellAs(soldAs ?? line?.item.soldAs);
    const source = { record, lineKey: isNewLine ? basketItemKey : model?.lineKey };
    if (!item) return { ...source, product: null, customisation, lost: [] };

    const wanted = isNewLine ? { config: line.config, lost: [] } : recallWanted();
    if (!wanted) {
      const asItComes = defaultCustomisation(item, getNearestLevel(item, level), quantity);
      return { ...source, product: item, customisation: asItComes, lost: [] };
    }

    const { customisation: matched, lost } = matchChoices(item, wanted.config);
    // A component that isn't sold at this level keeps its choice for the others.
    const allSelected = { ...selectedComponents, ...matched.selectedComponents };
    return {
      ...source,
      product: item,
      customisation: { ...matched, selectedComponents: allSelected },
      lost: [...wanted.lost.filter((text) => !isSoldSize(item, text)), ...lost],
      // The next menu may have it again.
      wanted: lost.length > 0 ? wanted : undefined,
    };
  }

  // A new record waits while the customer is choosing from an open list.
  const isChoosing = activeComponent !== null || activeModifiers !== null;
  if (!model || isNewLine || (model.record !== record && !isChoosing)) setModel(takeIn());

  function update(change: (held: Customisation, product: MenuItem) => Match) {
    setModel((held) => {
      if (!held?.product) return held;
      const { customisation: now, lost } = change(held.customisation, held.product);
      const stillLost = listStillLost(held.lost, held.product, held.customisation, now);
      return { ...held, customisation: now, lost: [...stillLost, ...lost], wanted: undefined };
    });
  }

  const customise = (change: (held: Customisation, product: MenuItem) => Customisation) =>
    update((held, item) => ({ customisation: change(held, item), lost: [] }));

  const unitPrice = product ? getCustomisedPrice(product, customisation) : 0;
  const chosenOptions = product ? getChosenOptions(product, customisation) : {};
  const modifierGroups = product?.modifiers.groups ?? new Map<string, ModifierGroup>();
  const [singleItemKey] = modifierGroups.size === 1 ? modifierGroups.keys() : [''];

  const getChoices = (componentKey: string) =>
    product?.components?.options
      .get(componentKey)
      ?.get(level)
      ?.filter(({ isValid }) => isValid) ?? [];

  const getOptionByItemObjectKey = (componentKey: string, atLevel: number = level) =>
    product ? getChosenOption(product, customisation, componentKey, atLevel) : undefined;

  const getModifiersToDisplay = (groupKey: string) =>
    getChangedModifiers(getOptionsUnderKey(options, groupKey));

  return {
    product,
    isReady: model !== null,
    quantity,
    selectedLevel: level,
    selectedComponents,
    levels: product ? getSoldLevels(product) : new Map<number, ProductLevel>(),
    lostChoices: [...new Set(model?.lost)],
    /** Of the whole line. */
    price: roundMoney(quantity * unitPrice),
    extraPriceForLarge: product?.components ? getExtraPriceForLarge(product, customisation) : '',
    /** Key of the only modifier group; empty when there are none or several. */
    singleItemKey,
    activeComponent,
    activeModifiers,

    setQuantity(newQuantity: number) {
      setModel(
        (held) =>
          held && { ...held, customisation: { ...held.customisation, quantity: newQuantity } },
      );
    },
    setSelectedLevel(newLevel: MenuLevel) {
      update((held, item) => changeLevel(item, held, newLevel));
    },

    getOptionByItemObjectKey,
    isComponentOptions: (componentKey: string) => getChoices(componentKey).length > 1,
    /** Whether the product chosen for a component can be changed under a group's key. */
    isComponentModifiers(
      groupKey: string,
      { componentModifiers }: Pick<ComponentOption, 'componentModifiers'>,
    ): boolean {
      const group = modifierGroups.get(groupKey);
      return group !== undefined && group.objectKey === componentModifiers.objectKey;
    },

    /** Opens the choices for a component. */
    onChangePress(componentKey: string, type: string) {
      const chosen = getOptionByItemObjectKey(componentKey);
      if (!chosen) return;
      setActiveComponent({
        groupObjectKey: componentKey,
        selectedObjectKey: chosen.componentItemObjectKey,
        items: getChoices(componentKey),
        type,
      });
    },
    updateSelectedComponent(choiceKey: string) {
      if (!activeComponent || !choiceKey) return;
      const { groupObjectKey } = activeComponent;
      customise((held, item) => changeComponent(item, held, groupObjectKey, choiceKey));
      setActiveComponent(null);
    },
    clearActiveComponent: () => setActiveComponent(null),

    /** Opens the options of a modifier group; of the only one, whatever the key. */
    onCustomisePress(groupKey: string, type: string) {
      const modifierGroup = modifierGroups.get(singleItemKey || groupKey);
      const groupOptions = modifierGroup && options.get(modifierGroup.modifierGroupObjectKey);
      if (!groupOptions) return;
      const listed = [...groupOptions.values()];
      setActiveModifiers({
        modifierGroup,
        selectedModifiers: listed
          .filter(({ quantity: { current } }) => current !== 0)
          .map(({ modifierObjectKey }) => modifierObjectKey),
        options: listed,
        type,
      });
    },
    /** Leaves the open group with exactly these options in the product. */
    updateSelectedModifiers(optionKeys: string[]) {
      if (!activeModifiers) return;
      const { modifierGroupObjectKey } = activeModifiers.modifierGroup;
      customise((held) => changeModifiers(held, modifierGroupObjectKey, optionKeys));
      setActiveModifiers(null);
    },
    clearActiveModifiers: () => setActiveModifiers(null),

    getModifiersToDisplay,
    getModifierText: (groupKey: string) =>
      getModifierText(getModifiersToDisplay(groupKey), displayPrice),
    getComponentDescriptions: () =>
      describeComponents(Object.values(chosenOptions), options, displayPrice),
    getComponentDescriptionStrings: () =>
      getComponentTexts(Object.values(chosenOptions), options, displayPrice),

    getTotalNutritionText(showServes = false): string {
      const totals =
        product && getNutritionTotals(product, Object.values(chosenOptions), listOptions(options));
      return getNutritionTotalsText(totals, showServes);
    },

    /** The line for the basket; null without a product. */
    convertToBasketItem(): { menuItem: BasketMenuItem; config: BasketItemConfig } | null {
      if (!product) return null;
      return {
        menuItem: product.copyWith({ permutedCategoryId }),
        config: toBasketConfig(product, customisation),
      };
    },
  };
}

export type ProductModel = ReturnType<typeof useMenuItem>;
