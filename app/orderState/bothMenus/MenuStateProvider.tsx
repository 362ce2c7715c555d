import { createContext, useContext } from 'react';
import type { PropsWithChildren } from 'react';

import type { ActiveMenu } from '#/menu/V10Menu';
import { useActiveMenu } from '#/orderState/bothMenus/useActiveMenu';
import { useMenuSync } from '#/orderState/bothMenus/useMenuSync';
import type { ModeType } from '#/orderState/orderTypes';

type MenuState = {
  /** The menu of the current order mode; absent while none is stored. */
  activeMenu?: ActiveMenu;
  /**
   * Loads and stores the menu of a restaurant. Never fails, but answers false without a new menu.
   * `onLoaded` changes what has to change along with the menu.
   */
  loadMenu: (modeType: ModeType, refid: string | null, onLoaded?: () => void) => Promise<boolean>;
};

const MenuStateContext = createContext<MenuState>({ loadMenu: async () => false });

export const useMenuStateContext = () => useContext(MenuStateContext);

/** Offers the menus while collect and delivery keep one each. */
export function MenuStateProvider({ children }: PropsWithChildren) {
  const { activeMenu } = useActiveMenu();
  const { loadMenu } = useMenuSync();
  return <MenuStateContext value={{ activeMenu, loadMenu }}>{children}</MenuStateContext>;
}
