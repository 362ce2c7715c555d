import { resetBasketToDefault } from '#/basket/basketOperations';
import { store } from '#/core/globalStore/store';
import { ScreenNames } from '#/core/ScreenNames';
import { resetTabs } from '#/navigation/tabs/resetTabs';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useKeepsBothMenus } from '#/orderState/keepsBothMenus';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { isDeliveryOnly } from '#/restaurants/hours/restaurantHours';

/** Ends a delivery order and begins one for collection. */
export function useResetToTakeAway() {
  const keepsBothMenus = useKeepsBothMenus();
  // Not from `useBasket`, which would draw the tab bar anew with each change of the basket.
  const { setOrderType } = useOrderTypeAdapter();
  const { showProgress, showFailureAlert } = useRestaurantNotices();
  const { restaurant, prepareCollectMenu } = useRestaurantsAdapter();
  const { reset: resetDeliverySearch } = useFindDeliveryAddressAndStore();

  function beginAnew(modeType: ModeType | undefined) {
    resetBasketToDefault();
    setOrderType(modeType);
  }

  /** Answers false, and keeps the basket, if the collection menu can't be loaded. */
  return async function resetToTakeAway(
    resetNavigation = true,
    showProcessing = true,
  ): Promise<boolean> {
    if (resetNavigation) {
      resetTabs(ScreenNames.tabHome, [{ name: ScreenNames.home, params: { forwardLink: null } }]);
      // The restaurant has no collection menu, so the next order is a delivery, too.
      if (!keepsBothMenus && isDeliveryOnly(restaurant)) {
        beginAnew(MODE_TYPE.DELIVERY);
        return false;
      }
    }
    // An empty basket starts anew at once: products added during the load belong to the next order.
    const hadItems = store.getState().Basket.items.size > 0;
    if (!hadItems) beginAnew(keepsBothMenus ? MODE_TYPE.COLLECT : MODE_TYPE.NOT_SET);
    const closeNotice = showProcessing ? showProgress() : undefined;
    const isReady = await prepareCollectMenu();
    closeNotice?.();
    if (!isReady) {
      // The delivery menu is still active, and its products must not be sold for collection.
      setOrderType(MODE_TYPE.DELIVERY);
      if (showProcessing) showFailureAlert();
      return false;
    }
    if (hadItems) beginAnew(MODE_TYPE.COLLECT);
    resetDeliverySearch();
    return true;
  };
}
