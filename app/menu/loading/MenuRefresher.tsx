import { useEffect, useEffectEvent } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { store } from '#/core/globalStore/store';
import { useIsRestored } from '#/core/globalStore/useIsRestored';
import { activeMenuLoads, loadFirstMenu } from '#/menu/loading/loadActiveMenu';
import { getMenuFileDate } from '#/menu/loading/loadMenu';
import { useMenuContext } from '#/menu/loading/MenuProvider';
import type { V10Menu } from '#/menu/V10Menu';
import { getV10Menu } from '#/menu/v10MenuSlice';
import { getActiveRestaurantServiceAdapter } from '#/restaurants/activeRestaurant';
import { getServiceType } from '#/restaurants/orderType/orderType';
import { MODE_TYPE, SERVICE_TYPE } from '#/restaurants/orderType/orderTypes';
import type { ModeType } from '#/restaurants/orderType/orderTypes';

const getRefid = () => getActiveRestaurantServiceAdapter()?.refid;
const getMenu = () => getV10Menu(store.getState());

/** Whether a menu's file has changed since it was loaded; also when nobody can tell. */
async function isMenuFileNewer(
  { lastModifiedDate }: V10Menu,
  modeType: ModeType,
  refid: string,
): Promise<boolean> {
  try {
    const fileDate = await getMenuFileDate(modeType, refid);
    if (Number.isNaN(fileDate.getTime())) return true;
    return lastModifiedDate !== undefined && fileDate > new Date(lastModifiedDate);
  } catch {
    return true;
  }
}

/** Keeps the menu in the global store up to date: at the start, and whenever the app is back. */
export function MenuRefresher() {
  const { enableMenuCache } = useConfig();
  const { loadMenu } = useMenuContext();
  const isRestored = useIsRestored();

  const loadFirst = useEffectEvent(() => {
    const refid = getRefid();
    if (refid && activeMenuLoads.isIdle()) void loadFirstMenu(refid, enableMenuCache);
  });
  // Once: a restaurant that the customer chooses later comes with its menu.
  useEffect(() => {
    if (isRestored) loadFirst();
  }, [isRestored]);

  useReturnToForeground(async () => {
    const refid = getRefid();
    const menu = getMenu();
    const isDelivery = getServiceType(store.getState()) === SERVICE_TYPE.DELIVERY;
    const modeType = isDelivery ? MODE_TYPE.DELIVERY : MODE_TYPE.COLLECT;
    if (!refid || !(await isMenuFileNewer(menu, modeType, refid))) return;
    // Leaves a menu alone that the customer has asked for meanwhile.
    if (activeMenuLoads.isIdle() && getMenu() === menu) await loadMenu(modeType, refid);
  });

  return null;
}
