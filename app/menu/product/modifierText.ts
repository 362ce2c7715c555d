import type { DisplayPrice } from '#/core/market/displayPrice';
import { localizeString } from '#/core/texts/localizeString';
import type { ModifierOptions } from '#/menu/product/BasketItemConfig';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import { getOptionsUnderKey } from '#/menu/product/modifierGroups';
import type { ModifierOption } from '#/menu/product/ModifierOption';

type ChangedModifiers = { added: ModifierOption[]; removed: ModifierOption[] };

export function getChangedModifiers(options: ModifierOption[]): ChangedModifiers {
  return {
    added: options.filter(({ quantity }) => quantity.current > quantity.default),
    removed: options.filter(({ quantity }) => quantity.current < quantity.default),
  };
}

/** One change by itself, without its price: "No Lettuce", "Cheese". */
export const describeChange = ({ name, quantity }: ModifierOption) =>
  quantity.current > quantity.default ? name : `${localizeString('ProductScreen.remove')} ${name}`;

/** The changes in brackets, "(Add Cheese + 50p, No Lettuce)"; empty without any. */
export function getModifierText(
  { added, removed }: ChangedModifiers,
  displayPrice: DisplayPrice,
): string {
  const add = localizeString('ProductScreen.add');
  const remove = localizeString('ProductScreen.remove');
  const changes = [
    ...added.map(({ name, price }) =>
      [`${add} ${name}`, displayPrice(price)].filter(Boolean).join(' + '),
    ),
    ...removed.map(({ name }) => `${remove} ${name}`),
  ];
  return changes.length > 0 ? `(${changes.join(', ')})` : '';
}

/** The name of each component, and what was changed about it. */
export function describeComponents(
  chosen: ComponentOption[],
  options: ModifierOptions,
  displayPrice: DisplayPrice,
) {
  return chosen.map(({ name, componentModifiers }) => {
    const changeable = getOptionsUnderKey(options, componentModifiers.modifierGroupObjectKey ?? '');
    return { name, modifierText: getModifierText(getChangedModifiers(changeable), displayPrice) };
  });
}

/** The same as one text for each component. */
export const getComponentTexts = (
  chosen: ComponentOption[],
  options: ModifierOptions,
  displayPrice: DisplayPrice,
) =>
  describeComponents(chosen, options, displayPrice).map(({ name, modifierText }) =>
    [name, modifierText].filter(Boolean).join(' '),
  );
