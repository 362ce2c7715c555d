import { EnvUtils } from '#/core/config/EnvUtils';
import type { TextPath } from '#/core/config/settingPaths';
import { partition } from '#/core/utils/partition';
import { LONGEST_DOUBT } from '#/orders/orderFate';
import type { RecentOrderEntry, RecentOrderSummary } from '#/orders/orderRecords';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** For how many milliseconds an order stays live once its customer has asked to check in. */
export const LIVE_AFTER_CHECK_IN = 30 * 60 * 1000;

export type RecentOrdersState = {
  /** Paid and on their way to the customer. */
  activeOrders: RecentOrderEntry[];
  pastOrders: RecentOrderEntry[];
  isLoading: boolean;
  /** By order number, of live orders that were cleared: their member may sign in again. */
  checkInTimes?: Record<string, number | undefined>;
};

export const initialState: RecentOrdersState = {
  activeOrders: [],
  pastOrders: [],
  isLoading: false,
};

const entryDefaults = {
  serviceType: '',
  isCheckedIn: false,
  isCheckingIn: false,
  checkingInError: '',
  isCancelled: false,
};

export const recentOrdersActionTypes = {
  setStoredOrders: 'SET_STORED_ORDERS',
  setRecentOrders: 'SET_RECENT_ORDERS',
  setNewOrder: 'SET_NEW_ORDER',
  setIsLoading: 'IS_LOADING',
  setTableNumber: 'SET_TABLE_NUMBER',
  setCheckedIn: 'SET_CHECKED_IN',
  setCheckingIn: 'SET_CHECKING_IN',
  setServiceType: 'SET_SERVICE_TYPE',
  setOrderRestaurantInfo: 'SET_ORDER_RESTAURANT_INFO',
  setCancelled: 'SET_CANCELLED',
  setOrderCancelled: 'SET_ORDER_CANCELLED',
  removeFromLiveOrders: 'REMOVE_FROM_LIVE_ORDERS',
  resetCheckingIn: 'RESET_CHECKING_IN',
  clearOrders: 'CLEAR_ORDERS',
} as const;

const types = recentOrdersActionTypes;

const forOrder =
  <Type extends string>(type: Type) =>
  (webOrderNumber: string) => ({ type, webOrderNumber });

export const recentOrdersActions = {
  setStoredOrders: (storedOrders: RecentOrderEntry[]) => ({
    type: types.setStoredOrders,
    storedOrders,
  }),
  setRecentOrders: (recentOrders: RecentOrderSummary[]) => ({
    type: types.setRecentOrders,
    recentOrders,
  }),
  setNewOrder: (order: RecentOrderSummary) => ({ type: types.setNewOrder, order }),
  setIsLoading: { type: types.setIsLoading },
  setTableNumber: (webOrderNumber: string, tableNumber: string | number) => ({
    type: types.setTableNumber,
    webOrderNumber,
    tableNumber,
  }),
  setServiceType: (webOrderNumber: string, serviceType: string) => ({
    type: types.setServiceType,
    webOrderNumber,
    serviceType,
  }),
  setOrderRestaurantInfo: (webOrderNumber: string, info: Partial<RestaurantRecord>) => ({
    type: types.setOrderRestaurantInfo,
    webOrderNumber,
    info,
  }),
  setCancelled: forOrder(types.setCancelled),
  setOrderCancelled: forOrder(types.setOrderCancelled),
  setCheckedIn: forOrder(types.setCheckedIn),
  setCheckingIn: forOrder(types.setCheckingIn),
  resetCheckingIn: forOrder(types.resetCheckingIn),
  /** `end` is what the order says of how it has ended. */
  removeFromLiveOrders: (webOrderNumber: string, end?: Partial<RecentOrderSummary>) => ({
    type: types.removeFromLiveOrders,
    webOrderNumber,
    end,
  }),
  clearOrders: { type: types.clearOrders },
};

type ActionOf<Creator> = Creator extends (...args: never[]) => infer Action ? Action : Creator;

export type RecentOrdersAction = {
  [Name in keyof typeof recentOrdersActions]: ActionOf<(typeof recentOrdersActions)[Name]>;
}[keyof typeof recentOrdersActions];

/** Compares with a word of the configuration, in any case; something absent is never the word. */
const is = (path: TextPath) => (text: string | null | undefined) =>
  text != null && text.toLowerCase() === EnvUtils.getEnvParamOrThrow(path).toLowerCase();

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

/** Not with the restaurant yet: it can't be checked in. Deliveries are told by this phone only. */
export const isBeingPlaced = ({ doubt, order }: RecentOrderEntry): boolean =>
  doubt !== undefined || (!isDeliveryModeType(order.modeType) && isPending(order.customerStatus));

/** Whether an order bars the way to another one. One that may be unpaid only has the pay button wait. */
export const isInTheWay = ({ doubt }: RecentOrderEntry): boolean => doubt !== 'payment';

/** Later it is history, as a live order stands in the way of the next one. */
const isRecent = ({ createdAt }: RecentOrderSummary) =>
  Math.abs(Date.now() - Date.parse(createdAt)) < LONGEST_DOUBT;

/** Whoever has asked for a check-in waits for food, whether or not this phone has heard that it succeeded. */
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

function liveOrderFilter(entry: RecentOrderEntry): boolean {
  const { order, isCancelled } = entry;
  if (isCancelled) return false;
  return (
    orderStatusPredicates.isLiveOrder(order) ||
    (isBeingPlaced(entry) && isRecent(order)) ||
    (isAwaited(entry) && !isAnyOf(endStatuses, order.customerStatus))
  );
}

/**
 * The kitchen's word is enough for a check-in. The app may have been killed then, or the member may have
 * checked in with another phone, which alone knows when it was: not before the order was placed.
 */
function confirmCheckIn(entry: RecentOrderEntry): RecentOrderEntry {
  const { isCheckedIn, order } = entry;
  const isInKitchen =
    !isDeliveryModeType(order.modeType) && isAnyOf(kitchenStatuses, order.customerStatus);
  if (isCheckedIn || !isInKitchen) return entry;
  const { checkInTime = Date.parse(order.createdAt) } = entry;
  return { ...entry, isCheckedIn: true, checkedInTime: checkInTime };
}

/** The member's orders with the one in doubt on top, which the service may not list yet, or list as over. */
export function withOrderInDoubt(
  state: RecentOrdersState,
  inDoubt: Pick<RecentOrderEntry, 'order' | 'doubt'> | undefined,
): RecentOrdersState {
  if (!inDoubt) return state;
  const { order, doubt } = inDoubt;
  const isAnother = (entry: RecentOrderEntry) => entry.webordernumber !== order.webordernumber;
  return {
    ...state,
    activeOrders: [{ ...createEntry(order), doubt }, ...state.activeOrders.filter(isAnother)],
    pastOrders: state.pastOrders.filter(isAnother),
  };
}

function createEntry(order: RecentOrderSummary): RecentOrderEntry {
  const { webordernumber, serviceType = entryDefaults.serviceType } = order;
  return { ...entryDefaults, webordernumber, serviceType, order };
}

export const findLive = ({ activeOrders }: RecentOrdersState, webOrderNumber: string) =>
  activeOrders.find(({ webordernumber }) => webordernumber === webOrderNumber);

/** Takes in what the service knows, and keeps what only this phone knows of the live orders. */
function replaceOrders(
  state: RecentOrdersState,
  recentOrders: RecentOrderSummary[],
): RecentOrdersState {
  const entries = recentOrders.map((order) => {
    const live = findLive(state, order.webordernumber);
    const checkInTime = state.checkInTimes?.[order.webordernumber];
    return confirmCheckIn(live ? { ...live, order } : { ...createEntry(order), checkInTime });
  });
  const [activeOrders, pastOrders] = partition(entries, liveOrderFilter);
  return { ...state, activeOrders, pastOrders, isLoading: false };
}

function clear({ activeOrders, checkInTimes }: RecentOrdersState): RecentOrdersState {
  const times = activeOrders.map((entry) => [entry.webordernumber, entry.checkInTime]);
  return { ...initialState, checkInTimes: { ...checkInTimes, ...Object.fromEntries(times) } };
}

type EntryChanges = Partial<Omit<RecentOrderEntry, 'order'>> & {
  order?: Partial<RecentOrderSummary>;
};

function modifyOrder(
  state: RecentOrdersState,
  { webOrderNumber }: { webOrderNumber: string },
  changes: EntryChanges,
): RecentOrdersState {
  const changed = findLive(state, webOrderNumber);
  if (!changed) return state;
  const order = { ...changed.order, ...changes.order };
  return {
    ...state,
    activeOrders: state.activeOrders.map((entry) =>
      entry === changed ? { ...entry, ...changes, order } : entry,
    ),
  };
}

function moveToPast(
  state: RecentOrdersState,
  webOrderNumber: string,
  end?: Partial<RecentOrderSummary>,
): RecentOrdersState {
  const moved = findLive(state, webOrderNumber);
  if (!moved) return state;
  const ended = { ...moved, order: { ...moved.order, ...end }, hasJustEnded: true };
  return {
    ...state,
    activeOrders: state.activeOrders.filter((entry) => entry !== moved),
    pastOrders: [ended, ...state.pastOrders],
  };
}

export function recentOrdersReducer(
  state: RecentOrdersState,
  action: RecentOrdersAction,
): RecentOrdersState {
  switch (action.type) {
    case types.setRecentOrders:
      return Array.isArray(action.recentOrders) ? replaceOrders(state, action.recentOrders) : state;
    case types.setStoredOrders:
      if (!Array.isArray(action.storedOrders)) return state;
      // Nobody waits any more for a check-in that was under way; the list will tell what came of it.
      return {
        ...state,
        activeOrders: action.storedOrders.map((entry) => ({ ...entry, isCheckingIn: false })),
      };
    case types.setNewOrder:
      if (!action.order) return state;
      return { ...state, activeOrders: [...state.activeOrders, createEntry(action.order)] };
    case types.setIsLoading:
      return { ...state, isLoading: true };
    case types.setTableNumber:
      return modifyOrder(state, action, { tableNumber: action.tableNumber });
    case types.resetCheckingIn:
      return modifyOrder(state, action, { isCheckingIn: false });
    case types.setCancelled:
      return modifyOrder(state, action, { isCancelled: true, cancelledTime: Date.now() });
    case types.setOrderCancelled:
      return modifyOrder(state, action, {
        order: { cancelled: true },
        isCancelled: true,
        cancelledTime: Date.now(),
      });
    case types.setCheckedIn:
      return modifyOrder(state, action, { isCheckedIn: true, checkedInTime: Date.now() });
    case types.setCheckingIn:
      return modifyOrder(state, action, { isCheckingIn: true, checkInTime: Date.now() });
    case types.setOrderRestaurantInfo:
      return modifyOrder(state, action, { restaurant: action.info });
    case types.setServiceType:
      return modifyOrder(state, action, { serviceType: action.serviceType });
    case types.removeFromLiveOrders:
      return moveToPast(state, action.webOrderNumber, action.end);
    case types.clearOrders:
      return clear(state);
    default:
      throw new Error(`Unknown action of the recent orders: ${Object(action).type}`);
  }
}
