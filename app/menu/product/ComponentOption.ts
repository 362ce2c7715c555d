import type { MenuFileModifierGroup } from '#/menu/menuTypes';

/** One choice for a component of a meal at one level. */
export type ComponentOption = {
  /** Null when the product is not on the active menu. */
  name: string | null;
  singleItemObjectKey: string;
  /** False when the menu gives no price at this level. */
  price: number | false;
  posItemId: string | null;
  /** Key of the choice. */
  componentItemObjectKey: string;
  /** Key of the component. */
  componentItemGroupObjectKey: string;
  hasModifiers: boolean;
  /** What can be changed about the product; empty when nothing can. */
  componentModifiers: Partial<MenuFileModifierGroup>;
  /** Whether the component has more than one choice. */
  configurable: boolean;
  isValid: boolean;
};

/** What comes unless the customer chooses: the first choice that can be had. */
export const getDefaultOption = (choices: ComponentOption[] = []): ComponentOption | undefined =>
  choices.find(({ isValid }) => isValid) ?? choices.at(0);
