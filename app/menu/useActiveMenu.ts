import { MenuError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { useOrderModeAndServiceTypeStore } from '#/restaurants/orderModeStore';

import { buildActiveMenu } from './buildMenu';
import { getMenuOfMode, setMenuOfMode, useMenuStore } from './menuStore';
import type { RestaurantMenu } from './menuTypes';
import type { ActiveMenu } from './V10Menu';

/** A stored menu that can't be arranged counts as none: it would fail every start of the app. */
function arrangeStoredMenu(menu: RestaurantMenu): ActiveMenu | undefined {
  try {
    return buildActiveMenu(menu);
  } catch (error) {
    logError(error, MenuError.MissingActiveMenu);
    return undefined;
  }
}

/** The stored menu of the current order mode, arranged for the screens; absent while there is none. */
export function useActiveMenu() {
  const modeType = useOrderModeAndServiceTypeStore((state) => state.modeType);
  const menu = useMenuStore((state) => getMenuOfMode(state, modeType));
  return {
    activeMenu: menu ? arrangeStoredMenu(menu) : undefined,
    setActiveMenu: (newMenu: RestaurantMenu) => setMenuOfMode(modeType, newMenu),
  };
}
