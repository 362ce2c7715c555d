import { useEffect, useEffectEvent } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { useReturnToNetwork } from '#/core/device/useReturnToNetwork';
import { MenuError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { getMenuFileDate } from '#/menu/loading/loadMenu';
import { getLocalisedRefid } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useMenuStateContext } from '#/orderState/bothMenus/MenuStateProvider';
import { getMenuOfMode, useMenuStore } from '#/orderState/bothMenus/menuStore';
import { menuLoads } from '#/orderState/bothMenus/useMenuSync';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';

const modeTypes = [MODE_TYPE.COLLECT, MODE_TYPE.DELIVERY];

const getStoredMenu = (modeType: ModeType) => getMenuOfMode(useMenuStore.getState(), modeType);

/** Whether a menu file has changed since it was stored; also when it wasn't or nobody can tell. */
async function isMenuFileNewer(modeType: ModeType, refid: string): Promise<boolean> {
  try {
    if (!getStoredMenu(modeType)) return true;
    const fileDate = await getMenuFileDate(modeType, refid);
    const stored = getStoredMenu(modeType);
    return !stored || fileDate > new Date(stored.menu.lastModifiedDate);
  } catch {
    logError(
      `Error fetching last modified date for restaurant:${refid}-modeType:${modeType}`,
      MenuError.MenuUrlFetchRequestFail,
    );
    return true;
  }
}

/**
 * Keeps the menus of both order modes up to date: at the start, and whenever the app or its connection
 * is back.
 */
export function MenuStateRefresher() {
  const { hasSyncedOnce } = useConfig();
  const { loadMenu } = useMenuStateContext();

  /** Leaves a choice alone that the customer has made meanwhile. */
  async function reload(modeType: ModeType, refid: string | null) {
    if (menuLoads[modeType].isIdle() && getLocalisedRefid(modeType) === refid) {
      await loadMenu(modeType, refid);
    }
  }

  const loadBoth = useEffectEvent(() =>
    modeTypes.forEach((modeType) => void reload(modeType, getLocalisedRefid(modeType))),
  );
  useEffect(() => {
    if (hasSyncedOnce) loadBoth();
  }, [hasSyncedOnce]);

  async function refresh() {
    const changed: [ModeType, string][] = [];
    for (const modeType of modeTypes) {
      const refid = getLocalisedRefid(modeType);
      if (refid && (await isMenuFileNewer(modeType, refid))) changed.push([modeType, refid]);
    }
    for (const [modeType, refid] of changed) await reload(modeType, refid);
  }
  useReturnToForeground(refresh);
  useReturnToNetwork(refresh);

  return null;
}
