import { createStore } from 'zustand/vanilla';

import { isError } from '#/core/logging/errorMessage';
import { logError, logInfo } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import { nextSequenceNumber } from '#/core/time/numberRequests';
import type { RecentOrdersAnswer, RecentOrderSummary } from '#/orders/orderRecords';
import {
  readCheckIns,
  readLiveOrders,
  writeCheckIns,
  writeLiveOrders,
} from '#/orders/recent/liveOrdersStorage';
import {
  findLiveOrder,
  initialState,
  recentOrdersActions,
  recentOrdersReducer,
} from '#/orders/recent/recentOrdersState';
import type { RecentOrdersAction, RecentOrdersState } from '#/orders/recent/recentOrdersState';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

type OrderServices = {
  fetchRecents: (externaluserid: string) => Promise<RecentOrdersAnswer | undefined>;
  fetchOrder: (externaluserid: string, webOrderNumber: string) => Promise<RecentOrderSummary>;
};

type FindRestaurant = (
  refid: string,
) => Promise<Partial<RestaurantRecord> | undefined> | Partial<RestaurantRecord> | undefined;

/** Makes an order ready to show. */
type ToSummary = (order: RecentOrderSummary) => RecentOrderSummary;

/** The service's last answer, and when it was asked for it. */
type Answer = { records: RecentOrderSummary[]; askedAt: number };

type Reading = {
  last: Answer | null;
  /** How the latest load ended; absent before the first has ended. */
  outcome?: 'read' | 'failed';
};

const actions = recentOrdersActions;

/** A function that creates an action and hands it on. */
const through =
  <Inputs extends unknown[]>(
    handOn: (action: RecentOrdersAction) => void,
    create: (...inputs: Inputs) => RecentOrdersAction,
  ) =>
  (...inputs: Inputs) =>
    handOn(create(...inputs));

function logFailure(error: unknown) {
  logInfo('refreshRecentOrders error');
  if (isError(error)) logError(error);
}

/**
 * The orders of the signed-in member. They are kept outside React, as a late answer must change
 * them as they are now, not as they were when the request was sent.
 */
export function createMemberOrders({ fetchRecents, fetchOrder }: OrderServices) {
  const orders = createStore<RecentOrdersState>(() => initialState);
  const answer = createStore<Reading>(() => ({ last: null }));

  let changedAt = 0;
  let clearedAt = 0;
  let restoring: Promise<void> | undefined;

  /** Live orders are written before anything is drawn: the app may be killed at any moment. */
  function dispatch(action: RecentOrdersAction) {
    const before = orders.getState();
    const after = recentOrdersReducer(before, action);
    orders.setState(after);
    if (after.activeOrders === before.activeOrders) return;
    writeLiveOrders(after.activeOrders);
    writeCheckIns(after.checkIns);
  }

  /** For changes that the answer to an earlier request doesn't know of and would undo. */
  function change(action: RecentOrdersAction) {
    changedAt = nextSequenceNumber();
    dispatch(action);
  }

  async function readStored() {
    const [entries, checkIns] = await Promise.all([readLiveOrders(), readCheckIns()]);
    orders.setState({ checkIns: { ...checkIns, ...orders.getState().checkIns } });
    if (clearedAt === 0 && entries.length > 0) dispatch(actions.setStoredOrders(entries));
  }

  /** Everything that could change the stored orders waits until they have been read. */
  function restore(): Promise<void> {
    restoring ??= readStored();
    return restoring;
  }

  /** Whether the orders were cleared, or the member is gone, since a request was sent. */
  const hasLeft = (member: string, askedAt: number) =>
    readMemberId() !== member || askedAt < clearedAt;

  /** True when the orders could be loaded; a failure is logged and leaves them as they were. */
  async function refreshRecentOrders(): Promise<boolean> {
    await restore();
    const member = readMemberId();
    if (!member) return false;

    const askedAt = nextSequenceNumber();
    const { records } = (await fetchRecents(member).catch(logFailure)) ?? {};
    const isOvertaken = askedAt < (answer.getState().last?.askedAt ?? 0);
    if (!isOvertaken && !hasLeft(member, askedAt)) {
      answer.setState(
        records ? { last: { records, askedAt }, outcome: 'read' } : { outcome: 'failed' },
      );
    }
    return records !== undefined;
  }

  function clearOrders() {
    clearedAt = nextSequenceNumber();
    answer.setState({ last: null, outcome: undefined });
    orders.setState(recentOrdersReducer(orders.getState(), actions.clearOrders));
    // Even when there were none: those of the last run may not have been read yet.
    writeLiveOrders([]);
  }

  const holdsOrdersOfOthers = (member: string) =>
    [...orders.getState().activeOrders, ...orders.getState().pastOrders].some(
      ({ order }) => (order.customer?.externalUserId ?? member) !== member,
    );

  return {
    orders,
    answer,

    /** What the screens may do. */
    operations: {
      refreshRecentOrders,
      clearOrders,
      setIsLoading: () => dispatch(actions.setIsLoading),
      setTableNumber: through(dispatch, actions.setTableNumber),
      setServiceType: through(dispatch, actions.setServiceType),
      setOrderRestaurantInfo: through(dispatch, actions.setOrderRestaurantInfo),
      setCheckedIn: through(dispatch, actions.setCheckedIn),
      setCheckingIn: through(dispatch, actions.setCheckingIn),
      resetCheckingIn: through(dispatch, actions.resetCheckingIn),
      setCancelled: through(change, actions.setCancelled),
      setOrderCancelled: through(change, actions.setOrderCancelled),
      removeFromLiveOrders: through(change, actions.removeFromLiveOrders),
    },

    /** To call when somebody has signed in or out. */
    async meetMember() {
      const member = readMemberId();
      answer.setState({ last: null, outcome: undefined });
      await restore();
      if (!member) return;
      // The app may have been killed half-way through a sign-out.
      if (holdsOrdersOfOthers(member)) clearOrders();
      await refreshRecentOrders();
    },

    /** Puts the last answer into the lists; asks again if they have changed since its request. */
    takeInAnswer(toSummary: ToSummary) {
      const { last } = answer.getState();
      if (!last) return;
      if (last.askedAt < changedAt) void refreshRecentOrders();
      else dispatch(actions.setRecentOrders(last.records.map(toSummary)));
    },

    /** Adds an order that has just been paid; fails when its details can't be had. */
    async setNewOrder(
      webOrderNumber: string,
      serviceType: string,
      { findRestaurant, toSummary }: { findRestaurant: FindRestaurant; toSummary: ToSummary },
    ) {
      const member = readMemberId();
      if (!member) return;
      const askedAt = nextSequenceNumber();
      const order = await fetchOrder(member, webOrderNumber);
      const restaurant = await findRestaurant(order.refid);
      await restore();
      if (hasLeft(member, askedAt)) return;

      changedAt = nextSequenceNumber();
      if (findLiveOrder(orders.getState(), order.webordernumber)) return;
      const summary = toSummary({ ...order, serviceType });
      dispatch(actions.setNewOrder({ ...summary, ...(restaurant && { restaurant }) }));
    },
  };
}
