import { act } from '@testing-library/react-native';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { basketSlice } from '#/basket/basketSlice';
import { store } from '#/core/globalStore/store';
import { getPersistentStorage } from '#/core/platform/storage/persistentStorage';
import { describeOrderToPay, isBasketOf } from '#/orders/inDoubt/orderToPay';
import { listPayments, usePaymentLedger } from '#/orders/inDoubt/paymentLedger';
import { payOrder } from '#/orders/inDoubt/payOrder';
import { orderSlice } from '#/orderState/oneMenu/orderSlice';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';
import type { GatewayWord } from '#/payments/PaymentError';

import { basketLine } from '../../../jest/basketLine';
import { openServices } from '../../../jest/openServices';
import { signIn } from '../../../jest/signIn';

const BAG = 9001;
const DONATION = 9002;

const sandbox = openServices();

beforeEach(async () => {
  usePaymentLedger.setState({ entries: [] });
  await signIn(sandbox);
  resetBasketToDefault();
  const { config } = store.getState().Basket;
  const charges = { bagTaxPosItemIds: [BAG], foundationPosItemId: DONATION };
  store.dispatch(basketSlice.setBasketConfig({ ...config, ...charges }));
  addBurger();
});

function add(posItemId: number) {
  const { item, config } = basketLine(posItemId, 4.49);
  addItemToBasket(item, config);
}
const addBurger = () => add(1001);

/** Pays for the basket; `gateway` is what the gateway says of a payment without success. */
async function pay(gateway?: GatewayWord) {
  const order = describeOrderToPay({
    ...{ webOrderNumber: 'W1', serviceType: 'TakeAway', modeType: 'ClickAndCollect' },
    paymentMethod: { type: 'Card' },
    request: { items: [], payment: { total: '4.49', method: 'Card' } },
  });
  await payOrder(order, async () => {
    if (gateway) throw new PaymentError(PaymentErrorCode.TransactionError, null, gateway);
  });
  return order;
}

test.each<[string, boolean, () => void]>([
  ['the same food', true, () => {}],
  ['a bag and a donation on top', true, () => [BAG, DONATION].forEach(add)],
  ['more food', false, addBurger],
  [
    'the same food, ordered anew',
    false,
    () => [resetBasketToDefault, addBurger].forEach((change) => change()),
  ],
  ['food for a delivery', false, () => void store.dispatch(orderSlice.setModeType('Delivery'))],
])('%s is the basket of that order: %s', async (_, isTheSame, change) => {
  await pay();
  act(change);
  expect(isBasketOf(listPayments()[0])).toBe(isTheSame);
  act(() => void store.dispatch(orderSlice.setModeType('ClickAndCollect')));
});

test('only a payment whose money may move is kept, for its own member', async () => {
  await pay('no');
  expect(listPayments()).toEqual([]);
  await pay('error');
  expect(listPayments()).toMatchObject([{ webordernumber: 'W1', gateway: 'error' }]);
  await signIn(sandbox, 1);
  expect(listPayments()).toEqual([]);
});

const STORE = 'orders-in-doubt';

/** Starts the app with what an earlier version has stored. */
async function restartWith(state: object) {
  usePaymentLedger.setState({ entries: [] });
  getPersistentStorage(STORE).setItem(STORE, JSON.stringify({ state, version: 0 }));
  await usePaymentLedger.persist.rehydrate();
}

test('the phone keeps nothing of person or card, and takes over what earlier versions kept', async () => {
  const order = await pay();
  const kept = getPersistentStorage(STORE).getItem(STORE) ?? '';
  expect(kept).toContain('W1');
  expect(kept).not.toMatch(/@|firstName|token/);
  await restartWith(JSON.parse(kept).state);
  expect(listPayments()).toMatchObject([{ webordernumber: 'W1', gateway: 'yes' }]);

  const since = Date.now();
  await restartWith({
    orders: [
      { ...order, reservation: 'possible', since },
      { ...order, webordernumber: 'W2', reservation: 'unlikely', since },
    ],
  });
  expect(listPayments()).toMatchObject([
    { webordernumber: 'W1', gateway: 'at work', meal: '' },
    { webordernumber: 'W2', gateway: 'error', told: 'unpaid', meal: '' },
  ]);
  const { memberId, ...record } = order;
  await restartWith({ orders: { [memberId]: { ...record, reservation: 'made', since } } });
  expect(listPayments()).toMatchObject([{ webordernumber: 'W1', gateway: 'yes', meal: '' }]);
});
