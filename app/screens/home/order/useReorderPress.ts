import { useNavigation } from '@react-navigation/native';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useOrderInceptionStore } from '#/core/analytics/orderInceptionStore';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { logError } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import { useResetToTakeAway } from '#/navigation/tabs/useResetToTakeAway';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { askToClearBasket } from '#/ordering/askToClearBasket';
import { useItemNotInMenuAlert } from '#/ordering/itemValidator/useItemNotInMenuAlert';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { isDelivery, MODE_TYPE, type ServiceType } from '#/orderState/orderTypes';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { getServiceTypeHours } from '#/restaurants/hours/restaurantHours';
import { isServiceTypeAvailable } from '#/restaurants/hours/serviceAvailability';
import { hasBasketItems } from '#/screens/home/hasBasketItems';

/** Where a card leads once its order is in the basket again. */
export const VariationType = {
  NavigateToBasket: 'navigatetobasket',
  NavigateToMenu: 'navigatetomenu',
} as const;

export type Variation = (typeof VariationType)[keyof typeof VariationType];

/** A card as analytics knows it. */
export const ReorderCardState = { Expanded: 'expanded', Collapsed: 'collapsed' } as const;

/** Makes a past order once more, to be collected. */
export function useReorderPress(
  order: RecentOrderSummary,
  variation: Variation,
  isExpanded: boolean,
) {
  const { isFocused } = useNavigation();
  const { trackEvent } = useEventTracker();
  const { addReorderItemsToBasket, findMissingToCollect } = useRecentOrders();
  const { restaurant } = useRestaurantsAdapter();
  const { modeType, setOrderType } = useOrderTypeAdapter();
  const { modeType: menuMode } = useV10MenuAdapter();
  const resetToTakeAway = useResetToTakeAway();
  const { showProgress, showFailureAlert } = useRestaurantNotices();
  const tellItemNotInMenu = useItemNotInMenuAlert();
  const { basketScreen, findRestaurant, menuScreen, serviceSelectScreen } = useTabOrderNavigate();
  const oneAtATime = useOneAtATime();

  /** Whether all of the order is sold for collection; if not, tells the customer. */
  async function isSoldToCollect(refid: string): Promise<boolean> {
    const closeNotice = showProgress();
    try {
      const missing = await findMissingToCollect(refid);
      if (missing) tellItemNotInMenu(missing);
      else closeNotice();
      return !missing;
    } catch (error) {
      logError(error);
      showFailureAlert();
      return false;
    }
  }

  /** Changes the delivery to a collection; false if the customer declines or it fails. */
  async function leaveDelivery(): Promise<boolean> {
    if (!restaurant) {
      // Without a restaurant, there is no menu to order from.
      findRestaurant({});
      return false;
    }
    if (hasBasketItems() && !(await askToClearBasket())) return false;
    const member = readMemberId();
    if (!(await isSoldToCollect(restaurant.refid))) return false;
    // Else the items would be sold at the prices of a delivery.
    const isCollection = await resetToTakeAway(false);
    return isCollection && readMemberId() === member;
  }

  function goOn() {
    const { serviceType } = order;
    const isToBasket = variation === VariationType.NavigateToBasket;
    const canSkip =
      isServiceTypeAvailable(restaurant, serviceType) &&
      getServiceTypeHours(restaurant, serviceType, Date.now()).isOpen;
    if (!canSkip) {
      return serviceSelectScreen(
        isToBasket ? { basket: true, toBasket: true } : { basket: true, fromHome: true },
      );
    }
    setOrderType(MODE_TYPE.COLLECT, serviceType as ServiceType);
    if (isToBasket) basketScreen();
    else menuScreen();
  }

  async function reorder() {
    // The second of two quick presses can hit the card while the next screen slides in.
    if (!isFocused()) return;
    // After a sign-out the menu may still be that of a delivery, though the mode is gone.
    const isLeavingDelivery = isDelivery(modeType) || isDelivery(menuMode);
    if (isLeavingDelivery && !(await leaveDelivery())) return;
    const missing = addReorderItemsToBasket();
    if (missing) return tellItemNotInMenu(missing);
    useOrderInceptionStore.getState().setInception('reorder');
    trackEvent(events.add_reorder_item, {
      state: isExpanded ? ReorderCardState.Expanded : ReorderCardState.Collapsed,
      product_id: order.items?.map(({ posItemId }) => posItemId),
    });
    goOn();
  }

  return () => oneAtATime(reorder);
}
