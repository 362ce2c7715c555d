import { act, renderHook } from '@testing-library/react-native';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import type { CollectBasketInput } from '#/basket/CollectBasketInput';
import { EnvUtils } from '#/core/config/EnvUtils';
import { httpInstance } from '#/core/rest/RestClient';
import { restGet } from '#/core/rest/restRequest';
import type { OrderInput } from '#/orders/deliveryOrderDocuments';
import { payOrder } from '#/orders/orderInDoubt';
import type { OrderInDoubt } from '#/orders/orderInDoubt';
import { useOrderInDoubt } from '#/orders/useOrderInDoubt';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';

import { basketLine } from '../../jest/basketLine';
import { deliveryServices } from '../../jest/deliveryServices';
import { signIn } from '../../jest/signIn';
import type { Sandbox } from '../../sandbox/sandbox';
import { startSandbox } from '../../sandbox/testServer';

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox();
  EnvUtils.updateSettings({ baseAPIUrlv3: `${sandbox.origin}/dev/api/v3` });
  httpInstance.defaults.baseURL = `${sandbox.origin}/dev/api/v1`;
  await restGet('/ping');
});
beforeEach(async () => {
  sandbox.control.reset();
  await signIn(sandbox);
  resetBasketToDefault();
  addBurger();
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => sandbox.close());

function addBurger() {
  const { item, config } = basketLine(1001, 4.49);
  addItemToBasket(item, config);
}

const number = 'W100234';
const common = {
  webOrderNumber: number,
  paymentMethod: { type: 'Card' },
  serviceType: 'TakeAway',
} as const;
const orders: Record<string, OrderInDoubt> = {
  collect: { ...common, modeType: 'ClickAndCollect', orderRequest: {} as CollectBasketInput },
  delivery: {
    ...common,
    modeType: 'Delivery',
    orderRequest: {} as OrderInput,
    vexaDeliveryId: 'V1',
  },
};

/** Leaves the order at this status, at either service. */
function reach(status: string) {
  const { orders: known, deliveries } = sandbox.control.world();
  known[0].customerStatus = status;
  deliveries[number] = { id: number, vexaDeliveryId: 'V1', orderStatus: status };
}

const reserve = async () => {};
const closeSheet = async () => {
  throw new PaymentError(PaymentErrorCode.UserCancelled, null, 'unlikely');
};
const breakOff = async () => {
  throw new PaymentError(PaymentErrorCode.UnknownError, null, 'possible');
};
const refuse = async () => {
  throw new PaymentError(PaymentErrorCode.Declined);
};

async function check() {
  const { result } = renderHook(useOrderInDoubt, { wrapper: deliveryServices(sandbox) });
  return act(() => result.current.checkLastOrder());
}

const asked = () =>
  sandbox.control.requests().filter(({ path }) => /status$|graphql.delivery$/.test(path)).length;

test.each([
  ['collect', 'Injected'],
  ['collect', 'Recalling'],
  ['delivery', 'Accepted'],
])('a %s order that was %s after all is not sold again', async (road, status) => {
  const order = orders[road];
  await expect(payOrder(order, closeSheet)).rejects.toThrow();
  reach(status);
  expect(await check()).toEqual({ state: 'accepted', order, isBasketUnchanged: true });
  // The customer knows by now.
  expect(await check()).toEqual({ state: 'settled' });
  expect(asked()).toBe(1);
});

test.each(['collect', 'delivery'])('without an answer no %s order follows', async (road) => {
  await payOrder(orders[road], reserve);
  reach('Injected');
  sandbox.control.addFault({ path: '/dev', drop: 'request', times: 99 });
  expect(await check()).toEqual({ state: 'unknown' });
});

test('a payment that broke off leaves it to the order to say whether it is paid', async () => {
  expect(await payOrder(orders.collect, reserve)).toBe(true);
  expect(await payOrder(orders.collect, breakOff)).toBe(false);
  reach('Injected');
  expect(await check()).toMatchObject({ state: 'accepted' });
});

test('another basket is told apart', async () => {
  await payOrder(orders.collect, reserve);
  addBurger();
  expect(await check()).toMatchObject({ state: 'accepted', isBasketUnchanged: false });
});

test.each([
  ['paid', reserve, 'collect', 'Pending', 'undecided'],
  ['paid, which the service has not heard of,', reserve, 'collect', 'Draft', 'undecided'],
  // The service has it "Injected" by the time that it is asked.
  ['paid', reserve, 'delivery', 'Draft', 'undecided'],
  ['paid', reserve, 'collect', 'Cancelled', 'settled'],
  ['paid', reserve, 'delivery', 'Refunded', 'settled'],
  ['perhaps paid', breakOff, 'collect', 'Pending', 'undecided'],
  ['perhaps paid', breakOff, 'collect', 'Draft', 'settled'],
  ['cancelled too late', closeSheet, 'collect', 'Pending', 'undecided'],
  ['cancelled', closeSheet, 'collect', 'Draft', 'settled'],
])('an order that was %s (%p, %s, %s) is %s', async (_, pay, road, status, state) => {
  await payOrder(orders[road], pay).catch(() => {});
  reach(status);
  expect(await check()).toEqual({ state });
  // Whatever it was, nothing holds the customer up once that order has failed.
  reach('Failed');
  expect(await check()).toEqual({ state: 'settled' });
});

test.each<[string, () => Promise<unknown>]>([
  ['refused by the bank', () => payOrder(orders.collect, refuse).catch(() => {})],
  [
    "somebody else's",
    async () => {
      await payOrder(orders.collect, reserve);
      await signIn(sandbox, 1);
    },
  ],
  [
    'long forgotten',
    async () => {
      await payOrder(orders.collect, reserve);
      const later = Date.now() + 15 * 60_000 + 1;
      jest.spyOn(Date, 'now').mockReturnValue(later);
    },
  ],
])('an order that is %s lets the next one pass unasked', async (_, begin) => {
  await begin();
  expect(await check()).toEqual({ state: 'settled' });
  expect(asked()).toBe(0);
});
