import type { MenuFileModifierGroup, MenuId } from '#/menu/menuTypes';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import type { ModifierOption } from '#/menu/product/ModifierOption';

export type MenuLevel = 1 | 2 | 3;

/** Options by group key, then by `modifierObjectKey`. */
export type ModifierOptions = Map<string, Map<string, ModifierOption>>;

/** A group of the menu file, which always has the key that it is kept under. */
export type ModifierGroup = MenuFileModifierGroup & { modifierGroupObjectKey: string };

export type ModifierGroups = {
  groups: Map<string, ModifierGroup>;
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
