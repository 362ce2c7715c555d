import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { MenuError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { buildActiveMenu } from '#/menu/buildMenu';
import type { RestaurantMenu } from '#/menu/menuTypes';
import type { ActiveMenu } from '#/menu/V10Menu';
import { getMenuOfMode, setMenuOfMode, useMenuStore } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';

/** A stored menu that can't be arranged counts as none: it would fail every start of the app. */
function arrangeStoredMenu(menu: RestaurantMenu, countryCode: string): ActiveMenu | undefined {
  try {
    return buildActiveMenu(menu, countryCode);
  } catch (error) {
    logError(error, MenuError.MissingActiveMenu);
    return undefined;
  }
}

/** The stored menu of the current order mode, arranged for the screens; absent while there is none. */
export function useActiveMenu() {
  const modeType = useOrderModeAndServiceTypeStore((state) => state.modeType);
  const menu = useMenuStore((state) => getMenuOfMode(state, modeType));
  // The country follows a restaurant abroad only after its menu.
  const countryCode = useAppConfigurationStore(({ appConfigurations }) =>
    String(appConfigurations.countryCode),
  );
  return {
    activeMenu: menu ? arrangeStoredMenu(menu, countryCode) : undefined,
    setActiveMenu: (newMenu: RestaurantMenu) => setMenuOfMode(modeType, newMenu),
  };
}
