import { useConfig } from '#/core/config/ConfigProvider';
import { RestaurantError } from '#/core/logging/errorCodes';
import { describeError } from '#/core/logging/errorMessage';
import { logError } from '#/core/logging/logger';
import { LatestLoad } from '#/menu/loading/LatestLoad';
import { fetchMenu, isMenuOf } from '#/menu/loading/loadMenu';
import type { RestaurantMenu } from '#/menu/menuTypes';
import {
  getLocalisedRefid,
  setLocalisedRefid,
} from '#/orderState/bothMenus/localisedRestaurantsStore';
import { getMenuOfMode, setMenuOfMode, useMenuStore } from '#/orderState/bothMenus/menuStore';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';

/** The loads under way; each order mode has a menu of its own. */
export const menuLoads: Record<ModeType, LatestLoad> = {
  [MODE_TYPE.COLLECT]: new LatestLoad(),
  [MODE_TYPE.DELIVERY]: new LatestLoad(),
};

/** Tries again at once after a failure, up to a number of attempts. */
async function fetchMenuWithRetries(
  modeType: ModeType,
  refid: string,
  attempts: number,
  isOvertaken: () => boolean,
): Promise<RestaurantMenu | undefined> {
  const failure = `${modeType} menu fetch failed for restaurant: ${refid}`;
  const code = RestaurantError.FailedToFetchRestaurantMenu;
  for (let attempt = 1; !isOvertaken(); attempt++) {
    try {
      return await fetchMenu(modeType, refid, false);
    } catch (error) {
      logError(failure, code, { reason: describeError(error).message });
    }
    if (attempt >= attempts) {
      logError(`${failure} after ${attempt} attempt`, code);
      return undefined;
    }
  }
  return undefined;
}

/** No other restaurant's menu may be on show as that of the one which the customer chose. */
function dropMenuOfAnotherRestaurant(modeType: ModeType) {
  const menu = getMenuOfMode(useMenuStore.getState(), modeType);
  const refid = getLocalisedRefid(modeType);
  if (menu && refid && !isMenuOf(menu, refid, modeType)) setMenuOfMode(modeType, null);
}

/** Loading of the menus that collect and delivery keep for themselves. */
export function useMenuSync() {
  const { menuFetchRetryAttempts } = useConfig();

  /** Stores a restaurant's menu and makes it the one chosen for the order mode; false if that fails. */
  async function loadMenu(
    modeType: ModeType,
    refid: string | null,
    onLoaded?: () => void,
  ): Promise<boolean> {
    if (!refid) {
      logError(`Missing refid. Cannot fetch ${modeType} menu`);
      return false;
    }
    return menuLoads[modeType].run(refid, async (isOvertaken) => {
      const menu = await fetchMenuWithRetries(modeType, refid, menuFetchRetryAttempts, isOvertaken);
      if (isOvertaken()) return false;
      if (!menu) {
        dropMenuOfAnotherRestaurant(modeType);
        return false;
      }
      onLoaded?.();
      setMenuOfMode(modeType, menu);
      setLocalisedRefid(modeType, refid);
      return true;
    });
  }

  return { loadMenu };
}
