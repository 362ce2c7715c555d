import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { MenuError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { buildV10Menu } from '#/menu/buildMenu';
import { isMenuOf } from '#/menu/loading/loadMenu';
import type { RestaurantMenu } from '#/menu/menuTypes';
import type { V10Menu } from '#/menu/V10Menu';
import { getActiveRestaurantServiceAdapter, isChosen } from '#/orderState/activeRestaurant';
import { getLocalisedActiveRestaurant } from '#/orderState/bothMenus/localisedActiveRestaurant';
import {
  setLocalisedRefid,
  useLocalisedRestaurantsStore,
} from '#/orderState/bothMenus/localisedRestaurantsStore';
import { getMenuOfMode, setMenuOfMode, useMenuStore } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { keepsBothMenus } from '#/orderState/keepsBothMenus';
import { getActiveRestaurant, setActiveRestaurant } from '#/orderState/oneMenu/activeRestaurant';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';
import { orderSlice } from '#/orderState/oneMenu/orderSlice';
import { getServiceType, setOrderType } from '#/orderState/oneMenu/orderType';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import { decorateRestaurant } from '#/restaurants/decorateRestaurant';

function moveToOwnStores() {
  const restaurant = getActiveRestaurant();
  if (!isChosen(restaurant)) return;

  const state = store.getState();
  const { refid } = restaurant;
  const modeType = orderSlice.getModeType(state) ?? MODE_TYPE.COLLECT;
  const { menu } = state.Menu;
  // Throws no other record out: the next one that is loaded does.
  useRestaurantsStore.getState().setRestaurant(modeType, restaurant, Infinity);
  setMenuOfMode(modeType, isMenuOf(menu, refid, modeType) ? menu : null);
  setLocalisedRefid(modeType, refid);

  const { setModeType, setServiceType } = useOrderModeAndServiceTypeStore.getState();
  setModeType(modeType);
  setServiceType(getServiceType(state));
}

const noMenu: V10Menu = { products: [], menuData: [] };

/** The menu as the global store keeps it; a stored one that can't be arranged counts as none. */
function arrange(menu: RestaurantMenu | null, modeType: ModeType): V10Menu {
  try {
    return menu ? buildV10Menu(menu, modeType) : noMenu;
  } catch (error) {
    logError(error, MenuError.MissingActiveMenu);
    return noMenu;
  }
}

function moveToGlobalStore() {
  const restaurant = getLocalisedActiveRestaurant();
  if (!restaurant) return;

  const orderMode = useOrderModeAndServiceTypeStore.getState();
  const { modeType } = orderMode;
  const menu = getMenuOfMode(useMenuStore.getState(), modeType);
  const value = arrange(menu, modeType);
  setActiveRestaurant(decorateRestaurant(restaurant), true, false);
  setOrderType(modeType, orderMode.getServiceType());
  store.dispatch({ type: 'V10_MENU', value });
  store.dispatch(menuSlice.setActiveMenu(menu && value !== noMenu ? menu : {}));
}

/** Takes restaurant, menu and order type to where they are kept now. */
export function moveChoices() {
  if (keepsBothMenus()) moveToOwnStores();
  else moveToGlobalStore();
}

/**
 * Takes restaurant, menu and order type along once a feature has changed where they are kept, also over
 * an older choice there. The basket stays.
 */
export function migrateChoices() {
  // While the features are fetched anew, nobody knows.
  if (!useFeaturesStore.getState().features) return;

  const isSaving = keepsBothMenus();
  const { isInForce, setIsInForce } = useLocalisedRestaurantsStore.getState();
  if (isSaving === isInForce) return;
  setIsInForce(isSaving);
  // An app that has not looked before can't tell which choice is the older one.
  if (isInForce === null && getActiveRestaurantServiceAdapter()?.refid) return;
  moveChoices();
}
