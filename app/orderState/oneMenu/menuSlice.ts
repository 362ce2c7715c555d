import { readStoredMenu } from '#/menu/loading/readMenuFile';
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

const initialState: MenuState = {
  menu: {},
  activeProduct: {},
  activeProductLevel: 1,
  activeProductComponents: null,
  activeProductModifiers: null,
};

const setActiveMenu = (menuPayload: Partial<RestaurantMenu>) =>
  ({ type: SET_ACTIVE_MENU, menuPayload }) as const;

type MenuAction = ReturnType<typeof setActiveMenu>;

function Menu(state: MenuState = initialState, action: MenuAction): MenuState {
  return action.type === SET_ACTIVE_MENU ? { ...state, menu: action.menuPayload } : state;
}

const restore = (state: MenuState): MenuState => ({ ...state, menu: readStoredMenu(state.menu) });

const getActiveMenuCategories = (state: { Menu: MenuState }) => state.Menu.menu.categories;

const getProductByPosItemIdSelector = (
  state: { Menu: MenuState },
  posItemId: MenuId | null | undefined,
) => getProductByPosItemId(state.Menu.menu.items, posItemId);

/** The menu's part of the global store: its reducer, actions and selectors. */
export const menuSlice = {
  reducer: Menu,
  initialState,
  /** Checks the stored state. */
  restore,
  setActiveMenu,
  getActiveMenuCategories,
  getProductByPosItemIdSelector,
};
