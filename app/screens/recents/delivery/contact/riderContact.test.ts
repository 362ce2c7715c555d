import type { DeliveryOrderDetails } from '#/orders/orderRecords';
import { toDialable } from '#/screens/recents/delivery/contact/phoneNumbers';
import { canCallRider } from '#/screens/recents/delivery/contact/riderContact';

const deliveredAt = '2026-03-02T12:00:00Z';
const rules = { riderContactStatuses: ['RiderNearby', 'Delivered'], riderContactGrace: 30 };

test.each<[string, Partial<DeliveryOrderDetails>, clock: string, expected: boolean]>([
  ['near', { orderStatus: 'RiderNearby' }, '12:00', true],
  ['near, but unknown', { orderStatus: 'RiderNearby', riderContact: null }, '12:00', false],
  ['in a status that is not listed', { orderStatus: 'RiderInTransit' }, '12:00', false],
  ['just gone', { orderStatus: 'Delivered', deliveredAt }, '12:29', true],
  ['long gone', { orderStatus: 'Delivered', deliveredAt }, '12:30', false],
  ['gone nobody knows when', { orderStatus: 'Delivered' }, '12:00', false],
])('whether a rider who is %s can be called', (_, delivery, clock, expected) => {
  const now = Date.parse(`2026-03-02T${clock}:00Z`);
  expect(canCallRider({ riderContact: { phone: '1' }, ...delivery }, rules, now)).toBe(expected);
});

test.each([
  ['+44 1632 960 002', '12', '+441632960002,12'],
  ['01632-960002', null, '01632960002'],
  ['*#06#', '#1', '06,1'],
])('dials %s with extension %s as %s', (phone, extension, expected) => {
  expect(toDialable(phone, extension)).toBe(expected);
});
