import { createContext, useContext } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { loadActiveMenu } from '#/orderState/oneMenu/loadActiveMenu';
import type { ModeType } from '#/orderState/orderTypes';

type MenuContextValue = {
  /**
   * Loads the menu of a restaurant and sets the order mode. Never fails, but answers false then.
   * `onLoaded` changes what has to change along with the menu.
   */
  loadMenu: (
    modeType: ModeType,
    refid: string,
    usesCache?: boolean,
    onLoaded?: () => void,
  ) => Promise<boolean>;
};

const MenuContext = createContext<MenuContextValue>({ loadMenu: async () => false });

export const useMenuContext = () => useContext(MenuContext);

/** Offers the loading of the one menu that the global store keeps. */
export function MenuProvider({ children }: PropsWithChildren) {
  const { enableMenuCache } = useConfig();
  const loadMenu: MenuContextValue['loadMenu'] = (modeType, refid, usesCache = true, onLoaded) =>
    loadActiveMenu(modeType, refid, enableMenuCache && usesCache, { onLoaded });
  return <MenuContext value={{ loadMenu }}>{children}</MenuContext>;
}
