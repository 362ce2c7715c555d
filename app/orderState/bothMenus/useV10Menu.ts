import type { V10Menu } from '#/menu/V10Menu';
import { useMenuStateContext } from '#/orderState/bothMenus/MenuStateProvider';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';

/** The menu of the current order mode while collect and delivery keep one each. */
export function useV10Menu(): V10Menu {
  const { activeMenu } = useMenuStateContext();
  const modeType = useOrderModeAndServiceTypeStore((state) => state.modeType);
  if (!activeMenu) return { modeType, products: [] };

  const { sortedMenu, items, uncategorisedItems, lastModifiedDate, lastFetched, tradeups } =
    activeMenu;
  return {
    menuData: sortedMenu,
    products: items,
    uncategorisedItems,
    lastModifiedDate,
    lastFetched,
    modeType,
    tradeups,
  };
}
