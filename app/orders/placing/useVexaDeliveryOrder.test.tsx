/*
 * Runs the hook's three steps (building the request, creating the order, waiting for its
 * acceptance) against sandbox services whose data and faults a test can set. Before each test a
 * member signs in, the basket gets one line, and the restaurant store gets a quote, an address and
 * a position, so that a request can be built without further setup. Tests then take away or change
 * one part and look at the request or at the error that comes out. The wait is timed by settings
 * that are shortened once for all tests here.
 */
import { renderHook } from '@testing-library/react-native';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { EnvUtils } from '#/core/config/EnvUtils';
import { deviceInfo } from '#/core/platform/device/deviceInfo';
import { deviceLocation } from '#/core/platform/device/location';
import { toServerTime } from '#/core/rest/serverTime';
import type { OrderInput } from '#/orders/placing/deliveryOrderDocuments';
import { useVexaDeliveryOrder } from '#/orders/placing/useVexaDeliveryOrder';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';

import { basketLine } from '../../../jest/basketLine';
import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';
import { signIn } from '../../../jest/signIn';
import type { Fault } from '../../../sandbox/control';

const PATH = '/dev/graphql/delivery';

const checkoutData = {
  firstName: 'Robin',
  lastName: 'Ashdown',
  contactNumber: '+44 7700 900123',
  paymentMethod: { type: 'Card' },
} as const;

/**
 * Its `id` returns in the request as `quoteId`. The object is shared, so the test that needs an
 * empty till id spreads it into a new quote instead of changing it.
 */
const quote = {
  id: 'Q1',
  validUntil: '',
  estimatedDuration: { begin: '', end: '' },
  deliveryFee: { amount: 2.99, posItemId: '7001' },
};

const sandbox = openServices();

beforeAll(() => {
  // In milliseconds. A second question fits in after 1000, before the wait gives up at 1500; the
  // test with the delayed first answer depends on that gap.
  EnvUtils.updateSettings({ orderStatus: { interval: '1000', timeout: '1500' } });
});
beforeEach(async () => {
  await signIn(sandbox);
  // Basket and restaurant store live outside the rendered hook, so what one test leaves there
  // would reach the next. Emptying comes first, or the lines would add up.
  resetBasketToDefault();
  const { item, config } = basketLine(1001, 4.49);
  addItemToBasket(item, config);
  useFindRestaurantStore.setState({
    deliveryQuote: quote,
    selectedCustomerAddress: { summaryline: '12 High Street', addressline1: '12 High Street' },
    userGeoLocation: { latitude: 51.62, longitude: -3.94 },
  });
});
afterEach(() => jest.restoreAllMocks());

/**
 * Gives the hook's value as it is after this render, not the live ref, so stores, spies and faults
 * that the render should meet have to be arranged before the call.
 */
const renderDelivery = (features = {}) =>
  renderHook(useVexaDeliveryOrder, { wrapper: deliveryServices(sandbox, features) }).result.current;

describe('the request', () => {
  test('names the address with its place on the map, and no more of its origin than allowed', async () => {
    const request = await renderDelivery().buildOrderRequestObject(checkoutData);
    // The phone number loses its spaces: '+44 7700 900123' becomes '+447700900123'. The location
    // is the one in the restaurant store, 51.62 and -3.94, under shorter names.
    expect(request).toMatchObject({
      customer: { phone: '+447700900123', externalUserId: 'M1001' },
      address: { line1: '12 High Street', location: { lat: 51.62, lon: -3.94 }, countryCode: 'GB' },
      driverInstructions: '',
      quoteId: 'Q1',
    });
    // `toEqual`, unlike the `toMatchObject` above, also fails on additional values: a device id or
    // location sent without the features being on would show here.
    expect(request.origin).toEqual({ name: 'App', version: expect.stringMatching(/^v/) });
  });

  const coords = { latitude: 51.6, longitude: -3.9, accuracy: 12 };
  test.each([
    ['where the phone is', async () => ({ coords }), { lat: 51.6, lon: -3.9, accuracy: 12 }],
    ['that the phone keeps its place to itself', () => Promise.reject(new Error('Denied')), null],
  ])('tells the fraud detection %s', async (_, getPosition, location) => {
    // In the second case the position is refused. That must not fail the request: it is still
    // built, with `location` null.
    jest.spyOn(deviceLocation, 'getPosition').mockImplementation(getPosition);
    const { buildOrderRequestObject } = renderDelivery({
      annotateOrderOrigin: 'true',
      enableFraudDetection: 'true',
    });
    const { origin } = await buildOrderRequestObject(checkoutData);
    expect(origin).toMatchObject({ deviceId: deviceInfo.uniqueId(), location, os: 'IOS' });
  });

  test.each([
    ['a basket', resetBasketToDefault, 'Invalid basket items'],
    [
      'the till id of its fee',
      () =>
        useFindRestaurantStore.setState({
          deliveryQuote: { ...quote, deliveryFee: { amount: 2.99, posItemId: '' } },
        }),
      'Invalid delivery fee',
    ],
    [
      'a quote',
      () => useFindRestaurantStore.setState({ deliveryQuote: null }),
      'Required data is missing during VEXA delivery order creation',
    ],
  ])('is not made without %s', async (_, takeAway, message) => {
    // Comes before the render, so the hook never sees the complete data.
    takeAway();
    await expect(renderDelivery().buildOrderRequestObject(checkoutData)).rejects.toThrow(message);
  });
});

// The last answer has an `id` but no `vexaDeliveryId`; `createOrder` needs both and takes half an
// answer as no order.
test.each<[string, Omit<Fault, 'path'>, string]>([
  ['is refused', {}, 'Error calling GraphQL endpoint: The quote is not known.'],
  ['is lost', { drop: 'answer' }, 'Error creating order: '],
  ['has no number', { answer: { body: { data: { createOrder: { id: 'W1' } } } } }, 'empty id'],
])('an order that %s has failed, and is not sent again', async (_, fault, message) => {
  const { buildOrderRequestObject, createOrder } = renderDelivery();
  const request: OrderInput = await buildOrderRequestObject(checkoutData);
  sandbox.control.addFault({ path: PATH, ...fault });
  await expect(createOrder(request)).rejects.toMatchObject({
    name: 'OrderError',
    message: expect.stringContaining(message),
  });
  // When only the answer is lost, the service may already have taken the order, and sending it
  // again could create a second one. Hence exactly one request, whatever the failure.
  expect(sandbox.control.requests(PATH)).toHaveLength(1);
});

describe('the wait for the restaurant', () => {
  const id = 'W100234';

  /** The wait for an order at this status, which the service moves on while the order is paid. */
  function wait(orderStatus: string | undefined, fault?: Omit<Fault, 'path'>) {
    const { deliveries } = sandbox.control.world();
    // Without a status the order is left out of the sandbox's world, which makes it one that the
    // service doesn't know.
    if (orderStatus) deliveries[id] = { id, vexaDeliveryId: 'V1', orderStatus };
    if (fault) sandbox.control.addFault({ path: PATH, ...fault });
    return renderDelivery().waitForSuccessfulOrderCreationStatus({ id });
  }

  test('ends with the order accepted, though an earlier question is never answered', async () => {
    // The delay of 2000 ms outlasts the timeout of 1500 ms, so only a later question can bring the
    // acceptance. A wait that held back its next question until the first was answered would time
    // out here.
    await expect(wait('Draft', { delay: 2000 })).resolves.toBeUndefined();
  });

  test('learns the services’ time', async () => {
    // An hour is 3,600,000 ms. Converting time 0 gives the learned offset itself, which is what
    // the check compares.
    sandbox.control.world().minutesAhead = 60;
    await wait('Accepted');
    // To ten seconds.
    expect(toServerTime(0)).toBeCloseTo(60 * 60_000, -4);
  });

  // A status that decides nothing, or an order that isn't found, keeps the wait going until its
  // time is up. It ends as unknown only if the last question itself failed; 99 dropped requests
  // are more than fit into 1500 ms.
  test.each<[string, string | undefined, Omit<Fault, 'path'> | undefined, string]>([
    ['the restaurant refuses it', 'Cancelled', undefined, 'OrderError'],
    ['nobody knows the order', undefined, undefined, 'OrderTimeout'],
    ['it is given back', 'Refunded', undefined, 'OrderError'],
    ['its status is a new one', 'Paused', undefined, 'OrderTimeout'],
    ['nobody can say', 'Accepted', { drop: 'request', times: 99 }, 'OrderUnknown'],
  ])('fails when %s', async (_, orderStatus, fault, name) => {
    await expect(wait(orderStatus, fault)).rejects.toMatchObject({ name });
  });
});
