import { resetBasketToDefault } from '#/basket/basketOperations';
import { useConfig } from '#/core/config/ConfigProvider';
import { resetTabs } from '#/navigation/resetTabs';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { MODE_TYPE } from '#/restaurants/orderType/orderTypes';
import { useOrderTypeAdapter } from '#/restaurants/orderType/useOrderType';
import { useRestaurantsAdapter } from '#/restaurants/useRestaurantsAdapter';

/** Leaves a delivery order for collection. */
export function useResetToTakeAway() {
  const { enableMenuStateSaving } = useConfig();
  // Not those of `useBasket`: the tab bar uses this, and would be drawn anew with the basket.
  const { setModeType, setOrderType } = useOrderTypeAdapter();
  const { showProgress } = useRestaurantNotices();
  const { restaurant, setRestaurantMenu } = useRestaurantsAdapter();
  const { reset: resetDeliverySearch } = useFindDeliveryAddressAndStore();

  /** Where each order mode keeps its menu, the one to collect from is still there. */
  async function loadCollectMenu() {
    if (!enableMenuStateSaving && restaurant) await setRestaurantMenu(restaurant.refid);
  }

  return async function resetToTakeAway(resetNavigation = true, showProcessing = true) {
    if (resetNavigation) {
      resetTabs([
        { name: 'TabHome', routes: [{ name: 'home_screen', params: { forwardLink: null } }] },
      ]);
    }
    resetBasketToDefault();
    setOrderType(MODE_TYPE.NOT_SET);
    // With a menu for each order mode, an emptied basket keeps its mode.
    if (enableMenuStateSaving) setModeType(MODE_TYPE.COLLECT);
    const closeNotice = showProcessing ? showProgress() : undefined;
    await loadCollectMenu();
    closeNotice?.();
    resetDeliverySearch();
  };
}
