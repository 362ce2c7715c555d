import { isV10MenuValid } from '#/menu/loading/readMenuFile';
import type { V10Menu } from '#/menu/V10Menu';

export const SET_RESTAURANT = 'vexa/user/restaurant/SET_RESTAURANT';
export const SET_RESTAURANT_MENU = 'vexa/user/restaurant/SET_RESTAURANT_MENU';
export const SET_RESTAURANT_PRODUCTS = 'vexa/user/restaurant/SET_RESTAURANT_PRODUCTS';

type RestaurantState = {
  Menu: unknown[];
  Products: unknown[];
  Information: Record<string, unknown>;
  V10Menu: V10Menu;
};

const initialState: RestaurantState = {
  Menu: [],
  Products: [],
  Information: { loading: true },
  V10Menu: { products: [], menuData: [] },
};

type RestaurantAction =
  | { type: typeof SET_RESTAURANT; information: Record<string, unknown> }
  | { type: typeof SET_RESTAURANT_MENU; menu: unknown[] }
  | { type: typeof SET_RESTAURANT_PRODUCTS; products: unknown[] }
  | { type: 'V10_MENU'; value: V10Menu };

function Restaurant(
  state: RestaurantState = initialState,
  action: RestaurantAction,
): RestaurantState {
  switch (action.type) {
    case SET_RESTAURANT:
      return { ...state, Information: action.information };
    case SET_RESTAURANT_MENU:
      return { ...state, Menu: action.menu };
    case SET_RESTAURANT_PRODUCTS:
      return { ...state, Products: action.products };
    case 'V10_MENU':
      return { ...state, V10Menu: action.value };
    default:
      return state;
  }
}

/** A menu that can't be shown counts as none until it is loaded anew. */
const restore = (state: RestaurantState): RestaurantState =>
  isV10MenuValid(state.V10Menu) ? state : { ...state, V10Menu: initialState.V10Menu };

/** The one menu that the global store keeps, as the screens read it. */
const getV10Menu = (state: { Restaurant: RestaurantState }) => state.Restaurant.V10Menu;

/** The part of the global store that holds the menu for screens: its reducer and selectors. */
export const v10MenuSlice = {
  reducer: Restaurant,
  initialState,
  /** Checks the stored state. */
  restore,
  getV10Menu,
};
