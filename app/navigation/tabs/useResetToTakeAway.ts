import { resetBasketToDefault } from '#/basket/basketOperations';
import { useConfig } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { resetTabs } from '#/navigation/tabs/resetTabs';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import { getV10Menu } from '#/orderState/oneMenu/v10MenuSlice';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import { useOrderTypeAdapter } from '#/orderState/useOrderType';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { isDeliveryOnly } from '#/restaurants/hours/restaurantHours';

/** Leaves a delivery order for collection. */
export function useResetToTakeAway() {
  const { enableMenuStateSaving } = useConfig();
  // Not those of `useBasket`: the tab bar uses this, and would be drawn anew with the basket.
  const { setOrderType } = useOrderTypeAdapter();
  const { showProgress, tellFailure } = useRestaurantNotices();
  const { restaurant, setRestaurantMenu } = useRestaurantsAdapter();
  const { reset: resetDeliverySearch } = useFindDeliveryAddressAndStore();

  /** Tells whether there is one. Where each order mode keeps its menu, it is still there. */
  async function loadCollectMenu() {
    if (enableMenuStateSaving) return true;
    if (restaurant) await setRestaurantMenu(restaurant.refid);
    return getV10Menu(store.getState()).modeType !== MODE_TYPE.DELIVERY;
  }

  function beginAnew(modeType: ModeType | undefined) {
    resetBasketToDefault();
    setOrderType(modeType);
  }

  /** Answers false, and costs the customer nothing, when the other menu can't be had. */
  return async function resetToTakeAway(
    resetNavigation = true,
    showProcessing = true,
  ): Promise<boolean> {
    if (resetNavigation) {
      resetTabs([
        { name: 'TabHome', routes: [{ name: 'home_screen', params: { forwardLink: null } }] },
      ]);
      // There is no other menu: the next order is a delivery, too.
      if (!enableMenuStateSaving && isDeliveryOnly(restaurant)) {
        beginAnew(MODE_TYPE.DELIVERY);
        return false;
      }
    }
    // An empty basket begins anew at once: what it gets meanwhile belongs to the next order.
    const hadItems = store.getState().Basket.items.size > 0;
    if (!hadItems) beginAnew(enableMenuStateSaving ? MODE_TYPE.COLLECT : MODE_TYPE.NOT_SET);
    const closeNotice = showProcessing ? showProgress() : undefined;
    const isReady = await loadCollectMenu();
    closeNotice?.();
    if (!isReady) {
      // What is on the delivery's menu must not be sold for collection.
      setOrderType(MODE_TYPE.DELIVERY);
      if (showProcessing) tellFailure();
      return false;
    }
    if (hadItems) beginAnew(MODE_TYPE.COLLECT);
    resetDeliverySearch();
    return true;
  };
}
