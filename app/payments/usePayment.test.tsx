import { act, renderHook } from '@testing-library/react-native';
import Constants from 'expo-constants';
import type { PropsWithChildren } from 'react';

import { createEventTracking } from '#/core/analytics/createEventTracking';
import { EventTrackingContext } from '#/core/analytics/EventTrackingProvider';
import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { setActiveRestaurant } from '#/orderState/oneMenu/activeRestaurant';
import { PaymentError } from '#/payments/PaymentError';
import type { PaymentMethod } from '#/payments/paymentTypes';
import { usePayment } from '#/payments/usePayment';

import { openServices } from '../../jest/openServices';
import { paymentServices } from '../../jest/paymentServices';
import { signIn } from '../../jest/signIn';
import type { Fault } from '../../sandbox/control';
import { UNPAID } from '../../sandbox/orderPayment';

const SERVICE = '/dev/graphql/payments';
const GATEWAY = '/dev/gateway/pay';
const ORDER = 'W1';

const sandbox = openServices();
let events: unknown[];

beforeAll(async () => {
  const settings = Object(Constants.expoConfig?.extra);
  settings.PAYMENT_GATEWAY_URL = `${sandbox.origin}/dev/gateway`;
});
beforeEach(async () => {
  sdkCalls.length = 0;
  events = [];
  const { orders, restaurants } = sandbox.control.world();
  const payment = { total: '12.30', discountedPrice: '0.00', method: 'Card' };
  orders.push({ ...orders[0], webordernumber: ORDER, customerStatus: UNPAID, payment });
  await signIn(sandbox);
  act(() => void setActiveRestaurant(restaurants[0], true));
});

const card = { id: 'C1', scheme: 'Visa', token: 'card-token-1' } as const;

/** Pays for the order and gives the failure. */
async function pay(paymentMethod: PaymentMethod, hasSavedCards = true) {
  const tracking = createEventTracking([
    {
      name: 'test',
      trackEvent: async (name, params) =>
        void events.push(name === 'payment_status' ? params?.payment_successful : name),
      trackScreenView: async (name) => void events.push(name),
    },
  ]);
  const Services = paymentServices(sandbox, hasSavedCards);
  const wrapper = ({ children }: PropsWithChildren) => (
    <EventTrackingContext value={tracking}>
      <Services>{children}</Services>
    </EventTrackingContext>
  );
  const { result } = renderHook(usePayment, { wrapper });
  const request = { paymentMethod, amount: '12.30', webOrderId: ORDER };
  return result.current.makePayment(request).then(
    () => undefined,
    (error: unknown) => error,
  );
}

const sessionInput = () => {
  const [{ body }] = sandbox.control.requests(SERVICE);
  return Object(body).variables.input;
};
const gatewayCall = () => sdkCalls.find(({ sdk }) => sdk === 'cardGateway');

test.each<[string, PaymentMethod, string, object]>([
  [
    'a new card',
    { type: 'Card' },
    'invokeTransaction',
    { paymentMethods: 1, challengeRequestIndicator: 'challengeAsMandate' },
  ],
  [
    'a saved card, as the service advises for small amounts',
    { type: 'SavedCard', card },
    'performTokenTransaction',
    { paymentMethods: 1, challengeRequestIndicator: 'noChallenge', scaExemption: 'lowValue' },
  ],
  [
    'Apple Pay',
    { type: 'ApplePay' },
    'invokeApplePay',
    {
      paymentMethods: 2,
      applePayConfiguration: { paymentSummaryItems: [{ label: 'VEXA Order', amount: '12.30' }] },
    },
  ],
  [
    'Google Pay',
    { type: 'GooglePay' },
    'invokeGooglePay',
    { paymentMethods: 4, googlePayConfiguration: { environment: 'TEST' } },
  ],
])('pays by %s', async (_, method, operation, configuration) => {
  expect(await pay(method)).toBeUndefined();
  const { payments, orders } = sandbox.control.world();
  const reservation = { webOrderNumber: ORDER, judoId: '100000101', amount: '12.30' };
  expect(payments).toMatchObject([{ ...reservation, currency: 'GBP', method: method.type }]);
  expect(orders.at(-1)?.customerStatus).toBe('Pending');
  expect(gatewayCall()).toMatchObject({
    operation,
    details: [{ isSandboxed: true, ...configuration }],
  });
  expect(events).toEqual(['add_payment_info', true]);
});

test('a new card is linked to the device only where it can be saved', async () => {
  await pay({ type: 'Card' }, false);
  expect(sessionInput()).not.toHaveProperty('deviceId');
  expect(sandbox.control.world().cards.M1001).toHaveLength(2);
  sandbox.control.reset();
  await pay({ type: 'Card' });
  expect(sessionInput()).toHaveProperty('deviceId');
});

test('Irish orders are paid in euros', async () => {
  const { updatePartialAppConfig } = useAppConfigurationStore.getState();
  updatePartialAppConfig({ countryCode: 'IE' });
  const { orders, payments } = sandbox.control.world();
  orders[orders.length - 1].countryCode = 'IE';
  expect(await pay({ type: 'ApplePay' })).toBeUndefined();
  expect(payments).toMatchObject([{ currency: 'EUR' }]);
  updatePartialAppConfig({ countryCode: 'GB' });
});

const gatewayAnswer = (result: string, message: string): Fault => ({
  path: GATEWAY,
  answer: { body: { result, message } },
});
const sessionAnswer = (error: object, data: object | null = null): Fault => ({
  path: SERVICE,
  answer: { body: { data, errors: [{ message: 'No.', ...error }] } },
});
const errorInfo = { errorCode: 402 };
const session = { createPaymentSession: { paymentSessionReference: 'S1' } };

test.each<[string, Fault, string, string, unknown[]]>([
  [
    'a refusal is no cancel, whatever its text',
    gatewayAnswer('Declined', 'Card 4000 0000 0000 0010 cancelled by issuer'),
    '2003: Card … cancelled by issuer',
    'no',
    ['add_payment_info', false, 'payment_failed'],
  ],
  [
    "the gateway's error",
    gatewayAnswer('Error', 'Oops'),
    '2004: Oops',
    'error',
    ['add_payment_info', false, 'payment_failed'],
  ],
  [
    'a gateway that does not know',
    gatewayAnswer('Unknown', 'Ask later'),
    '2004: Ask later',
    'at work',
    ['add_payment_info'],
  ],
  [
    'a closed sheet',
    { path: GATEWAY, answer: { body: { failure: 'The payment was cancelled' } } },
    '2002: The payment was cancelled',
    'no',
    [],
  ],
  [
    'a gateway that answers of a cancel, but does not know',
    gatewayAnswer('Unknown', 'The payment was cancelled'),
    '2002: The payment was cancelled',
    'at work',
    ['add_payment_info'],
  ],
  ['a lost answer', { path: GATEWAY, drop: 'answer' }, '2005: fetch failed', 'at work', []],
  [
    'a payment that the service prevents',
    sessionAnswer({ errorType: 'PaymentPrevented', errorInfo }),
    '2007: Error creating payment session',
    'no',
    [false, 'payment_failed'],
  ],
  [
    'the same code from something else than the service',
    sessionAnswer({ errorInfo }),
    '2006: Error creating payment session',
    'no',
    [false, 'payment_failed'],
  ],
  [
    'a session with an error beside it',
    sessionAnswer({ errorType: 'Warning' }, session),
    '2006: Error creating payment session',
    'no',
    [false, 'payment_failed'],
  ],
])('%s', async (_, fault, message, gateway, expectedEvents) => {
  sandbox.control.addFault(fault);
  const error = await pay({ type: 'Card' });
  expect(error).toBeInstanceOf(PaymentError);
  expect(error).toMatchObject({ message, gateway });
  expect(events).toEqual(expectedEvents);
  expect(sandbox.control.requests(SERVICE)).toHaveLength(1);
});
