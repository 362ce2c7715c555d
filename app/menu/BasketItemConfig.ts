import type { MenuFileModifierGroup, MenuId } from '#/menu/menuTypes';
import type { ModifierOption } from '#/menu/ModifierOption';

export type MenuLevel = 1 | 2 | 3;

/** One choice for a part of a meal at one size. */
export type ComponentOption = {
  /** Null when the product is not on the active menu. */
  name: string | null;
  singleItemObjectKey: string;
  /** False when the menu gives no price at this size. */
  price: number | false;
  posItemId: string | null;
  /** Key of the choice. */
  componentItemObjectKey: string;
  /** Key of the part of the meal. */
  componentItemGroupObjectKey: string;
  hasModifiers: boolean;
  componentModifiers: Partial<MenuFileModifierGroup>;
  configurable: boolean;
  isValid: boolean;
};

/** Options by group key, then by `modifierObjectKey`. */
export type ModifierOptions = Map<string, Map<string, ModifierOption>>;

export type ModifierGroups = {
  groups: Map<string, MenuFileModifierGroup>;
  options: ModifierOptions;
};

/** What a basket line carries beside its product. */
export type BasketItemConfig = {
  /** Price of one unit with its parts and extras. */
  price: number;
  level: MenuLevel;
  /** By the key of the part of the meal. */
  components: Record<string, ComponentOption>;
  modifiers: ModifierGroups;
  quantity: number;
  /** Set on a line that was added as an extra of another line. */
  isAddOn?: boolean;
};

/** A rule that an offer brings along, such as a least spend. */
export type OfferValidation = { type: string; value: MenuId; message: string };
