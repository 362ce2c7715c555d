import { controlRoutes, createControl, type Control } from './control';
import type { PlacedOrder } from './data/orders';
import { markPaid } from './orderPayment';
import { letTimePass } from './passingTime';
import { placeOrder } from './placeOrder';
import { findRoute } from './router';
import type { ServiceRequest } from './service';
import { isDelivery } from '#/orderState/orderTypes';

let control: Control;
let published: unknown[];

beforeEach(() => {
  jest.useFakeTimers();
  published = [];
  control = createControl((_service, _field, { orderStatus }) => published.push(orderStatus));
  letTimePass(control);
});
afterEach(() => jest.useRealTimers());

/** An order that the kitchen has. */
function order(serviceType: string): PlacedOrder {
  const placed = placeOrder(control.world(), {
    refid: 'R101',
    modeType: isDelivery(serviceType) ? 'Delivery' : 'ClickAndCollect',
    serviceType,
    customer: { externalUserId: 'M1001', email: 'member@example.test', address: null },
    payment: { total: '4.50', method: 'Card' },
    items: [{ posItemId: '1001', price: 4.5, quantity: 1 }],
  });
  markPaid(placed);
  placed.customerStatus = 'Injected';
  return placed;
}

/** What somebody sends to /dev/control. */
function moveByHand({ webordernumber }: PlacedOrder, body: object) {
  const found = findRoute(controlRoutes(control), 'PUT', `/control/orders/${webordernumber}`);
  const request: Partial<ServiceRequest> = { world: control.world(), params: found?.params, body };
  void found?.route.handle(request as ServiceRequest);
}

const MINUTE = 60 * 1000;

test('a meal waits for its check-in, and is collected a minute later', () => {
  const meal = order('TakeAway');
  jest.advanceTimersByTime(10 * MINUTE);
  expect(meal.customerStatus).toBe('Injected');
  meal.customerStatus = 'Recalling';
  jest.advanceTimersByTime(0.8 * MINUTE);
  expect(meal.customerStatus).toBe('Recalled');
  jest.advanceTimersByTime(0.4 * MINUTE);
  expect(meal).toMatchObject({ customerStatus: 'Collected', status: 'Complete' });
});

test('a delivery reaches the door within three minutes, and its followers hear each step', () => {
  const meal = order('Delivery');
  const { webordernumber: id } = meal;
  const { deliveries } = control.world();
  deliveries[id] = { id, vexaDeliveryId: 'V1', orderStatus: 'Accepted' };
  jest.advanceTimersByTime(3 * MINUTE);
  expect(published).toEqual(['RiderAssigned', 'RiderInTransit', 'RiderNearby', 'Delivered']);
  expect(meal).toMatchObject({ deliveryStatus: 'Delivered', status: 'Complete' });
});

test('the sample and what is moved by hand stay; the first member can order', () => {
  const { orders, deliveries } = control.world();
  const before = structuredClone({ orders, deliveries });
  const held = order('TakeAway');
  moveByHand(held, { customerStatus: 'Recalled' });
  const driven = order('Drivethru');
  jest.advanceTimersByTime(10 * MINUTE);
  expect(held.customerStatus).toBe('Recalled');
  expect(driven.customerStatus).toBe('Collected');
  expect({ orders: orders.slice(2), deliveries }).toEqual(before);
  expect(before.orders[0]).toMatchObject({ customerStatus: 'Collected' });
});
