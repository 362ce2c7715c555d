import { store } from '#/core/globalStore/store';
import { MenuError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { buildV10Menu } from '#/menu/buildMenu';
import { fetchMenu } from '#/menu/loading/loadMenu';
import { isActiveMenu } from '#/orderState/activeMenu';
import { activeMenuLoads } from '#/orderState/oneMenu/activeMenuLoads';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';
import { getServiceType, setOrderType } from '#/orderState/oneMenu/orderType';
import { isDelivery, MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';

/** A collect order keeps how it is handed over, unless that was by delivery. */
function followMenu(modeType: ModeType) {
  const serviceType = getServiceType(store.getState());
  const isFromDelivery = modeType === MODE_TYPE.COLLECT && isDelivery(serviceType);
  setOrderType(modeType, isFromDelivery ? SERVICE_TYPE.NOT_SET : serviceType);
}

type Steps = {
  /** Whether the customer needs another menu by the time that this one is there. */
  isUnwanted?: () => boolean;
  updateOrderType?: () => void;
  /** Changes what has to change along with the menu. */
  onLoaded?: () => void;
};

/**
 * Loads a restaurant's menu into the global store, and the order type that goes with it. A failure
 * is logged and answers false; the store then keeps what it had.
 */
export function loadActiveMenu(
  modeType: ModeType,
  refid: string,
  usesCache: boolean,
  { isUnwanted, updateOrderType = () => followMenu(modeType), onLoaded }: Steps,
): Promise<boolean> {
  return activeMenuLoads.run(`${refid}-${modeType}`, async (isOvertaken) => {
    try {
      const menu = await fetchMenu(modeType, refid, usesCache);
      if (isOvertaken() || isUnwanted?.()) return false;

      const value = buildV10Menu(menu, modeType);
      onLoaded?.();
      store.dispatch({ type: 'V10_MENU', value });
      updateOrderType();
      store.dispatch(menuSlice.setActiveMenu(menu));
      return true;
    } catch (error) {
      logError(error, MenuError.MenuLoadRequestFail, { refId: refid, modeType });
      return false;
    }
  });
}

/** Arranges the menu in the global store anew, whose rows hold their prices in the money of before. */
export function renewMenuPrices() {
  const { Menu, Restaurant } = store.getState();
  const { modeType } = Restaurant.V10Menu;
  const { menu, items, categories } = Menu.menu;
  if (!menu || !items || !categories || !modeType) return;
  const value = buildV10Menu({ ...Menu.menu, menu, items, categories }, modeType);
  store.dispatch({ type: 'V10_MENU', value });
}

/**
 * The load at the start of the app: the menu for collection, with the order type open until the
 * customer chooses one. A choice made during the load stands, and so does a delivery's menu.
 */
export function loadFirstMenu(refid: string, usesCache: boolean): Promise<boolean> {
  const before = store.getState();
  return loadActiveMenu(MODE_TYPE.COLLECT, refid, usesCache, {
    isUnwanted: () =>
      isDelivery(getServiceType(store.getState())) && isActiveMenu(refid, MODE_TYPE.DELIVERY),
    updateOrderType() {
      const now = store.getState();
      // Each choice of an order mode makes a new record, also that of the same one.
      const isUnchanged =
        now.Order === before.Order && getServiceType(now) === getServiceType(before);
      if (isUnchanged) setOrderType();
    },
  });
}
