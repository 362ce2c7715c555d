import type { ReactNode } from 'react';

import type { EventParams } from '#/core/analytics/EventTracker';
import { EventTrackingContext, useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { getOrderTypeEventParams, MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';

const ofDelivery = getOrderTypeEventParams({
  modeType: MODE_TYPE.DELIVERY,
  serviceType: SERVICE_TYPE.DELIVERY,
});

/** Has all events from within tell of a delivery, as the order is one only once a restaurant is chosen. */
export function DeliveryEvents({ children }: { children: ReactNode }) {
  const tracking = useEventTracker();
  const trackEvent = (action: string, params?: EventParams) =>
    tracking.trackEvent(action, { ...ofDelivery, ...params });

  return (
    <EventTrackingContext value={{ ...tracking, trackEvent }}>{children}</EventTrackingContext>
  );
}
