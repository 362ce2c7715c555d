import { createContext, useContext, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { createEventTracking } from '#/core/analytics/createEventTracking';
import type { EventTracking } from '#/core/analytics/createEventTracking';
import type { EventParams } from '#/core/analytics/EventTracker';
import { getEventTrackers } from '#/core/analytics/getEventTrackers';
import { useUser } from '#/core/member/UserProvider';

/** Outside the provider there are no trackers, and events go nowhere. */
export const EventTrackingContext = createContext<EventTracking>(createEventTracking([]));

/** Reports what the customer does. */
export const useEventTracker = () => useContext(EventTrackingContext);

type Props = PropsWithChildren<{
  /** What every event tells of the order that is being made. */
  orderTypeParams?: EventParams;
}>;

export function EventTrackingProvider({ orderTypeParams, children }: Props) {
  const { user } = useUser();
  const [tracking] = useState(() => createEventTracking(getEventTrackers()));

  const trackEvent = (action: string, params?: EventParams) =>
    tracking.trackEvent(action, {
      channel: 'app',
      ...orderTypeParams,
      user_logged_in: user !== null,
      ...params,
    });

  return (
    <EventTrackingContext value={{ ...tracking, trackEvent }}>{children}</EventTrackingContext>
  );
}
