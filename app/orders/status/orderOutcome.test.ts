import { findCollectOutcome, readCollectOutcome } from '#/orders/status/collectStatus';
import { findDeliveryOutcome } from '#/orders/status/deliveryStatus';
import type { OrderOutcome } from '#/orders/status/orderOutcome';
import type { DeliveryOrderStatus } from '#/restaurants/deliveryService/vexaDeliveryService';

import { openServices } from '../../../jest/openServices';
import { signIn } from '../../../jest/signIn';

const sandbox = openServices();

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

test('an order to collect is a draft once its status and the list both lack it', async () => {
  await signIn(sandbox);
  expect(await readCollectOutcome('M1001', 'W1')).toBe('draft');
  sandbox.control.addFault({ path: '/dev/api/v3/orders', answer: { status: 500 } });
  await expect(readCollectOutcome('M1001', 'W1')).rejects.toThrow();
});
