import type { MenuFileModifierGroup, MenuId } from '#/menu/menuTypes';
import type { ComponentOption } from '#/menu/product/ComponentOption';
import type { ModifierOption } from '#/menu/product/ModifierOption';

export type MenuLevel = 1 | 2 | 3;

/** Options by group key, then by `modifierObjectKey`. */
export type ModifierOptions = Map<string, Map<string, ModifierOption>>;

/** A modifier group of the menu file that always has its key. */
export type ModifierGroup = MenuFileModifierGroup & { modifierGroupObjectKey: string };

export type ModifierGroups = {
  groups: Map<string, ModifierGroup>;
  options: ModifierOptions;
};

/** What a basket line carries beside its product. */
export type BasketItemConfig = {
  /** Price of one unit with its components and added modifiers. */
  price: number;
  level: MenuLevel;
  /** By the key of the component. */
  components: Record<string, ComponentOption>;
  modifiers: ModifierGroups;
  quantity: number;
  /** Set on an add-on. */
  isAddOn?: boolean;
};

/** A rule that an offer brings along, such as a least spend. */
export type OfferValidation = { type: string; value: MenuId; message: string };
