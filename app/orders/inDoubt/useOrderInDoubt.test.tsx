import { act, renderHook } from '@testing-library/react-native';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { basketSlice } from '#/basket/basketSlice';
import { EnvUtils } from '#/core/config/EnvUtils';
import { store } from '#/core/globalStore/store';
import { getPersistentStorage } from '#/core/platform/storage/persistentStorage';
import { restGet } from '#/core/rest/restRequest';
import {
  beginDoubt,
  describeOrderToPay,
  useOrdersInDoubtStore,
} from '#/orders/inDoubt/orderInDoubt';
import type { OrderInDoubt } from '#/orders/inDoubt/orderInDoubt';
import { useOrderInDoubt } from '#/orders/inDoubt/useOrderInDoubt';
import { orderSlice } from '#/orderState/oneMenu/orderSlice';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';
import type { Reservation } from '#/payments/PaymentError';

import { basketLine } from '../../../jest/basketLine';
import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';
import { signIn } from '../../../jest/signIn';

const number = 'W100234';
const BANK_TIME = 400;
const BAG = 9001;
const DONATION = 9002;

const sandbox = openServices();

beforeAll(async () => {
  EnvUtils.updateSettings({
    orderStatus: { interval: '50', timeout: String(BANK_TIME) },
  });
  await restGet('/ping');
});
beforeEach(async () => {
  useOrdersInDoubtStore.setState({ orders: [] });
  await signIn(sandbox);
  resetBasketToDefault();
  const { config } = store.getState().Basket;
  const charges = { bagTaxPosItemIds: [BAG], foundationPosItemId: DONATION };
  store.dispatch(basketSlice.setBasketConfig({ ...config, ...charges }));
  addBurger();
});
afterEach(() => jest.restoreAllMocks());

function add(posItemId: number) {
  const { item, config } = basketLine(posItemId, 4.49);
  addItemToBasket(item, config);
}
const addBurger = () => add(1001);

const placed: Omit<Parameters<typeof describeOrderToPay>[0], 'modeType'> = {
  webOrderNumber: number,
  serviceType: 'TakeAway',
  paymentMethod: { type: 'Card' },
  request: { items: [], payment: { total: '4.49', method: 'Card' } },
};

/** Gives the order this status at both services. */
function reach(status: string) {
  const { orders, deliveries } = sandbox.control.world();
  orders[0].customerStatus = status;
  deliveries[number] = { id: number, vexaDeliveryId: 'V1', orderStatus: status };
}

const reserve = async () => {};
const failWith = (code: PaymentErrorCode, reservation?: Reservation) => async () => {
  throw new PaymentError(code, null, reservation);
};
const closeSheet = failWith(PaymentErrorCode.UserCancelled, 'unlikely');
const breakOff = failWith(PaymentErrorCode.UnknownError, 'possible');
const giveUp = failWith(PaymentErrorCode.TransactionError, 'unlikely');
const refuse = failWith(PaymentErrorCode.Declined);

type Mode = 'ClickAndCollect' | 'Delivery';

/** Pays for the basket; `check` then asks about that order. */
async function payFor(modeType: Mode, payment: () => Promise<void>) {
  act(() => void store.dispatch(orderSlice.setModeType(modeType)));
  const { result } = renderHook(useOrderInDoubt, { wrapper: deliveryServices(sandbox) });
  const order = describeOrderToPay({ ...placed, modeType });
  const outcome = await result.current.payOrder(order, payment).catch(() => 'failed');
  return { outcome, check: () => act(() => result.current.checkLastOrder()) };
}

const asked = () =>
  sandbox.control.requests().filter(({ path }) => /status$|graphql.delivery$/.test(path)).length;

test.each<[string, () => Promise<void>, Mode, string, string]>([
  ['paid', reserve, 'ClickAndCollect', 'Injected', 'accepted'],
  ['paid', reserve, 'ClickAndCollect', 'Pending', 'undecided'],
  ['paid, which the service has not heard of,', reserve, 'ClickAndCollect', 'Draft', 'undecided'],
  // The service has it "Injected" by the time that it is asked.
  ['paid', reserve, 'Delivery', 'Draft', 'undecided'],
  ['paid', reserve, 'Delivery', 'Accepted', 'accepted'],
  ['paid', reserve, 'ClickAndCollect', 'Cancelled', 'settled'],
  ['paid', reserve, 'Delivery', 'Refunded', 'settled'],
  ['checked in', reserve, 'ClickAndCollect', 'Recalled', 'settled'],
  ['eaten', reserve, 'Delivery', 'Delivered', 'settled'],
  ['perhaps paid', breakOff, 'ClickAndCollect', 'Pending', 'undecided'],
  ['perhaps paid', breakOff, 'Delivery', 'Accepted', 'accepted'],
  ['cancelled too late', closeSheet, 'ClickAndCollect', 'Pending', 'undecided'],
  ['cancelled', closeSheet, 'ClickAndCollect', 'Draft', 'settled'],
])('an order that was %s (%p, %s, %s) is %s', async (_, pay, mode, status, state) => {
  const { check } = await payFor(mode, pay);
  reach(status);
  expect(await check()).toMatchObject({ state });
  // Whatever it was, nothing holds the customer up once that order has failed.
  reach('Failed');
  expect(await check()).toMatchObject({ state: 'settled' });
});

test.each([
  ['without a reservation', 'Draft', 'failed'],
  ['though the bank has paid', 'Pending', false],
])('when the gateway gives up %s, the status of the order decides', async (_, status, expected) => {
  reach(status);
  expect((await payFor('ClickAndCollect', giveUp)).outcome).toBe(expected);
});

test('an order that the bank may still pay is asked for each time', async () => {
  const { check } = await payFor('ClickAndCollect', breakOff);
  reach('Draft');
  expect(await check()).toMatchObject({ state: 'perhaps paid', order: { webordernumber: number } });
  reach('Injected');
  expect(await check()).toMatchObject({ state: 'accepted' });
});

test('of two orders in doubt, the one that is paid decides', async () => {
  const { check } = await payFor('ClickAndCollect', breakOff);
  const next = { ...placed, webOrderNumber: 'W100235', modeType: 'ClickAndCollect' } as const;
  beginDoubt(describeOrderToPay(next));
  const [order] = sandbox.control.world().orders;
  const second = { ...order, webordernumber: 'W100235', customerStatus: 'Draft' };
  sandbox.control.world().orders.push(second);
  reach('Draft');
  expect(await check()).toMatchObject({
    state: 'perhaps paid',
    order: { webordernumber: 'W100235' },
  });
  reach('Pending');
  expect(await check()).toEqual({ state: 'undecided' });
});

test.each(['ClickAndCollect', 'Delivery'] as const)(
  'without an answer no other %s order follows',
  async (mode) => {
    const { check } = await payFor(mode, reserve);
    reach('Injected');
    sandbox.control.addFault({ path: '/dev', drop: 'request', times: 99 });
    expect(await check()).toEqual({ state: 'unknown' });
  },
);

test.each<[string, boolean, () => void]>([
  ['the same food', true, () => {}],
  ['a bag and a donation on top', true, () => [BAG, DONATION].forEach(add)],
  ['more food', false, addBurger],
  [
    'the same food, ordered anew',
    false,
    () => [resetBasketToDefault, addBurger].forEach((f) => f()),
  ],
  ['food for a delivery', false, () => void store.dispatch(orderSlice.setModeType('Delivery'))],
])('%s is the basket of that order: %s', async (_, isBasketUnchanged, change) => {
  const { check } = await payFor('ClickAndCollect', reserve);
  act(change);
  reach('Injected');
  expect(await check()).toMatchObject({ state: 'accepted', isBasketUnchanged });
});

test.each<[string, () => Promise<void>, () => unknown, number]>([
  ['refused by the bank', refuse, () => {}, 0],
  ["somebody else's", reserve, () => signIn(sandbox, 1), 0],
  [
    'undecided for too long',
    reserve,
    () => jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 15 * 60_000 + 1),
    1,
  ],
])('an order that is %s lets the next one pass', async (_, pay, change, questions) => {
  const { check } = await payFor('ClickAndCollect', pay);
  reach('Pending');
  await change();
  expect(await check()).toMatchObject({ state: 'settled' });
  expect(asked()).toBe(questions);
});

test('an order that the bank pays while another tab begins the next is the one in doubt', async () => {
  const { check } = await payFor('ClickAndCollect', async () => {
    const next = { ...placed, webOrderNumber: 'W100235', modeType: 'ClickAndCollect' } as const;
    beginDoubt(describeOrderToPay(next));
  });
  reach('Injected');
  expect(await check()).toMatchObject({ state: 'accepted', order: { webordernumber: number } });
});

test.each<[string, (orders: OrderInDoubt[]) => unknown]>([
  ['as it is', (orders) => orders],
  [
    'as earlier versions did',
    ([{ memberId, ...order }]: OrderInDoubt[]) => ({ [memberId]: order }),
  ],
])('the phone keeps the order in doubt %s, nothing of person or card', async (_, store) => {
  const { check } = await payFor('ClickAndCollect', breakOff);
  const storage = getPersistentStorage('orders-in-doubt');
  const kept = storage.getItem('orders-in-doubt') ?? '';
  expect(kept).toContain(number);
  expect(kept).not.toMatch(/@|firstName|token/);

  // Another run of the app begins with what the phone has kept.
  useOrdersInDoubtStore.setState({ orders: [] });
  const { state, version } = JSON.parse(kept);
  const record = { state: { orders: store(state.orders) }, version };
  storage.setItem('orders-in-doubt', JSON.stringify(record));
  await useOrdersInDoubtStore.persist.rehydrate();
  reach('Injected');
  expect(await check()).toMatchObject({ state: 'accepted' });
});
