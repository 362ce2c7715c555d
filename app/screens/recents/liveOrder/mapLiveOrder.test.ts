import type { RecentOrderEntry, RecentOrderSummary } from '#/orders/orderRecords';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import { mapLiveOrder } from '#/screens/recents/liveOrder/mapLiveOrder';

const restaurant = {
  status: 'available',
  countryCode: 'IE',
  street: '3 Shandon Steps',
  postalcode: 'NULL',
  hours: [{ type: 'Collect', monday: { open: 900, close: 2200 } }],
} as RestaurantRecord;

const monday = Date.parse('2026-06-01T12:00:00Z');
const thursday = Date.parse('2026-06-04T12:00:00Z');

function map(
  changes: Partial<RecentOrderEntry>,
  order: Partial<RecentOrderSummary> = {},
  now = monday,
) {
  const entry = {
    serviceType: 'TakeAway',
    order: { posOrderNumber: '417', customerStatus: 'Injected', ...order },
    ...changes,
  } as RecentOrderEntry;
  return mapLiveOrder(entry, { now, hasFixedServiceType: false });
}

test.each<[string, Partial<RecentOrderEntry>, Partial<RecentOrderSummary>, string | null]>([
  ['that waits', {}, {}, null],
  ['that waits at a drive-thru', { serviceType: 'Drivethru' }, {}, '#417'],
  ['that this phone has checked in', { isCheckedIn: true }, {}, '#417'],
  ['that the restaurant has begun', {}, { customerStatus: 'Recalled' }, '#417'],
  ['without a number', { isCheckedIn: true }, { posOrderNumber: null }, null],
])('the number of an order %s', (_, changes, order, expected) => {
  expect(map(changes, order).orderNumber).toBe(expected);
});

test('what the restaurant lacks leaves no gap', () => {
  expect(map({ restaurant })).toMatchObject({
    restaurantAddress: '3 Shandon Steps',
    timeMessage: 'Pick up anytime today',
    timespan: '09:00 - 22:00',
  });
  expect(map({ restaurant }, {}, thursday).timespan).toBe('');
  expect(map({ serviceType: 'Kerbside' }).serviceTypeLabel).toBe('Kerbside');
  expect(map({ restaurant, serviceType: 'Locker' }).timeMessage).toBeUndefined();
});
