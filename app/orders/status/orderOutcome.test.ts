import { findCollectOutcome } from '#/orders/status/collectStatus';
import { findDeliveryOutcome } from '#/orders/status/deliveryStatus';
import type { OrderOutcome } from '#/orders/status/orderOutcome';
import type { DeliveryOrderStatus } from '#/restaurants/deliveryService/vexaDeliveryService';

test.each<[string, OrderOutcome]>([
  ['Draft', 'draft'],
  ['Pending', 'on its way'],
  ['Injected', 'taken'],
  ['Recalled', 'handed over'],
  ['Collected', 'handed over'],
  ['Cancelled', 'failed'],
])('an order to collect that is "%s" is %s', (customerStatus, outcome) => {
  expect(findCollectOutcome({ customerStatus })).toBe(outcome);
});

test.each<[keyof typeof DeliveryOrderStatus | undefined, OrderOutcome]>([
  ['Draft', 'draft'],
  // The delivery service has it before the restaurant does.
  ['Injected', 'on its way'],
  ['Accepted', 'taken'],
  ['Delivered', 'handed over'],
  ['Refunded', 'failed'],
  [undefined, 'draft'],
])('a delivery that is "%s" is %s', (orderStatus, outcome) => {
  expect(findDeliveryOutcome(orderStatus ? { orderStatus } : null)).toBe(outcome);
});
