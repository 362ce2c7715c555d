import { EnvUtils } from '#/core/config/EnvUtils';
import type { TextPath } from '#/core/config/settingPaths';
import { toServerTime } from '#/core/rest/serverTime';
import { LATE } from '#/orders/inDoubt/ledgerRules';
import type { RecentOrderEntry, RecentOrderSummary } from '#/orders/orderRecords';

/** For how many milliseconds an order stays live once its customer has asked to check in. */
export const LIVE_AFTER_CHECK_IN = 30 * 60 * 1000;

/** Milliseconds after which an order is past if this phone doesn't know of its check-in. */
export const PAST_AFTER = 12 * 60 * 60 * 1000;

/** Whether a status is the configured one, in upper or lower case; never if it isn't a text. */
const is = (path: TextPath) => (text: string | null | undefined) =>
  typeof text === 'string' &&
  text.toLowerCase() === EnvUtils.getEnvParamOrThrow(path).toLowerCase();

const isPending = is('orderStatus.pending');
const isOrderStatusInjected = is('orderStatus.injected');
const isDeliveryModeType = is('modeType.delivery');

export const orderStatusPredicates = {
  isOrderStatusCancelled: is('orderStatus.cancelled'),
  isOrderStatusCollected: is('orderStatus.collected'),
  isOrderStatusDelivered: is('orderStatus.delivered'),
  isOrderStatusFailed: is('orderStatus.failed'),
  isOrderStatusInjected,
  isOrderStatusOutForDelivery: is('orderStatus.outForDelivery'),
  isOrderStatusRecalled: is('orderStatus.recalled'),
  isDeliveryModeType,
  isLiveOrder: ({ modeType, deliveryStatus, customerStatus }: RecentOrderSummary) =>
    isDeliveryModeType(modeType)
      ? isPending(deliveryStatus)
      : isOrderStatusInjected(customerStatus),
};

/** Whether the restaurant may not have the order yet. For deliveries, only `doubt` tells. */
export const isBeingPlaced = ({ doubt, order }: RecentOrderEntry): boolean =>
  doubt !== undefined || (!isDeliveryModeType(order.modeType) && isPending(order.customerStatus));

const getAge = ({ createdAt }: RecentOrderSummary) =>
  toServerTime(Date.now()) - Date.parse(createdAt);

/** An older order counts as past, since a live one would block the next. */
const isRecent = (order: RecentOrderSummary) => Math.abs(getAge(order)) < LATE;

/**
 * Whether an order blocks the next one. With its payment in doubt, or once nobody waits for the
 * restaurant any more, only the pay button asks; one that was checked in elsewhere may be eaten.
 */
export const blocksNextOrder = ({ doubt, isCheckInSeen, order }: RecentOrderEntry): boolean =>
  !isCheckInSeen && (!doubt || (doubt === 'acceptance' && isRecent(order)));

/** Whether the customer waits for food after asking for a check-in, even for one not confirmed. */
function isAwaited({ checkInTime = 0, checkedInTime = checkInTime }: RecentOrderEntry): boolean {
  return Date.now() - checkedInTime < LIVE_AFTER_CHECK_IN;
}

const isAnyOf = (predicates: ReturnType<typeof is>[], status: string | null | undefined) =>
  predicates.some((isStatus) => isStatus(status));

const endStatuses = [
  is('orderStatus.collected'),
  is('orderStatus.cancelled'),
  is('orderStatus.failed'),
];
const kitchenStatuses = [is('orderStatus.recalling'), is('orderStatus.recalled')];

/** Whether an order counts as live: still to be handed over, or checked in a short while ago. */
export function liveOrderFilter(entry: RecentOrderEntry): boolean {
  const { order, isCancelled } = entry;
  if (isCancelled) return false;
  return (
    orderStatusPredicates.isLiveOrder(order) ||
    (isBeingPlaced(entry) && isRecent(order)) ||
    (isAwaited(entry) && !isAnyOf(endStatuses, order.customerStatus))
  );
}

/**
 * Counts an order as checked in when the kitchen says so: the app was killed during the check-in,
 * or another phone made it.
 */
export function confirmCheckIn(entry: RecentOrderEntry): RecentOrderEntry {
  const { isCheckedIn, order, checkInTime } = entry;
  const isInKitchen =
    !isDeliveryModeType(order.modeType) && isAnyOf(kitchenStatuses, order.customerStatus);
  if (isCheckedIn || !isInKitchen) return entry;
  if (checkInTime) return { ...entry, isCheckedIn: true, checkedInTime: checkInTime };
  if (getAge(order) > PAST_AFTER) return entry;
  return { ...entry, isCheckedIn: true, checkedInTime: Date.now(), isCheckInSeen: true };
}
