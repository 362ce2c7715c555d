import type { ApolloClient } from '@apollo/client';
import { useSubscription } from '@apollo/client/react';
import { useEffect, useEffectEvent, useState } from 'react';
import { create } from 'zustand';

import { useAskAgain } from '#/core/device/useAskAgain';
import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { useReturnToNetwork } from '#/core/device/useReturnToNetwork';
import { VEXADeliveryError } from '#/core/logging/errorCodes';
import { describeError } from '#/core/logging/errorMessage';
import { logError, logInfo } from '#/core/logging/logger';
import { nextSequenceNumber } from '#/core/time/numberRequests';
import type { DeliveryOrderDetails, RecentOrderSummary } from '#/orders/orderRecords';
import { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import {
  getOrderQuery,
  stateChangeSubscription,
} from '#/orders/tracking/deliveryTrackingDocuments';
import type { DeliveryStateChange } from '#/orders/tracking/deliveryTrackingDocuments';
import { reportLostSubscription } from '#/restaurants/deliveryService/subscriptionRetryOptions';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { DeliveryOrderStatus } from '#/restaurants/deliveryService/vexaDeliveryService';

/** In ms. Between two looks at a delivery on its way. */
const LOOK_INTERVAL = 20_000;

/** Past deliveries are many, and nobody waits for their news: after this many tries they rest. */
const MOST_TRIES_FOR_PAST = 5;

type OrderId = { webOrderNumber: string };
type Status = DeliveryOrderDetails['orderStatus'];

/** How the orders service lists an ended delivery, by its status at the delivery service. */
const ends = new Map<Status, Pick<RecentOrderSummary, 'status' | 'deliveryStatus'>>([
  [DeliveryOrderStatus.Complete, { status: 'Complete', deliveryStatus: 'Delivered' }],
  [DeliveryOrderStatus.Delivered, { status: 'Complete', deliveryStatus: 'Delivered' }],
  [DeliveryOrderStatus.Failed, { status: 'Cancelled', deliveryStatus: 'Undeliverable' }],
  [DeliveryOrderStatus.Refunded, { status: 'Refunded', deliveryStatus: 'Delivered' }],
  [DeliveryOrderStatus.Cancelled, { status: 'Cancelled', deliveryStatus: 'Cancelled' }],
]);

/** Each new `refreshDate` makes all deliveries on screen load their details again. */
const useRefreshStamp = create<{ refreshDate: number; updateRefreshDate: () => void }>((set) => ({
  refreshDate: Date.now(),
  updateRefreshDate: () => set({ refreshDate: Date.now() }),
}));

/** Reloads all deliveries on screen, and tells when that was last done. */
export function useVexaDeliveryRecentOrders() {
  const { refreshDate, updateRefreshDate } = useRefreshStamp();
  return { refresh: updateRefreshDate, lastRefreshDate: new Date(refreshDate).toISOString() };
}

/** The details of a delivery that this phone already has, without a request. */
export function readKnownDelivery(client: ApolloClient, id: string): DeliveryOrderDetails | null {
  return client.readQuery({ query: getOrderQuery, variables: { id } })?.getOrder ?? null;
}

/** Adds an event to the details. Null means no change; only `RiderUnassigned` removes the rider. */
function mergeStateChange(
  details: DeliveryOrderDetails | null,
  event: DeliveryStateChange,
): DeliveryOrderDetails {
  const news = Object.fromEntries(Object.entries(event).filter(([, value]) => value !== null));
  const isRiderGone = event.orderStatus === DeliveryOrderStatus.RiderUnassigned;
  return { id: event.id, ...details, ...news, ...(isRiderGone && { riderContact: null }) };
}

type HeldDelivery = {
  answer: DeliveryOrderDetails | null;
  askedAt: number;
  /** What came since the answer was asked for, which may not know of it. */
  events: { event: DeliveryStateChange; at: number }[];
};

/** The details of a delivery, read at first, with every refresh, by `read`, and after a failure. */
function useDeliveryDetails(
  id: string,
  kind: 'live' | 'recent',
  onAnswer?: (details: DeliveryOrderDetails | null) => void,
) {
  const client = useVexaDeliveryGraphQLClient();
  const refreshDate = useRefreshStamp((stamp) => stamp.refreshDate);
  const [held, setHeld] = useState<HeldDelivery>(() => ({
    answer: readKnownDelivery(client, id),
    askedAt: 0,
    events: [],
  }));
  const [failures, setFailures] = useState(0);

  async function read() {
    const askedAt = nextSequenceNumber();
    try {
      const { data } = await client.query({
        query: getOrderQuery,
        variables: { id },
        fetchPolicy: 'network-only',
        // Apollo would otherwise share the answer of an earlier request, which may never come.
        context: { queryDeduplication: false },
      });
      const answer = data?.getOrder ?? null;
      setHeld((latest) => {
        if (askedAt < latest.askedAt) return latest;
        return { answer, askedAt, events: latest.events.filter(({ at }) => at > askedAt) };
      });
      setFailures(0);
      onAnswer?.(answer);
    } catch (error) {
      setFailures((count) => count + 1);
      // Reported once, as an outage brings the same failure many times.
      if (failures > 0) return;
      const { message } = describeError(error);
      logInfo(`Error fetching VEXA Delivery ${kind} order details for order '${id}': ${message}`);
      logError(error, VEXADeliveryError.LiveOrderGetOrderQueryFail);
    }
  }

  const readNow = useEffectEvent(read);
  useEffect(() => {
    // A screen refreshes right after its first drawing: the timer makes one request of both.
    const timer = setTimeout(() => void readNow());
    return () => clearTimeout(timer);
  }, [client, id, refreshDate]);

  useAskAgain(failures > 0 && (kind === 'live' || failures < MOST_TRIES_FOR_PAST), read);

  function addEvent(event: DeliveryStateChange) {
    const added = { event, at: nextSequenceNumber() };
    setHeld((latest) => ({ ...latest, events: [...latest.events, added] }));
  }

  const details = held.events.reduce(
    (known, { event }) => mergeStateChange(known, event),
    held.answer,
  );
  return { client, details, read, addEvent };
}

/** The details of a delivery on its way, kept up to date; null while there are none. */
export function useVexaDeliveryLiveOrder({ webOrderNumber }: OrderId): DeliveryOrderDetails | null {
  const { removeFromLiveOrders, setOrderCancelled } = useRecentOrders();
  const { client, details, read, addEvent } = useDeliveryDetails(webOrderNumber, 'live', (answer) =>
    leaveWhenOver(answer?.orderStatus),
  );

  // Runs for each event, as a refund that follows at once must not hide the cancellation.
  function leaveWhenOver(status: Status) {
    const end = ends.get(status);
    if (!end) return;
    if (status === DeliveryOrderStatus.Cancelled) setOrderCancelled(webOrderNumber);
    removeFromLiveOrders(webOrderNumber, end);
  }

  const { restart } = useSubscription(stateChangeSubscription, {
    client,
    variables: { id: webOrderNumber },
    // In the cache, the event's nulls would overwrite what is known.
    fetchPolicy: 'no-cache',
    ignoreResults: true,
    // Events from before, or from while the connection was down, are not sent again.
    context: { onStart: read },
    onData({ data: { data } }) {
      const event = data?.subscribeToStateChange;
      if (!event) return;
      addEvent(event);
      leaveWhenOver(event.orderStatus);
    },
    onError: (error) => reportLostSubscription(webOrderNumber, error),
  });
  useReturnToForeground(() => void read());

  // A phone's sleep ends the subscription's connection without a word, which takes minutes to notice.
  const look = useEffectEvent(() => void read());
  useEffect(() => {
    const timer = setInterval(() => look(), LOOK_INTERVAL);
    return () => clearInterval(timer);
  }, []);

  useReturnToNetwork(() => {
    restart();
    void read();
  });

  return details;
}

/** The details of a past delivery; null while there are none. */
export function useVexaDeliveryRecentOrder({
  webOrderNumber,
}: OrderId): DeliveryOrderDetails | null {
  return useDeliveryDetails(webOrderNumber, 'recent').details;
}
