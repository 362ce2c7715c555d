import { setServerTime } from '#/core/rest/serverTime';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { blocksNextOrder } from '#/orders/recent/liveOrderRules';
import {
  initialState,
  recentOrdersActions,
  recentOrdersReducer,
  withOrdersInDoubt,
} from '#/orders/recent/recentOrdersState';
import type { RecentOrdersAction } from '#/orders/recent/recentOrdersState';

const {
  clearOrders,
  setNewOrder,
  setRecentOrders,
  setCheckedIn,
  setCheckingIn,
  setOrderCancelled,
  setServiceType,
  setStoredOrders,
  setTableNumber,
  removeFromLiveOrders,
} = recentOrdersActions;

const MINUTE = 60_000;

const order = (changes: Partial<RecentOrderSummary> = {}): RecentOrderSummary => ({
  webordernumber: 'W1',
  refid: 'R101',
  createdAt: '2026-01-01T12:00:00Z',
  countryCode: 'GB',
  modeType: 'ClickAndCollect',
  serviceType: 'TakeAway',
  customerStatus: 'Injected',
  payment: { total: '5.00' },
  ...changes,
});

const run = (...actions: RecentOrdersAction[]) => actions.reduce(recentOrdersReducer, initialState);

test.each<[string, boolean, Partial<RecentOrderSummary>]>([
  ['waiting to be collected', true, { customerStatus: 'INJECTED' }],
  ['collected', false, { customerStatus: 'Collected' }],
  ['of unknown state', false, { customerStatus: null }],
  ['with numbers for texts', false, { modeType: 1 as never, customerStatus: 2 as never }],
  ['on its way', true, { modeType: 'delivery', deliveryStatus: 'PENDING' }],
  ['delivered', false, { modeType: 'Delivery', deliveryStatus: 'Delivered' }],
])('an order %s is live: %s', (_, isLive, changes) => {
  const { activeOrders, pastOrders } = run(setRecentOrders([order(changes)]));
  expect([activeOrders.length, pastOrders.length]).toEqual(isLive ? [1, 0] : [0, 1]);
});

describe('a checked-in order', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  test.each([
    [29, 1],
    [31, 0],
  ])('after %i minutes, live ones: %i', (minutes, live) => {
    const checkedIn = run(
      setNewOrder(order()),
      setServiceType('W1', 'TableService'),
      setTableNumber('W1', 7),
      setCheckingIn('W1'),
      setCheckedIn('W1'),
    );
    jest.advanceTimersByTime(minutes * MINUTE);
    const recalled = order({ customerStatus: 'Recalled' });
    const state = recentOrdersReducer(checkedIn, setRecentOrders([recalled]));

    expect(state.activeOrders).toHaveLength(live);
    expect([...state.activeOrders, ...state.pastOrders]).toMatchObject([
      { order: recalled, tableNumber: 7, serviceType: 'TableService', isCheckedIn: true },
    ]);
  });
});

test('a refresh in the middle of a check-in leaves the order live', () => {
  const recalling = order({ customerStatus: 'Recalling' });
  const state = run(setNewOrder(order()), setCheckingIn('W1'), setRecentOrders([recalling]));
  expect(recentOrdersReducer(state, setCheckedIn('W1'))).toMatchObject({
    activeOrders: [{ isCheckedIn: true }],
    pastOrders: [],
  });
});

test.each([
  ['Recalling', [{ isCheckedIn: true }]],
  ['Recalled', [{ isCheckedIn: true }]],
  ['Injected', [{ isCheckedIn: false, isCheckingIn: false }]],
  ['Collected', []],
  ['Cancelled', []],
])('an app killed during a check-in that finds "%s"', (customerStatus, activeOrders) => {
  const killed = run(setNewOrder(order()), setCheckingIn('W1'));
  const state = run(
    setStoredOrders(killed.activeOrders),
    setRecentOrders([order({ customerStatus, posOrderNumber: '417' })]),
  );
  expect(state.activeOrders).toMatchObject(activeOrders);
  expect(state.activeOrders).toHaveLength(activeOrders.length);
});

test.each([
  ['this morning', 11 * 60, 'ClickAndCollect', 1],
  ['yesterday', 13 * 60, 'ClickAndCollect', 0],
  ['just now, to be delivered,', 1, 'Delivery', 0],
])('an order of %s that another phone has checked in', (_, age, modeType, live) => {
  const createdAt = new Date(Date.now() - age * MINUTE).toISOString();
  const recalled = order({ customerStatus: 'Recalled', createdAt, modeType });
  const { activeOrders } = run(setRecentOrders([recalled]));
  expect(activeOrders).toMatchObject(live ? [{ isCheckedIn: true }] : []);
  expect(activeOrders.filter(blocksNextOrder)).toEqual([]);
});

test.each([
  [14, 'acceptance', 1],
  [16, 'acceptance', 0],
  [1, 'payment', 0],
] as const)('an order in doubt for %i minutes (%s)', (age, doubt, blocking) => {
  // The phone is half an hour late.
  const now = Date.now() + 30 * MINUTE;
  setServerTime(new Date(now).toUTCString());
  const createdAt = new Date(now - age * MINUTE).toISOString();
  const inDoubt = [{ order: order({ createdAt }), doubt }];
  const { activeOrders } = withOrdersInDoubt(initialState, inDoubt);
  expect(activeOrders.filter(blocksNextOrder)).toHaveLength(blocking);
  setServerTime(new Date().toUTCString());
});

test('an order that another phone has checked in is live for half an hour from then on', () => {
  jest.useFakeTimers();
  const createdAt = new Date(Date.now() - 120 * MINUTE).toISOString();
  const recalled = setRecentOrders([order({ customerStatus: 'Recalled', createdAt })]);
  let seen = initialState;
  const liveAfter = [0, 29, 2, 29].map((minutes, index) => {
    jest.advanceTimersByTime(minutes * MINUTE);
    // In the end, the member signs out and in.
    seen = [...(index === 3 ? [clearOrders] : []), recalled].reduce(recentOrdersReducer, seen);
    return seen.activeOrders.length;
  });
  expect(liveAfter).toEqual([1, 1, 0, 0]);
  jest.useRealTimers();
});

test('an old order that was checked in just now is live for a member who signs in again', () => {
  const recalled = order({ customerStatus: 'Recalled' });
  const checkIn = [setNewOrder(order()), setCheckingIn('W1'), setCheckedIn('W1')];
  const { activeOrders } = run(...checkIn, clearOrders, clearOrders, setRecentOrders([recalled]));
  expect(activeOrders).toMatchObject([{ isCheckedIn: true }]);
});

test('a cancelled order is past, whatever its status says', () => {
  const cancelled = run(setNewOrder(order()), setOrderCancelled('W1'));
  expect(cancelled.activeOrders).toMatchObject([{ isCancelled: true, order: { cancelled: true } }]);
  expect(recentOrdersReducer(cancelled, setRecentOrders([order()]))).toMatchObject({
    activeOrders: [],
    pastOrders: [{ isCancelled: true }],
  });
});

test('an order that ends comes first among the past ones', () => {
  const past = order({ webordernumber: 'W0', customerStatus: 'Collected' });
  const state = run(setRecentOrders([past, order()]), removeFromLiveOrders('W1'));
  expect(state.pastOrders.map(({ webordernumber }) => webordernumber)).toEqual(['W1', 'W0']);
  expect(recentOrdersReducer(state, removeFromLiveOrders('W0'))).toEqual(state);
});
