import { localizeString } from '#/core/texts/localizeString';
import type { DeliveryOrderDetails } from '#/orders/orderRecords';

type Status = NonNullable<DeliveryOrderDetails['orderStatus']>;

const titles: Record<Status, string> = {
  Draft: 'liveOrder.vexaDeliveryStatusPreparing',
  Injected: 'liveOrder.vexaDeliveryStatusPreparing',
  Accepted: 'liveOrder.vexaDeliveryStatusPreparing',
  RiderAssigned: 'liveOrder.vexaDeliveryStatusRiderAssigned',
  RiderUnassigned: 'liveOrder.vexaDeliveryStatusRiderAssigned',
  Recalled: 'liveOrder.vexaDeliveryStatusRiderAssigned',
  RiderArrived: 'liveOrder.vexaDeliveryStatusRiderAssigned',
  RiderInTransit: 'liveOrder.vexaDeliveryStatusRiderInTransit',
  RiderNearby: 'liveOrder.vexaDeliveryStatusRiderInTransit',
  Delivered: 'liveOrder.vexaDeliveryStatusDelivered',
  Complete: 'liveOrder.vexaDeliveryStatusDelivered',
  Refunded: 'liveOrder.vexaDeliveryStatusRefunded',
  Failed: 'liveOrder.vexaDeliveryStatusFailed',
  Cancelled: 'liveOrder.vexaDeliveryStatusCancelled',
};

/** What a live card is headed with; null for a status that this version of the app doesn't know. */
export function formatDeliveryStatusForDisplay(status: Status): string | null {
  return Object.hasOwn(titles, status) ? localizeString(titles[status]) : null;
}

const riderMessages: Partial<Record<Status, string>> = {
  Draft: 'recents.callRiderMessagePreparing',
  Injected: 'recents.callRiderMessagePreparing',
  Accepted: 'recents.callRiderMessagePreparing',
  RiderAssigned: 'recents.callRiderMessagePreparing',
  RiderUnassigned: 'recents.callRiderMessagePreparing',
  RiderArrived: 'recents.callRiderMessagePreparing',
  RiderInTransit: 'recents.callRiderMessageInTransit',
  RiderNearby: 'recents.callRiderMessageInTransit',
  Delivered: 'recents.callRiderMessageDelivered',
  Complete: 'recents.callRiderMessageDelivered',
};

/** What there is to say about calling the rider; empty when there is nothing. */
export function getRiderMessage(status: DeliveryOrderDetails['orderStatus']): string {
  const key = status && riderMessages[status];
  return key ? localizeString(key) : '';
}
