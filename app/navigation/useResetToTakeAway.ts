import { useBasket } from '#/basket/useBasket';
import { useConfig } from '#/core/config/ConfigProvider';
import { resetTabs } from '#/navigation/resetTabs';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { MODE_TYPE } from '#/restaurants/orderType/orderTypes';
import { useRestaurantsAdapter } from '#/restaurants/useRestaurantsAdapter';

/** Leaves a delivery order for collection. */
export function useResetToTakeAway() {
  const { enableMenuStateSaving } = useConfig();
  const { emptyBasket, setModeType } = useBasket();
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
    emptyBasket();
    // With a menu for each order mode, an emptied basket keeps its mode.
    if (enableMenuStateSaving) setModeType(MODE_TYPE.COLLECT);
    const closeNotice = showProcessing ? showProgress() : undefined;
    await loadCollectMenu();
    closeNotice?.();
    resetDeliverySearch();
  };
}
