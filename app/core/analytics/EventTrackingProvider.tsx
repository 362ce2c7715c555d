import { createContext, useContext, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { useUser } from '#/core/member/UserProvider';

import { createEventTracking } from './createEventTracking';
import type { EventTracking } from './createEventTracking';
import type { EventParams } from './EventTracker';
import { getEventTrackers } from './getEventTrackers';

/** Outside the provider there is nobody to tell. */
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
