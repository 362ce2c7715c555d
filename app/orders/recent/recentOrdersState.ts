import { partition } from '#/core/utils/partition';
import type { RecentOrderEntry, RecentOrderSummary } from '#/orders/orderRecords';
import { confirmCheckIn, liveOrderFilter } from '#/orders/recent/liveOrderRules';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** `isSeen`: another phone made it, and this one first saw it then. */
export type CheckIn = { time: number; isSeen?: boolean };

export type RecentOrdersState = {
  /** Paid and on their way to the customer. */
  activeOrders: RecentOrderEntry[];
  pastOrders: RecentOrderEntry[];
  isLoading: boolean;
  /** By order number. Outlasts the lists, as a member may sign in again. */
  checkIns?: Record<string, CheckIn | undefined>;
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

/**
 * The member's orders with those in doubt on top: the service may not list them yet, or as over.
 */
export function withOrdersInDoubt(
  state: RecentOrdersState,
  inDoubt: Pick<RecentOrderEntry, 'order' | 'doubt'>[],
): RecentOrdersState {
  if (inDoubt.length === 0) return state;
  const isAnother = ({ webordernumber }: RecentOrderEntry) =>
    inDoubt.every(({ order }) => order.webordernumber !== webordernumber);
  return {
    ...state,
    activeOrders: [
      ...inDoubt.map(({ order, doubt }) => ({ ...createEntry(order), doubt })),
      ...state.activeOrders.filter(isAnother),
    ],
    pastOrders: state.pastOrders.filter(isAnother),
  };
}

function createEntry(order: RecentOrderSummary): RecentOrderEntry {
  const { webordernumber, serviceType = entryDefaults.serviceType } = order;
  return { ...entryDefaults, webordernumber, serviceType, order };
}

export const findLiveOrder = ({ activeOrders }: RecentOrdersState, webOrderNumber: string) =>
  activeOrders.find(({ webordernumber }) => webordernumber === webOrderNumber);

/** Takes over the service's list, and keeps what only this phone knows of the live orders. */
function replaceOrders(
  state: RecentOrdersState,
  recentOrders: RecentOrderSummary[],
): RecentOrdersState {
  const entries = recentOrders.map((order) => {
    const live = findLiveOrder(state, order.webordernumber);
    if (live) {
      // Those from when it was bought: a newer menu of its restaurant may lack the item.
      const { disruptiveValues = order.disruptiveValues } = live.order;
      return confirmCheckIn({ ...live, order: { ...order, disruptiveValues } });
    }
    const { time: checkInTime, isSeen: isCheckInSeen } =
      state.checkIns?.[order.webordernumber] ?? {};
    return confirmCheckIn({ ...createEntry(order), checkInTime, isCheckInSeen });
  });
  const [activeOrders, pastOrders] = partition(entries, liveOrderFilter);
  return { ...state, activeOrders, pastOrders, isLoading: false };
}

/** Notes when the live orders were checked in. */
function noteCheckIns(state: RecentOrdersState): RecentOrdersState {
  const checkIns = state.activeOrders.map((entry): [string, CheckIn | undefined] => {
    const { webordernumber, checkInTime, checkedInTime: time = checkInTime } = entry;
    return [webordernumber, time ? { time, isSeen: entry.isCheckInSeen } : undefined];
  });
  return { ...state, checkIns: { ...state.checkIns, ...Object.fromEntries(checkIns) } };
}

type EntryChanges = Partial<Omit<RecentOrderEntry, 'order'>> & {
  order?: Partial<RecentOrderSummary>;
};

function modifyOrder(
  state: RecentOrdersState,
  webOrderNumber: string,
  changes: EntryChanges,
): RecentOrdersState {
  const changed = findLiveOrder(state, webOrderNumber);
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
  const moved = findLiveOrder(state, webOrderNumber);
  if (!moved) return state;
  const ended = { ...moved, order: { ...moved.order, ...end }, hasJustEnded: true };
  return {
    ...state,
    activeOrders: state.activeOrders.filter((entry) => entry !== moved),
    pastOrders: [ended, ...state.pastOrders],
  };
}

export const recentOrdersActionTypes = {
  setStoredOrders: 'SET_STORED_ORDERS',
  setRecentOrders: 'SET_RECENT_ORDERS',
  setNewOrder: 'SET_NEW_ORDER',
  setIsLoading: 'IS_LOADING',
  setTableNumber: 'SET_TABLE_NUMBER',
  setServiceType: 'SET_SERVICE_TYPE',
  setOrderRestaurantInfo: 'SET_ORDER_RESTAURANT_INFO',
  setCheckingIn: 'SET_CHECKING_IN',
  resetCheckingIn: 'RESET_CHECKING_IN',
  setCheckedIn: 'SET_CHECKED_IN',
  setCancelled: 'SET_CANCELLED',
  setOrderCancelled: 'SET_ORDER_CANCELLED',
  removeFromLiveOrders: 'REMOVE_FROM_LIVE_ORDERS',
  clearOrders: 'CLEAR_ORDERS',
} as const;

const types = recentOrdersActionTypes;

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
  setCheckingIn: (webOrderNumber: string) => ({ type: types.setCheckingIn, webOrderNumber }),
  resetCheckingIn: (webOrderNumber: string) => ({ type: types.resetCheckingIn, webOrderNumber }),
  /** The till may give the order its number only now. */
  setCheckedIn: (webOrderNumber: string, posOrderNumber?: string | null) => ({
    type: types.setCheckedIn,
    webOrderNumber,
    posOrderNumber,
  }),
  setCancelled: (webOrderNumber: string) => ({ type: types.setCancelled, webOrderNumber }),
  setOrderCancelled: (webOrderNumber: string) => ({
    type: types.setOrderCancelled,
    webOrderNumber,
  }),
  /** `end` holds the fields that say how the order ended. */
  removeFromLiveOrders: (webOrderNumber: string, end?: Partial<RecentOrderSummary>) => ({
    type: types.removeFromLiveOrders,
    webOrderNumber,
    end,
  }),
  clearOrders: { type: types.clearOrders },
};

/** What a function creates; a change without inputs is an action itself. */
type ActionOf<Creator> = Creator extends (...inputs: never[]) => infer Action ? Action : Creator;

export type RecentOrdersAction = ActionOf<
  (typeof recentOrdersActions)[keyof typeof recentOrdersActions]
>;

function changeOrders(state: RecentOrdersState, action: RecentOrdersAction): RecentOrdersState {
  switch (action.type) {
    case types.setStoredOrders: {
      if (!Array.isArray(action.storedOrders)) return state;
      // A check-in under way ended with the app; the loaded list will tell what came of it.
      const activeOrders = action.storedOrders.map((entry) => ({ ...entry, isCheckingIn: false }));
      return { ...state, activeOrders };
    }
    case types.setRecentOrders:
      return Array.isArray(action.recentOrders) ? replaceOrders(state, action.recentOrders) : state;
    case types.setNewOrder:
      if (!action.order) return state;
      return { ...state, activeOrders: [...state.activeOrders, createEntry(action.order)] };
    case types.setIsLoading:
      return { ...state, isLoading: true };
    case types.setTableNumber:
      return modifyOrder(state, action.webOrderNumber, { tableNumber: action.tableNumber });
    case types.setServiceType:
      return modifyOrder(state, action.webOrderNumber, { serviceType: action.serviceType });
    case types.setOrderRestaurantInfo:
      return modifyOrder(state, action.webOrderNumber, { restaurant: action.info });
    case types.setCheckingIn:
      return modifyOrder(state, action.webOrderNumber, {
        isCheckingIn: true,
        checkInTime: Date.now(),
      });
    case types.resetCheckingIn:
      return modifyOrder(state, action.webOrderNumber, {
        isCheckingIn: false,
        checkInTime: undefined,
      });
    case types.setCheckedIn: {
      const { webOrderNumber, posOrderNumber } = action;
      return modifyOrder(state, webOrderNumber, {
        isCheckedIn: true,
        checkedInTime: Date.now(),
        ...(posOrderNumber && { order: { posOrderNumber } }),
      });
    }
    case types.setCancelled:
      return modifyOrder(state, action.webOrderNumber, {
        isCancelled: true,
        cancelledTime: Date.now(),
      });
    case types.setOrderCancelled:
      return modifyOrder(state, action.webOrderNumber, {
        order: { cancelled: true },
        isCancelled: true,
        cancelledTime: Date.now(),
      });
    case types.removeFromLiveOrders:
      return moveToPast(state, action.webOrderNumber, action.end);
    case types.clearOrders:
      return { ...initialState, checkIns: state.checkIns };
    default:
      throw new Error(`Unknown action of the recent orders: ${Object(action).type}`);
  }
}

export const recentOrdersReducer = (
  state: RecentOrdersState,
  action: RecentOrdersAction,
): RecentOrdersState => noteCheckIns(changeOrders(state, action));
