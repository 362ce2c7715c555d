import { resetBasketToDefault, setActivePromotion } from '#/basket/basketOperations';
import { basketSlice } from '#/basket/basketSlice';
import { useOrderTotal } from '#/basket/totals/useOrderTotal';
import { useConfig } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { displayPrice } from '#/core/market/displayPrice';
import { roundMoney } from '#/core/market/roundMoney';
import { userSlice } from '#/core/member/userSlice';
import type { DiscountRule } from '#/discounts/discountTypes';
import type { OrderLine } from '#/orders/orderRecords';
import { mapToOrderSummary } from '#/orders/orderSummary';
import { useDeliveryOrderRequest } from '#/orders/placing/useDeliveryOrderRequest';
import { useOrder } from '#/orders/placing/useOrder';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import type { ServiceType } from '#/orderState/orderTypes';
import { isDelivery } from '#/orderState/orderTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';

import { addProduct, sell } from '../../../jest/addProduct';
import { renderWithBasket } from '../../../jest/renderWithBasket';
import { buildMenu } from '../../../sandbox/data/menu/buildMenu';

const BURGER = 1001;
const COLA = 1201;
const BURGER_MEAL = 1501;
const KIDS_MEAL = 2001;
const BAG = 9001;
const DONATION = 9500;

/** On the menu, where it carries no deposit of its own. */
const COLA_OF_PROMOTION = '1290';

const always = { startDate: 0, expiryDate: 4e9 };

const halfPriceDelivery: DiscountRule = {
  ...always,
  id: 'FREEDELIVERY',
  name: 'Half price delivery',
  discountType: 'SHIPPING',
  discountMode: 'PERCENTAGE',
  value: 50,
  posItemId: '7009',
  conditions: [{ type: 'TOTAL', operator: 'GREATER_THAN', value: 20 }],
};

const discountRules = [halfPriceDelivery];
const products = buildMenu('ClickAndCollect').items;

/** For each burger or burger meal one unit for £1. */
function forOnePound(category: number, fullPriceItemId: number, discountItemId: string) {
  return {
    ...always,
    id: 'ONEPOUND',
    name: '',
    discountType: 'BUYXGETY',
    discountMode: 'FIXED',
    value: 1,
    usageLimitPerTransaction: 2,
    conditions: [
      {
        type: 'BUYXGETY',
        categories: { primaryItemCategories: [10, 11], associatedItemCategories: [category] },
        itemReplacements: [{ fullPriceItemId: String(fullPriceItemId), discountItemId }],
      },
    ],
  } satisfies DiscountRule;
}

const kidsMealForOnePound = forOnePound(20, KIDS_MEAL, '2901');
const colaForOnePound = forOnePound(50, COLA, COLA_OF_PROMOTION);

const [{ itemReplacements: _, ...withoutReplacements }] = colaForOnePound.conditions;

type Order = {
  lines: [posItemId: number, quantity: number][];
  level?: 1 | 2;
  serviceType?: ServiceType;
  /** Percentage of the member's discount. */
  memberDiscount?: number;
  isRefused?: boolean;
  promotion?: DiscountRule;
  features?: Record<string, string>;
  fees?: Record<string, unknown>;
  /** The fee of the delivery quote. */
  quoted?: number;
};

function fillBasket({ lines, level = 1, serviceType = 'TakeAway', ...order }: Order) {
  useFindRestaurantStore.getState().setDeliveryQuote({
    id: 'Q1',
    validUntil: '',
    estimatedDuration: { begin: '', end: '' },
    deliveryFee: { amount: order.quoted ?? 2.99, posItemId: '7001' },
  });
  setOrderType(isDelivery(serviceType) ? 'Delivery' : 'ClickAndCollect', serviceType);
  setActivePromotion(order.promotion);
  for (const [posItemId, quantity] of lines) {
    addProduct(posItemId, quantity, { config: { level: posItemId === BURGER_MEAL ? level : 1 } });
  }
  if (order.memberDiscount) {
    const discountDetails = { name: '', value: order.memberDiscount };
    store.dispatch(
      basketSlice.addDiscountToBasket({
        discountType: 'STAFF',
        discountId: 'ST1',
        discountDetails,
      }),
    );
  }
  if (order.isRefused) {
    store.dispatch(
      basketSlice.setBasketValidationErrors([{ discountId: 'ST1', translationKey: '' }]),
    );
  }
}

function renderTotal({ features, fees = {} }: Order) {
  const { result } = renderWithBasket(
    () => ({
      config: useConfig(),
      orderTotal: useOrderTotal(),
      buildCollectOrder: useOrder().buildOrderRequestObject,
      buildDeliveryOrder: useDeliveryOrderRequest().buildOrderRequestObject,
    }),
    {
      features,
      settings: { ordering: { vexaDelivery: fees } },
      discounts: { discountRules },
    },
  );
  return result.current;
}

/** An amount as a customer reads it. */
function read(price: string): number {
  if (price === 'FREE') return 0;
  const amount = Number(price.replace(/[£p]/g, ''));
  return price.endsWith('p') ? amount / 100 : amount;
}

const add = (amounts: number[]) => roundMoney(amounts.reduce((sum, amount) => sum + amount, 0));

const customer = { firstName: 'Robin', lastName: 'Ashdown', contactNumber: '07700900123' };

beforeEach(() => {
  resetBasketToDefault();
  store.dispatch(
    userSlice.setUser({ ...customer, email: 'robin@example.test', externaluserid: 'M1001' }),
  );
  useFindRestaurantStore.getState().setChosenAddress({ summaryline: '12 High Street' });
  sell(products);
});

const deposits = { drsEnabledForTakeOutOnly: 'true' };
const mealsAndColas: Order['lines'] = [
  [BURGER_MEAL, 3],
  [COLA, 2],
];

const orders: [string, string, Order][] = [
  [
    'a staff discount with deposits, a bag and donations',
    '£13.05',
    {
      lines: [
        [BURGER_MEAL, 2],
        [COLA, 1],
        [BAG, 1],
        [DONATION, 2],
      ],
      memberDiscount: 25,
      features: deposits,
    },
  ],
  [
    'a promotion and a discount together',
    '£6.04',
    {
      lines: [
        [BURGER_MEAL, 1],
        [KIDS_MEAL, 1],
      ],
      memberDiscount: 10,
      promotion: kidsMealForOnePound,
    },
  ],
  [
    'a delivery at half the fee',
    '£27.24',
    { lines: mealsAndColas, level: 2, serviceType: 'Delivery' },
  ],
  [
    'a small delivery that costs nothing to bring',
    '£8.48',
    { lines: [[BURGER_MEAL, 1]], serviceType: 'Delivery', quoted: 0 },
  ],
  [
    'a delivery without a fee to halve',
    '£25.74',
    {
      lines: mealsAndColas,
      level: 2,
      serviceType: 'Delivery',
      fees: { deliveryFee: { enabled: 'False' } },
    },
  ],
  [
    'a small delivery with a promotion, deposits and a discount that it does not get',
    '£12.67',
    {
      lines: [
        [BURGER_MEAL, 1],
        [KIDS_MEAL, 1],
      ],
      serviceType: 'Delivery',
      memberDiscount: 25,
      promotion: kidsMealForOnePound,
      features: deposits,
    },
  ],
  [
    'a deposit on drinks that a promotion orders under another till id',
    '£13.49',
    {
      lines: [
        [BURGER, 2],
        [COLA, 3],
      ],
      promotion: colaForOnePound,
      features: { drsEnabledGlobally: 'true' },
    },
  ],
  [
    'a delivery with a promotion that has no till id of its own',
    '£14.36',
    {
      lines: [
        [BURGER_MEAL, 1],
        [COLA, 2],
      ],
      serviceType: 'Delivery',
      promotion: { ...colaForOnePound, conditions: [withoutReplacements] },
    },
  ],
  ['a refused discount', '£1.89', { lines: [[COLA, 1]], memberDiscount: 25, isRefused: true }],
  [
    'no deposit on what stays in the restaurant',
    '£1.89',
    { lines: [[COLA, 1]], serviceType: 'DineIn', features: deposits },
  ],
];

test.each(orders)('shown, charged and sent to the till alike: %s, %s', async (_, total, order) => {
  fillBasket(order);
  const { config, orderTotal, buildCollectOrder, buildDeliveryOrder } = renderTotal(order);
  expect(orderTotal._currencyTotal).toBe(total);

  const shown = orderTotal.serviceItems.map(
    ({ amount, isNegativeAmount, allowZero }) =>
      read(displayPrice(amount, { allowZero })) * (isNegativeAmount ? -1 : 1),
  );
  expect(add([read(orderTotal.subTotal), ...shown])).toBe(read(total));

  const paymentMethod = { type: 'Card' } as const;
  const { items, payment } = isDelivery(order.serviceType)
    ? await buildDeliveryOrder({ ...customer, paymentMethod })
    : await buildCollectOrder(paymentMethod);
  expect(payment.total).toBe(read(total).toFixed(2));
  const lines = items.map(({ price, quantity }) => Number(price) * quantity);
  const takenOffByTill = 'discountedPrice' in payment ? Number(payment.discountedPrice) : 0;
  expect(add([...lines, -takenOffByTill])).toBe(read(total));
  expect(items.map(({ price }) => price)).toEqual(
    items.map(({ price }) => roundMoney(Number(price))),
  );

  const record = { webordernumber: 'W1', refid: 'R101', createdAt: '', modeType: '' };
  const { chargeDetails = [] } = mapToOrderSummary(
    { ...record, countryCode: 'GB', items: items as OrderLine[], payment },
    {
      ...{ ...config, fees: config.vexaDeliveryFees, products, discountRules },
      formatPrice: (amount) => displayPrice(amount),
    },
  );
  const receipt = chargeDetails.map(({ value }) => read(value));
  expect(receipt.at(-1)).toBe(read(total));
  // A promotion has no line of its own on the receipt: the prices are lower instead.
  const isPromotion = orderTotal.serviceItems.at(-1)?.name === 'Total Savings';
  expect(receipt.slice(1, -1)).toEqual(isPromotion ? shown.slice(0, -1) : shown);
  expect(receipt.length > 1 ? add(receipt.slice(0, -1)) : receipt[0]).toBe(read(total));
});
