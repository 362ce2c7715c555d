import type { MenuId, RestaurantMenu } from '#/menu/menuTypes';
import { getProductByPosItemId } from '#/menu/productLookup';

export const SET_ACTIVE_MENU = 'vexa/menu/SET_ACTIVE_MENU';

export type MenuState = {
  /** Empty until a menu has been loaded. */
  menu: Partial<RestaurantMenu>;
  activeProduct: Record<string, unknown>;
  activeProductLevel: number;
  activeProductComponents: unknown;
  activeProductModifiers: unknown;
};

export const initialState: MenuState = {
  menu: {},
  activeProduct: {},
  activeProductLevel: 1,
  activeProductComponents: null,
  activeProductModifiers: null,
};

export const setActiveMenu = (menuPayload: Partial<RestaurantMenu>) =>
  ({ type: SET_ACTIVE_MENU, menuPayload }) as const;

export type MenuAction = ReturnType<typeof setActiveMenu>;

export function Menu(state: MenuState = initialState, action: MenuAction): MenuState {
  return action.type === SET_ACTIVE_MENU ? { ...state, menu: action.menuPayload } : state;
}

export const getActiveMenuCategories = (state: { Menu: MenuState }) => state.Menu.menu.categories;

export const getProductByPosItemIdSelector = (
  state: { Menu: MenuState },
  posItemId: MenuId | null | undefined,
) => getProductByPosItemId(state.Menu.menu.items, posItemId);
