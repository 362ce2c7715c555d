import { act, renderHook, waitFor } from '@testing-library/react-native';
import { useContext } from 'react';
import type { PropsWithChildren } from 'react';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { convertBasketToOrder } from '#/basket/lines/orderLines';
import { BasketContext, BasketProvider } from '#/basket/service/BasketProvider';
import { getDiscountReferences } from '#/basket/service/CollectBasketInput';
import type { CollectBasketInput } from '#/basket/service/CollectBasketInput';
import { BasketValidationError, OrderError } from '#/basket/service/OrderError';
import { useDrs } from '#/basket/totals/useDrs';
import { useConfig } from '#/core/config/ConfigProvider';
import { monitoring } from '#/core/platform/sdks/monitoring';
import type { DiscountInstance } from '#/discounts/discountTypes';
import { useMenuStore } from '#/orderState/bothMenus/menuStore';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';

import { addProduct } from '../../../jest/addProduct';
import { MemberApp } from '../../../jest/MemberApp';
import { openServices } from '../../../jest/openServices';
import { signIn } from '../../../jest/signIn';
import { buildMenu } from '../../../sandbox/data/menu/buildMenu';

const PATH = '/dev/graphql/basket';
const BLUE_LIGHT: DiscountInstance = { discountType: 'BLUELIGHT', discountId: 'BL12345' };
const USED_CARD: DiscountInstance = { discountType: 'STAFF', discountId: 'USED0001' };

const sandbox = openServices();

beforeAll(() => signIn(sandbox));
beforeEach(() => jest.restoreAllMocks());

function Providers({ children }: PropsWithChildren) {
  return (
    <MemberApp>
      <VexaDeliveryDefaultGraphQLProvider>
        <BasketProvider>{children}</BasketProvider>
      </VexaDeliveryDefaultGraphQLProvider>
    </MemberApp>
  );
}

async function renderService() {
  const { result } = renderHook(
    () => ({ service: useContext(BasketContext).basketService, drs: useDrs(), ...useConfig() }),
    { wrapper: Providers },
  );
  await waitFor(() => expect(result.current.hasSyncedOnce).toBe(true));
  return result;
}

function request(discounts: DiscountInstance[] = [], items: CollectBasketInput['items'] = []) {
  const { user } = sandbox.control.world().members[0];
  const input: CollectBasketInput = {
    refid: 'R101',
    customer: {
      firstName: user.firstName,
      lastName: user.lastName,
      phone: '07000000000',
      email: user.email,
      externalUserId: user.externaluserid,
      notes: '',
    },
    payment: { subTotal: '9.77', total: '9.87', method: 'Card', discountedPrice: '0.00' },
    modeType: 'ClickAndCollect',
    serviceType: 'TakeAway',
    items,
    origin: 'App',
    originVersion: 'v1.0',
    originOS: 'ios',
    discounts: getDiscountReferences(discounts, []),
  };
  return input;
}

/** Runs a call and gives back why it failed. */
async function failureOf(call: () => Promise<unknown>): Promise<unknown> {
  return act(() =>
    call().then(
      () => undefined,
      (error: unknown) => error,
    ),
  );
}

test('places an order with its deposits, as the member and for their country', async () => {
  const result = await renderService();
  const menu = { channel: '', lastModifiedDate: '', menuUrl: '' };
  const file = { ...buildMenu('ClickAndCollect'), menu };
  act(() => useMenuStore.getState().setCollectRestaurantMenu(file));
  resetBasketToDefault();
  addProduct(1501, 1);
  addProduct(1201, 2);

  const items = result.current.drs.processOrderPayloadForDrs(convertBasketToOrder());
  const placed = await act(() =>
    result.current.service.checkoutCollectBasket(request([BLUE_LIGHT], items)),
  );
  expect(placed).toEqual({ webOrderNumber: 'W100235', amount: '9.87' });
  expect(sandbox.control.world().orders[0].items).toMatchObject([
    { posItemId: '1501', components: [{ name: 'House Burger' }, {}, {}] },
    { posItemId: '1201', quantity: '2' },
    { posItemId: '8001', quantity: '3' },
  ]);

  const [{ headers, body }] = sandbox.control.requests(PATH);
  expect(headers).toMatchObject({
    authorization: sandbox.control.world().members[0].permanentToken,
    'x-auth': expect.any(String),
    'x-codemarket': expect.any(String),
    'x-countrycode': 'GB',
  });
  expect(body).toMatchObject({
    variables: { input: { discounts: [{ id: 'BLUELIGHT', discountId: 'BL12345' }] } },
  });
});

test('an order whose answer is lost is sent once', async () => {
  const result = await renderService();
  sandbox.control.addFault({ path: PATH, drop: 'answer' });
  const failure = await failureOf(() => result.current.service.checkoutCollectBasket(request()));
  expect(failure).toBeInstanceOf(OrderError);
  expect(failure).toMatchObject({ code: 1012 });
  expect(sandbox.control.requests(PATH)).toHaveLength(1);
  expect(sandbox.control.world().nextOrderNumber).toBe(100236);
});

test('a refusal names the discount that it is for', async () => {
  const info = jest.spyOn(monitoring, 'info');
  const addError = jest.spyOn(monitoring, 'addError');
  const result = await renderService();
  const { checkoutCollectBasket, validateCollectBasket } = result.current.service;
  const refusal = {
    code: 'DiscountsViolation',
    message: 'discount.usageLimitReaches',
    errors: [{ discountId: 'USED0001', translationKey: 'discount.usageLimitReaches' }],
  };

  const input = request([BLUE_LIGHT, USED_CARD]);
  expect(await failureOf(() => validateCollectBasket(input))).toMatchObject(refusal);
  expect(info).toHaveBeenCalledWith('discount.usageLimitReaches');
  expect(addError).not.toHaveBeenCalled();
  expect(await failureOf(() => checkoutCollectBasket(input))).toMatchObject(refusal);

  expect(await failureOf(() => validateCollectBasket(request([BLUE_LIGHT])))).toBeUndefined();
});

const noDiscounts = { code: 'DiscountsViolation', message: 'Discounts refused' };

test.each([
  ['nothing at all', {}, OrderError, 'failed to create the order'],
  ['an error without a code', { error: { message: 'No till' } }, OrderError, 'No till'],
  ['a refusal of no discount', { error: noDiscounts }, OrderError, 'Discounts refused'],
  [
    'a refusal beside an order number',
    { id: 'W1', error: { code: 'RestaurantClosed', message: 'basket.closed' } },
    BasketValidationError,
    'basket.closed',
  ],
])('no order is placed when the service answers %s', async (_, answer, kind, message) => {
  const result = await renderService();
  const checkoutCollectBasket = { id: null, error: null, discounts: [], ...answer };
  sandbox.control.addFault({ path: PATH, answer: { body: { data: { checkoutCollectBasket } } } });
  const failure = await failureOf(() => result.current.service.checkoutCollectBasket(request()));
  expect(failure).toBeInstanceOf(kind);
  expect(failure).toMatchObject({ message });
});
