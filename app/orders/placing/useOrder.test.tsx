import { resetBasketToDefault, setActivePromotion } from '#/basket/basketOperations';
import { basketSlice } from '#/basket/basketSlice';
import { OrderErrorCode } from '#/basket/service/OrderError';
import { EnvUtils } from '#/core/config/EnvUtils';
import { store } from '#/core/globalStore/store';
import { RavelinModule } from '#/core/platform/sdks/fraudDetection';
import { restGet } from '#/core/rest/restRequest';
import { useOrder } from '#/orders/placing/useOrder';
import { setActiveRestaurant } from '#/orderState/oneMenu/activeRestaurant';
import { setOrderType } from '#/orderState/oneMenu/orderType';

import { addProduct, sell } from '../../../jest/addProduct';
import { openServices } from '../../../jest/openServices';
import { renderWithBasket } from '../../../jest/renderWithBasket';
import { signIn } from '../../../jest/signIn';
import type { Fault } from '../../../sandbox/control';
import { buildMenu } from '../../../sandbox/data/menu/buildMenu';
import type { SampleMember } from '../../../sandbox/data/members';
import { markPaid } from '../../../sandbox/orderPayment';

const BURGER = 1001;
const BASKETS = '/dev/api/v3/baskets';

const card = { type: 'Card' } as const;

const sandbox = openServices();

beforeAll(async () => {
  await restGet('/ping');
  sell(buildMenu('ClickAndCollect').items);
});

beforeEach(async () => {
  configure();
  resetBasketToDefault();
  setActivePromotion(undefined);
  setActiveRestaurant(sandbox.control.world().restaurants[0], true);
  setOrderType('ClickAndCollect', 'DineIn');
  addProduct(BURGER, 2);
});

/** Sets these settings, and a short wait for the restaurant. */
const configure = (settings = {}) =>
  EnvUtils.updateSettings({
    orderStatus: { interval: '100', timeout: '300' },
    ...settings,
  });

async function renderOrder(member: Partial<SampleMember['user']> = {}, features = {}) {
  await signIn(sandbox, 0, member);
  return renderWithBasket(useOrder, { features }).result.current;
}

describe('the request', () => {
  test('tells the till of customer, discount and device', async () => {
    const rule = { name: 'Staff', value: 25, posItemId: '8801', productId: '8901' };
    store.dispatch(
      basketSlice.addDiscountToBasket({
        discountType: 'STAFF',
        discountId: 'ST1',
        discountDetails: rule,
      }),
    );
    jest.spyOn(RavelinModule, 'getDeviceId').mockResolvedValueOnce('device-1');
    const features = { enableFraudDetection: 'true' };
    const { buildOrderRequestObject } = await renderOrder({ phone: null }, features);

    const { items, ...request } = await buildOrderRequestObject({ type: 'GooglePay' });
    expect(request).toMatchObject({
      refid: 'R101',
      customer: { externalUserId: 'M1001', phone: '07000000000', notes: '' },
      payment: { method: 'GooglePay' },
      serviceType: 'DineIn',
      originDeviceId: 'device-1',
      discounts: [{ id: 'STAFF', discountId: 'ST1' }],
    });
    expect(items).toMatchObject([
      { posItemId: BURGER, quantity: 2 },
      // The till expects these two ids swapped.
      { posItemId: '8901', productId: '8801', price: 0, quantity: 1 },
    ]);
  });

  test('says takeaway where the restaurants know nothing else', async () => {
    configure({ ordering: { skipServiceTypeInjection: 'true' } });
    const { buildOrderRequestObject } = await renderOrder();
    expect(await buildOrderRequestObject(card)).toMatchObject({ serviceType: 'TakeAway' });
  });

  test.each([
    ['an item', {}, OrderErrorCode.OrderCreationFailed],
    ['a first name', { firstName: '', lastName: '' }, OrderErrorCode.UserFirstNameMissing],
    ['an e-mail address', { email: '' }, OrderErrorCode.UserEmailMissing],
  ])('is not made without %s', async (missing, member, code) => {
    if (missing === 'an item') resetBasketToDefault();
    const { buildOrderRequestObject } = await renderOrder(member);
    await expect(buildOrderRequestObject(card)).rejects.toMatchObject({ name: 'OrderError', code });
  });
});

describe('the order', () => {
  test.each([
    ['as it is', undefined, 'refid'],
    ['as it is, when a text says so', 'false', 'refid'],
    ['enciphered', 'true', 'data'],
  ])('is sent %s, once', async (_, encryptPayload, field) => {
    configure({ baskets: { encryptPayload } });
    const { buildOrderRequestObject, createOrder } = await renderOrder();
    const request = await buildOrderRequestObject(card);
    expect(await createOrder(request)).toEqual({
      webOrderNumber: 'W100235',
      amount: request.payment.total,
    });
    expect(sandbox.control.requests(BASKETS)).toMatchObject([
      { body: { [field]: expect.anything() } },
    ]);
  });

  test.each<[string, Omit<Fault, 'path'>, string]>([
    ['refused', { answer: { status: 400 } }, 'failed to create the order'],
    ['lost', { drop: 'answer' }, 'failed to create the order'],
    ['without a number', { answer: { body: {} } }, 'WEB_ORDER_NUMBER_MISSING'],
  ])('%s has failed, and is not sent again', async (_, fault, message) => {
    const { buildOrderRequestObject, createOrder } = await renderOrder();
    const request = await buildOrderRequestObject(card);
    sandbox.control.addFault({ path: BASKETS, ...fault });
    await expect(createOrder(request)).rejects.toMatchObject({
      code: OrderErrorCode.OrderCreationFailed,
      message,
    });
    expect(sandbox.control.requests(BASKETS)).toHaveLength(1);
  });
});

describe('the wait for the restaurant', () => {
  /** Places the order of this number and waits for it; `fault` meets its status calls. */
  async function placeAndWait(number: number, isPaid: boolean, fault?: Omit<Fault, 'path'>) {
    sandbox.control.world().nextOrderNumber = number;
    const { buildOrderRequestObject, createOrder, pollOrderStatus } = await renderOrder();
    const { webOrderNumber } = await createOrder(await buildOrderRequestObject(card));
    if (isPaid) markPaid(sandbox.control.world().orders[0]);
    if (fault) sandbox.control.addFault({ path: `${BASKETS}/${webOrderNumber}`, ...fault });
    return pollOrderStatus(webOrderNumber);
  }

  test('ends with the order in the kitchen', async () => {
    expect(await placeAndWait(100235, true)).toMatchObject({ customerStatus: 'Injected' });
  });

  const { OrderInjectionFailure, OrderStatusTimeout } = OrderErrorCode;
  test.each<[string, number, boolean, Omit<Fault, 'path'> | undefined, OrderErrorCode]>([
    ['the till refuses it', 100239, true, undefined, OrderInjectionFailure],
    ['it stays where it is', 100235, false, undefined, OrderStatusTimeout],
    ['nobody can say', 100235, true, { drop: 'request', times: 99 }, OrderStatusTimeout],
    ['nothing tells', 100235, true, { answer: { body: {} }, times: 99 }, OrderStatusTimeout],
  ])('fails when %s', async (_, number, isPaid, fault, code) => {
    await expect(placeAndWait(number, isPaid, fault)).rejects.toMatchObject({
      name: 'OrderError',
      code,
    });
  });
});
