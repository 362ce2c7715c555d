import { useEffect, useEffectEvent } from 'react';

import { refreshBasket } from '#/basket/basketOperations';
import { useConfig } from '#/core/config/ConfigProvider';
import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { useReturnToNetwork } from '#/core/device/useReturnToNetwork';
import { store } from '#/core/globalStore/store';
import { useIsRestored } from '#/core/globalStore/useIsRestored';
import { getMenuFileDate } from '#/menu/loading/loadMenu';
import type { V10Menu } from '#/menu/V10Menu';
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import { activeMenuLoads } from '#/orderState/oneMenu/activeMenuLoads';
import { loadActiveMenu, loadFirstMenu } from '#/orderState/oneMenu/loadActiveMenu';
import { getServiceType } from '#/orderState/oneMenu/orderType';
import { v10MenuSlice } from '#/orderState/oneMenu/v10MenuSlice';
import { isDelivery, MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';

const getRefid = () => getActiveRestaurantServiceAdapter()?.refid;
const getMenu = () => v10MenuSlice.getV10Menu(store.getState());

/** How the order in the global store reaches the customer, which decides on its menu. */
function getModeType(): ModeType {
  return isDelivery(getServiceType(store.getState())) ? MODE_TYPE.DELIVERY : MODE_TYPE.COLLECT;
}

/** Whether a menu's file has changed since it was loaded; also when it wasn't or nobody can tell. */
async function isMenuFileNewer(menu: V10Menu, modeType: ModeType, refid: string): Promise<boolean> {
  const { lastModifiedDate } = menu;
  // A load that failed may have left the menu of the other order mode.
  if (lastModifiedDate === undefined || menu.modeType !== modeType) return true;
  try {
    const fileDate = await getMenuFileDate(modeType, refid);
    return Number.isNaN(fileDate.getTime()) || fileDate > new Date(lastModifiedDate);
  } catch {
    return true;
  }
}

type Props = {
  /** Whether menus have been kept this way since the app started. */
  isFirst: boolean;
};

/**
 * Keeps the menu in the global store up to date: at the start, and whenever the app or its connection
 * is back.
 */
export function MenuRefresher({ isFirst }: Props) {
  const { enableMenuCache } = useConfig();
  const isRestored = useIsRestored();

  async function refresh() {
    const refid = getRefid();
    const menu = getMenu();
    const modeType = getModeType();
    if (!refid || !(await isMenuFileNewer(menu, modeType, refid))) return;
    // Leaves a menu alone that the customer has asked for meanwhile.
    if (!activeMenuLoads.isIdle() || getMenu() !== menu) return;
    // A link can go on with a delivery whose menu is still there, and needs no load for that.
    const isUnwanted = () => getModeType() !== modeType;
    // What the menu before had sold takes the prices of this one.
    if (await loadActiveMenu(modeType, refid, enableMenuCache, { isUnwanted })) refreshBasket();
    // The order's own menu may be an old one, or missing.
    else if (isUnwanted()) await refresh();
  }

  const loadFirst = useEffectEvent(async () => {
    const refid = getRefid();
    // Later there is an order type, which the first menu would take back: also when Android draws the
    // running app anew, as after a change of the text size.
    if (!isFirst || getServiceType(store.getState())) await refresh();
    else if (refid && activeMenuLoads.isIdle()) {
      // It may take the place of a delivery's menu, which has sold something by then.
      if (await loadFirstMenu(refid, enableMenuCache)) refreshBasket();
      // A delivery that has begun meanwhile keeps its menu, which may be an old one.
      else if (isDelivery(getModeType())) await refresh();
    }
  });
  // Once: a restaurant that the customer chooses later comes with its menu.
  useEffect(() => {
    if (isRestored) void loadFirst();
  }, [isRestored]);

  useReturnToForeground(refresh);
  useReturnToNetwork(refresh);

  return null;
}
