import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { ConfigContext } from '#/core/config/ConfigProvider';
import type { Config } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import type { DisruptiveValue, LastFetched, MenuProduct } from '#/menu/menuTypes';
import { useDisruptiveItems } from '#/menu/useDisruptiveItems';

const MINUTE = 60_000;

const config = {
  enableDisruptiveItems: true,
  disruptiveItemPurchaseGracePeriod: 30,
  disruptiveItemCheckInGracePeriod: 60,
  disruptiveItemExpiryCheckInterval: MINUTE,
  basketConfig: { maxQuantity: 50 },
} as Config;

const lunch = { start: '11:00:00', end: '14:00:00' };
const weekdays = [{ daysOfTheWeek: [1, 2, 3, 4, 5], timings: [lunch] }];

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

type Setup = {
  now: string;
  value?: Partial<DisruptiveValue>;
  changes?: Partial<Config>;
  lastFetched?: LastFetched;
  order?: Parameters<typeof useDisruptiveItems>[0];
};

/** The rules of a lunch deal, "p-1", on a menu beside a product that is always sold. */
function renderRules({ now, value, changes, lastFetched, order }: Setup) {
  jest.setSystemTime(new Date(now));
  const item: MenuProduct = { name: '', type: 'Single', objectKey: '', posItemId: '1' };
  const products = [
    { ...item, productId: 'p-1', disruptiveValue: { schedules: weekdays, ...value } },
    { ...item, productId: 'p-2', posItemId: '2', disruptiveValue: null },
  ];
  store.dispatch({ type: 'V10_MENU', value: { products, lastFetched } });
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <ConfigContext value={{ ...config, ...changes }}>{children}</ConfigContext>
    </Provider>
  );
  return renderHook(() => useDisruptiveItems(order), { wrapper }).result;
}

// 12 January 2026 is a Monday.
test.each([
  ['at the first minute', '2026-01-12T11:00:00Z', false, false],
  ['within the hours', '2026-01-12T13:50:00Z', true, true],
  ['at the end', '2026-01-12T14:00:00Z', false, true],
  ['just after', '2026-01-12T14:10:00Z', false, true],
  ['at the end of the grace period', '2026-01-12T14:30:00Z', false, false],
  ['on a Sunday', '2026-01-11T12:00:00Z', false, false],
  ['in summer, on the clocks of the market', '2026-07-06T10:30:00Z', true, true],
])('%s', (_, now, isItemAvailable, isItemWithinGracePeriod) => {
  const { getDVItemStatusForOrdering } = renderRules({ now }).current;
  expect(getDVItemStatusForOrdering('p-1')).toEqual({ isItemAvailable, isItemWithinGracePeriod });
});

test("a phone's wrong clock and date change nothing", () => {
  const lastFetched = { server: '2026-01-12T10:00:00Z', client: '2026-01-17T18:00:00Z' };
  const rules = renderRules({ now: '2026-01-17T20:00:00Z', lastFetched }).current;
  expect(rules.getDVItemStatusForOrdering('p-1').isItemAvailable).toBe(true);
});

const evening = { start: '17:30:00', end: '21:00:00' };
const mondays = [{ daysOfTheWeek: [1], timings: [evening, lunch] }];

test.each([
  ['now', '2026-01-12T12:00:00Z', mondays, 'Available Today - 11:00 to 14:00'],
  ['later today', '2026-01-12T15:00:00Z', mondays, 'Available Today - 17:30 to 21:00'],
  ['tomorrow', '2026-01-11T15:00:00Z', mondays, 'Available tomorrow - 11:00 to 14:00'],
  ['next week', '2026-01-12T22:00:00Z', mondays, 'Available Monday - 11:00 to 14:00'],
  ['after the weekend', '2026-01-16T22:00:00Z', weekdays, 'Available Monday - 11:00 to 14:00'],
  ['never', '2026-01-12T12:00:00Z', [], ''],
])('sold %s', (_, now, schedules, text) => {
  const { getAvailableTimeString } = renderRules({ now, value: { schedules } }).current;
  expect(getAvailableTimeString('p-1')).toBe(text);
  expect(getAvailableTimeString('p-2')).toBe('');
});

test.each([
  ['3', 3],
  [2, 2],
  ['', 50],
  ['some', 50],
  [null, 50],
])('a limit of %p for each line', (maxQuantity, expected) => {
  const rules = renderRules({ now: '2026-01-12T12:00:00Z', value: { maxQuantity } }).current;
  expect(rules.getDVMaxQuantity('p-1')).toBe(expected);
  expect(rules.getDVMaxQuantity('p-2')).toBe(50);
});

test('while the feature is off, such a product is known but not for sale', () => {
  const changes = { enableDisruptiveItems: false };
  const value = { limitedCustomisation: true };
  const rules = renderRules({ now: '2026-01-12T12:00:00Z', value, changes }).current;
  expect(rules.isItemDisruptive('p-1')).toBe(true);
  expect(rules.isItemDisruptive('p-2')).toBe(false);
  expect(rules.getDVItemStatusForOrdering('p-1').isItemAvailable).toBe(false);
  expect(rules.hasLimitedCustomisation('p-1')).toBe(false);
});

const lunchItem = { items: [{ posItemId: '1', type: 'Single' }] };
const soldInTheEvening = [{ schedules: [{ daysOfTheWeek: [1], timings: [evening] }] }];
const inTime = Date.parse('2026-01-12T14:59:00Z');
const tooLate = Date.parse('2026-01-12T15:01:00Z');

test.each<[string, boolean, NonNullable<Setup['order']>]>([
  ['that waits', true, { order: lunchItem }],
  ['whose product this menu lacks', false, { order: { items: [{ posItemId: '3' }] } }],
  ['with rules of its own', true, { order: { disruptiveValues: soldInTheEvening } }],
  ['that had no such item', false, { order: { ...lunchItem, disruptiveValues: [] } }],
  ['that is checked in', false, { order: lunchItem, isCheckedIn: true }],
  ['that is being checked in', false, { order: lunchItem, isCheckingIn: true }],
  // The app was closed before the answer came.
  ['that was checked in in time', false, { order: lunchItem, checkInTime: inTime }],
  ['that was checked in too late', true, { order: lunchItem, checkInTime: tooLate }],
])('after lunch, an order %s is over: %s', (_, isOver, order) => {
  const rules = renderRules({ now: '2026-01-12T15:30:00Z', order }).current;
  expect(rules.hasExpiredDVItems).toBe(isOver);
  expect(rules.recentOrdersHaveExpiredDVItems([order])).toBe(isOver);
});

test('a live order expires while its screen is open', () => {
  const lunchOrder = { order: { items: [{ posItemId: '1', type: 'Single' }] } };
  const otherOrder = { order: { items: [{ posItemId: '2', type: 'Single' }] } };
  const rules = renderRules({ now: '2026-01-12T14:58:30Z', order: lunchOrder });
  expect(rules.current.hasExpiredDVItems).toBe(false);

  act(() => jest.advanceTimersByTime(2 * MINUTE));

  expect(rules.current.hasExpiredDVItems).toBe(true);
  expect(rules.current.recentOrdersHaveExpiredDVItems([lunchOrder])).toBe(true);
  expect(rules.current.recentOrdersHaveExpiredDVItems([lunchOrder, otherOrder])).toBe(false);
});
