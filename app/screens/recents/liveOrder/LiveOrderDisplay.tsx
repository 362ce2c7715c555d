import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { logError } from '#/core/logging/logger';
import { openInMaps } from '#/core/platform/otherApps/mapsApp';
import { ScreenNames } from '#/core/ScreenNames';
import { useDisruptiveItems } from '#/menu/useDisruptiveItems';
import { orderStatusPredicates } from '#/orders/recent/liveOrderRules';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { isDelivery } from '#/orderState/orderTypes';
import { useCheckIn } from '#/screens/recents/checkIn/useCheckIn';
import { useRestaurantDistance } from '#/screens/recents/checkIn/useRestaurantDistance';
import { LiveOrderDetailsView } from '#/screens/recents/liveOrder/LiveOrderDetailsView';
import { useLiveOrder } from '#/screens/recents/liveOrder/useLiveOrder';
import { useHelpLinks } from '#/screens/recents/useHelpLinks';

type Props = { webOrderNumber: string; onCheckedIn: () => void };

/** One live order, with all that its customer can do about it. */
export function LiveOrderDisplay({ webOrderNumber, onCheckedIn }: Props) {
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const { serviceType: basketServiceType } = useOrderTypeAdapter();
  const { liveOrder, recallOrder } = useLiveOrder(webOrderNumber);
  const { hasExpiredDVItems } = useDisruptiveItems(liveOrder);
  const restaurantDistance = useRestaurantDistance(liveOrder);
  const { showFooterContactLink, openFaqs, openContactPage } = useHelpLinks();
  const { confirmation, onCheckIn } = useCheckIn({
    liveOrder,
    recallOrder,
    restaurantDistance,
    onCheckedIn,
  });

  const reportExpiry = useEffectEvent(() =>
    trackEvent(events.checkinDisabled, { order_id: liveOrder?.order.orderId }),
  );
  const isReported = hasExpiredDVItems && !isDelivery(basketServiceType);
  useEffect(() => {
    if (isReported) reportExpiry();
  }, [isReported, basketServiceType]);

  if (!liveOrder) return null;
  const { order, restaurantLocation, serviceType } = liveOrder;

  function onChange() {
    trackEvent(events.changeCollectType, { order_status: 'paid' });
    navigate(ScreenNames.serviceTypeSelect, { basket: false, webordernumber: webOrderNumber });
  }

  function onOrderDetails() {
    const { modeType } = order;
    trackEvent(events.buttonClick, {
      origin: modeType,
      serviceType: orderStatusPredicates.isDeliveryModeType(modeType)
        ? 'Delivery'
        : order.serviceType,
      actionName: actions.recents.viewCompleteOrder,
    });
    trackEvent(events.viewCompleteOrder, { order_status: 'paid' });
    navigate(ScreenNames.orderDetail, { webordernumber: webOrderNumber });
  }

  async function showDirections(place: NonNullable<typeof restaurantLocation>) {
    const selectedMapApp = (await openInMaps(place)) ?? 'N/A';
    trackEvent(events.liveOrderDirectionsToRestaurant, {
      selectedMapApp,
      service_type: serviceType,
    });
  }

  return (
    <>
      {confirmation}
      <LiveOrderDetailsView
        liveOrder={liveOrder}
        orderHasExpiredDVItems={hasExpiredDVItems}
        restaurantDistance={restaurantDistance}
        showFooterContactLink={showFooterContactLink}
        onOrderDetails={onOrderDetails}
        handlers={{
          onChange,
          onCheckIn,
          onFooterLinkClick: openFaqs,
          onFooterContactUsCtaPress: openContactPage,
          onDirectionsPress: restaurantLocation
            ? () => void showDirections(restaurantLocation).catch(logError)
            : undefined,
        }}
      />
    </>
  );
}
