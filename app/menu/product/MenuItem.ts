import { roundMoney } from '#/core/market/roundMoney';
import type { MenuFileModifierGroup, MenuId, MenuProduct, Nutrition } from '#/menu/menuTypes';
import type {
  ModifierGroups,
  ModifierOptions,
  OfferValidation,
} from '#/menu/product/BasketItemConfig';
import { buildComponentGroups } from '#/menu/product/componentGroups';
import type { ComponentGroups } from '#/menu/product/componentGroups';
import { getDefaultOption } from '#/menu/product/ComponentOption';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import {
  buildModifierGroups,
  hasMandatoryModifiers,
  modifiersAreValid,
} from '#/menu/product/modifierGroups';
import { parseSalesPrice } from '#/menu/product/parsePrice';
import { getProductsByKey } from '#/menu/productLookup';
import { getActiveMenuItemsAdapter, getActiveProductByKey } from '#/orderState/activeMenu';

export type ProductLevel = { name: string; price: number };

/** An offer or reward that a product is sold as; several can stand for one product. */
export type SoldAs = {
  id: string;
  name: string;
  imagePath?: string;
  /** Milliseconds: the end of its last day. */
  expiryDate?: number;
};

const levelNames = new Map([
  [1, 'Regular'],
  [2, 'Large'],
  [3, 'Extra Large'],
]);

export const getLevelName = (level: number) => levelNames.get(level) ?? '';

/** A product of the menu as it is listed, configured and carried in the basket. */
export class MenuItem {
  readonly _source: MenuProduct;
  readonly isReward: boolean;
  readonly isOffer: boolean;
  /** The rules that an offer brings along. */
  readonly validations: OfferValidation[] | null;
  readonly soldAs?: SoldAs;

  // Set by `initialise`.
  name!: string;
  description?: string;
  type!: string;
  objectKey!: string;
  posItemId!: number;
  posPromoId?: MenuId | null;
  imagePath?: string;
  parentId!: MenuId | null;
  isInvalid!: boolean;
  productId!: MenuId | null;
  levels!: Map<number, ProductLevel>;
  nutrition!: Nutrition | null;
  /** Null for any product but a meal. */
  components!: ComponentGroups | null;
  modifiers!: ModifierGroups;
  hasModifiers!: boolean;
  hasComponents!: boolean;
  hasMandatoryModifiers!: boolean;
  productIsValid!: boolean;
  errors!: null;

  constructor(
    source: MenuProduct,
    isOffer = false,
    isReward = false,
    validations: OfferValidation[] | null = null,
    menu?: MenuProduct[],
  ) {
    this._source = source;
    this.isReward = isReward;
    this.isOffer = isOffer;
    this.validations = validations;
    this.initialise(source, menu);
  }

  /** The product with an object key on the active menu; false when there is no menu. */
  static loadBySingleItemObjectKey(objectKey: string): MenuProduct | undefined | false {
    return getActiveMenuItemsAdapter() ? getActiveProductByKey(objectKey) : false;
  }

  /** Takes over a record. A meal's components come from the active menu, or the one given. */
  initialise(product: MenuProduct, menu = getActiveMenuItemsAdapter()): void {
    const modifiersValid = modifiersAreValid(product.modifierGroups ?? []).valid;

    this.name = product.name;
    this.description = product.description;
    this.type = product.type;
    this.objectKey = product.objectKey;
    this.posItemId = Number(product.posItemId);
    this.posPromoId = product.posPromoId;
    this.imagePath = product.imagePath;
    this.parentId = product.parentId ?? null;
    this.isInvalid = product.isInvalid ?? false;
    this.productId = product.productId ?? null;
    this.levels = buildLevels(product.levels);
    this.nutrition = buildNutrition(product.nutrition);

    this.hasComponents = Boolean(product.mealComponents?.length);
    this.components = null;
    if (product.mealComponents?.length) {
      this.components = buildComponentGroups(product.mealComponents, getProductsByKey(menu));
      addModifierGroups(product, this.components.componentModifiers);
    }

    const modifierGroups = product.modifierGroups ?? [];
    this.modifiers = buildModifierGroups(modifierGroups, menu);
    this.hasModifiers = modifierGroups.length > 0;
    this.hasMandatoryModifiers = hasMandatoryModifiers(modifierGroups);

    const hasPrice = this.isOffer || this.isReward || Number(this.getBasePrice()) > 0;
    this.productIsValid = hasPrice && modifiersValid;
    this.errors = null;
  }

  /** Takes over another record; `_source` stays the first one. */
  updateItem(product: MenuProduct): void {
    this.initialise(product);
  }

  /** The same item with some fields changed; keeps its methods, which a spread would lose. */
  copyWith<Changes extends object>(changes: Changes): this & Changes {
    return Object.assign(Object.create(MenuItem.prototype), this, changes);
  }

  /** The same item with the name and the picture of an offer or reward, at the menu's price. */
  sellAs(soldAs: SoldAs | undefined): this {
    if (!soldAs) return this;
    const { name, imagePath = this.imagePath } = soldAs;
    return this.copyWith({ soldAs, name, imagePath });
  }

  /** The price without components and added modifiers; false for all but single items and meals. */
  getBasePrice(level = 1): number | false | undefined {
    if (this._source.type === 'Single') return parseSalesPrice(this._source.price);
    if (this.type !== 'Meal') return false;
    return (this.levels.get(level) ?? this.levels.get(1))?.price;
  }

  /** The price on the menu list: that of a meal includes its default components. */
  getDefaultListPrice(level = 1): number | false | undefined {
    const basePrice = this.getBasePrice(level);
    if (!basePrice && basePrice !== 0) return basePrice;
    if (this._source.type === 'Single' || !this.components || !this.levels.has(level)) {
      return basePrice;
    }
    let price = basePrice;
    for (const componentKey of this.components.groups.keys()) {
      const componentPrice = this.getDefaultComponentValues(componentKey, level)?.price;
      if (componentPrice && componentPrice > 0) price += componentPrice;
    }
    return price;
  }

  /** The default choice for a component at a level. */
  getDefaultComponentValues(componentKey: string, level: number): ComponentOption | undefined {
    const levels = this.components?.options.get(componentKey);
    return getDefaultOption(levels?.get(level)) ?? getDefaultOption(levels?.get(1));
  }

  getLevels() {
    return this.levels;
  }

  getModifiers() {
    return this.modifiers.groups;
  }

  /** Products have no default modifier. */
  getDefaultModifierValue(): void {}

  hasComponentGroups(): boolean {
    return this.components !== null;
  }

  getComponentGroups() {
    return this.components?.groups;
  }

  getNutrition() {
    return this.nutrition;
  }
}

/**
 * Adds the modifiers of a meal's components to those of the meal. They are written into the menu's
 * record, where the next build of the same product finds them.
 */
function addModifierGroups(product: MenuProduct, groups: MenuFileModifierGroup[]): void {
  const own = product.modifierGroups ?? [];
  const known = new Set(own.map(({ objectKey }) => objectKey));
  const added: MenuFileModifierGroup[] = [];
  for (const group of groups) {
    if (known.has(group.objectKey)) continue;
    known.add(group.objectKey);
    added.push(group);
  }
  if (added.length > 0) product.modifierGroups = [...own, ...added];
}

export function buildLevels(levels: MenuProduct['levels']): Map<number, ProductLevel> {
  const built = new Map<number, ProductLevel>();
  if (!Array.isArray(levels)) return built;
  for (const { levelId, price: filePrice } of levels) {
    const name = levelNames.get(levelId);
    const price = parseSalesPrice(filePrice);
    if (name !== undefined && price !== undefined) built.set(levelId, { name, price });
  }
  return built;
}

export function buildNutrition(nutrition: MenuProduct['nutrition']): Nutrition | null {
  if (!nutrition) return null;
  const { kJ, kcal, numberPerServing, posName, productId } = nutrition;
  return { kJ, kcal, numberPerServing, posName, productId };
}

/** The price of one configured unit, as text with two decimals. */
export function calculateItemPrice(
  basePrice: number,
  components: Record<string, ComponentOption>,
  modifierOptions: ModifierOptions,
): string {
  let price = basePrice;
  for (const component of Object.values(components)) price += component.price || 0;
  for (const group of modifierOptions.values()) {
    for (const option of group.values()) price += Math.max(0, option.getTotalPrice());
  }
  return roundMoney(price).toFixed(2);
}
