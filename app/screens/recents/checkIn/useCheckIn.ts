import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { useConfig } from '#/core/config/ConfigProvider';
import { usePreciseLocationPermission } from '#/core/device/location/usePreciseLocationPermission';
import { logError } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import { isCheckInUnderWay } from '#/orders/tracking/checkIn';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { getOpeningType, isServiceAvailable } from '#/restaurants/hours/openingHours';
import {
  checkIfUserInRadius,
  getMeters,
  type RestaurantDistance,
} from '#/screens/recents/checkIn/restaurantDistance';
import {
  AlreadyAskingError,
  useCheckinConfirmation,
} from '#/screens/recents/checkIn/useCheckinConfirmation';
import type { MappedLiveOrder } from '#/screens/recents/liveOrder/mapLiveOrder';
import type { useLiveOrder } from '#/screens/recents/liveOrder/useLiveOrder';

/** How long a press waits for the hours of a restaurant that isn't known yet, in milliseconds. */
const HOURS_TIME = 3000;

type Inputs = {
  liveOrder?: MappedLiveOrder;
  recallOrder: ReturnType<typeof useLiveOrder>['recallOrder'];
  restaurantDistance: RestaurantDistance;
  onCheckedIn: () => void;
};

/** What a press on "Check in" does, with the question for customers who seem to be elsewhere or too late. */
export function useCheckIn({ liveOrder, recallOrder, restaurantDistance, onCheckedIn }: Inputs) {
  const { isEnabled, checkInRadiusInMeters } = useConfig().liveOrderRestaurantDistance;
  const { trackEvent } = useEventTracker();
  const { status } = usePreciseLocationPermission();
  const { refreshRewards, refetchInvite } = usePromotions();
  const { getARestaurant } = useRestaurantsAdapter();
  const { modal, confirm } = useCheckinConfirmation();

  const loadRestaurant = (refid: string) =>
    withTimeLimit(Promise.resolve(getARestaurant(refid)), HOURS_TIME).catch(() => undefined);

  async function checkIn(tableNumber?: string) {
    if (!liveOrder || isCheckInUnderWay(liveOrder.webordernumber)) return;
    const meters = getMeters(restaurantDistance);
    const distance = { restaurant_distance: meters ?? 'Unknown' };
    const isInRadius = checkIfUserInRadius(restaurantDistance, checkInRadiusInMeters);

    const { order, restaurantName, serviceType, webordernumber } = liveOrder;
    const member = readMemberId();
    const restaurant = liveOrder.restaurant ?? (await loadRestaurant(order.refid));
    // Meanwhile a second press may have come first, or the member may have signed out.
    if (isCheckInUnderWay(webordernumber) || readMemberId() !== member) return;
    const isClosed =
      restaurant !== undefined &&
      !isServiceAvailable(restaurant, getOpeningType(serviceType)).isOpen;
    const isWarningModalShown = isClosed || (isEnabled && !isInRadius);
    if (isWarningModalShown) {
      const { hasConfirmed } = await confirm({ restaurantName, isClosed });
      if (!hasConfirmed) return trackEvent(events.orderCheckInCancel, distance);
    }

    const params = isEnabled ? { ...distance, is_within_checkin_radius: isInRadius } : {};
    const actionName = actions.recents.checkInNow;
    trackEvent(events.orderCheckIn, { ...params, actionName, orderStatus: 'paid' });
    trackEvent(events.orderCheckIn, { ...params, order_status: 'paid' });

    const hasSucceeded = await recallOrder({
      tableNumber,
      locationInformation: {
        origin: 'App',
        isLocationFeatureEnabled: isEnabled,
        isPermissionGranted: status === 'granted',
        restaurantDistance: isEnabled ? meters : undefined,
        isWarningModalShown,
      },
    });
    if (!hasSucceeded) return;
    // The order may have earned rewards.
    await refreshRewards?.().catch(logError);
    refetchInvite().catch(logError);
    onCheckedIn();
  }

  const onCheckIn = (place?: { tableNumber: string }) =>
    checkIn(place?.tableNumber).catch((error: unknown) => {
      // A second press while the question is open is no failure.
      if (!(error instanceof AlreadyAskingError)) logError(error);
    });

  return { confirmation: modal, onCheckIn };
}
