import { displayPrice } from '#/core/market/displayPrice';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { mapToOrderSummary } from '#/orders/orderSummary';

import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';
import { buildMenu } from '../../sandbox/data/menu/buildMenu';
import { createOrders } from '../../sandbox/data/orders';

const { mock_generateDiscountRule: rule } = mockDiscountInstance;
const [collected, delivered] = createOrders();
const { items: products } = buildMenu('ClickAndCollect');

const fees = {
  deliveryFee: { posItemId: '7001', distanceBased: '[[0, 1, "2.99", "7001"]]' },
  serviceCharge: { posItemId: '7010' },
};

const summarise = (order: RecentOrderSummary) =>
  mapToOrderSummary(order, {
    formatPrice: (amount, countryCode) => displayPrice(amount, { countryCode }),
    fees,
    discountRules: [rule({ discountType: 'SHIPPING', posItemId: '7009' })],
    bagTaxPosItemIds: [9001],
    foundationPosItemId: 9500,
    products,
  });

const charges = (order: RecentOrderSummary) =>
  summarise(order).chargeDetails?.map(({ description, value }) => `${description}: ${value}`);

test('a delivery lists its fees apart from the products, which have the price of their line', () => {
  const { date, items } = summarise(delivered);
  expect(date).toBe('4 days ago');
  expect(items).toMatchObject([
    { posItemId: '1001', price: '£10.00', ingredients: [' (Add Bacon)'] },
  ]);
  expect(charges(delivered)).toEqual([
    'Order sub total: £10.00',
    'Delivery fee: £2.99',
    'Service charge: £0.99',
    'Order Total: £13.98',
  ]);
});

const [burger] = delivered.items;
const line = (posItemId: string, name: string, price: string, quantity = '1') => ({
  ...burger,
  ...{ posItemId, name, price, quantity, modifiers: [] },
});

test.each([
  ['a rule that makes it cheaper', line('7009', 'Half price', '1.50'), 'Half price: £1.50'],
  ['a rule that has ended', line('7999', 'Delivery fee', '0.00'), 'Delivery fee: FREE'],
  ['a bag', line('9001', 'Paper bag', '0.05', '2'), 'Bag Charge: £0.10'],
  ['a donation', line('9500', 'Good Plates donation', '1.00', '2'), 'Good Plates donation: £2.00'],
  ['deposits', line('8001', 'Can', '0.20', '4'), 'Deposit Return Scheme: £0.80'],
  ['deposits of no menu', line('7', 'Can deposit', '0.20'), 'Deposit Return Scheme: £0.20'],
])('%s is no product', (_, charge, row) => {
  const order = { ...delivered, items: [charge, burger] };
  expect(summarise(order).items).toHaveLength(1);
  expect(charges(order)).toEqual(['Order sub total: £10.00', row, 'Order Total: £13.98']);
});

test.each([
  ['1.5', ['Order sub total: £13.87', 'Discounted Amount: -£1.50', 'Order Total: £12.37']],
  ['0.00', ['Order Total: £12.37']],
  [null, ['Order Total: £12.37']],
])('a discount of %s', (discountedPrice, expected) => {
  const payment = { ...collected.payment, discountedPrice, total: '12.37' };
  expect(charges({ ...collected, payment })).toEqual(expected);
});

test('a meal names its components with their changes, the dearest line first', () => {
  const [meal, cola] = collected.items;
  const ofUnknownType = { ...cola, type: 2 as never };
  const [first, second] = summarise({ ...collected, items: [ofUnknownType, meal] }).items ?? [];
  expect(first.ingredients).toEqual(['Still Water', 'Fries', 'House Burger (No Onion)']);
  expect(second).toMatchObject({ name: 'Cola', ingredients: [''] });
});

test('a picture comes from the order, else from the menu', () => {
  const cola = { ...collected.items[1], imagePath: '' };
  const onMenu = products.find(({ posItemId }) => posItemId === cola.posItemId)?.imagePath;
  const items = [{ ...cola, imagePath: '/own.png' }, cola, { ...cola, posItemId: 'gone' }];
  const pictures = summarise({ ...collected, items }).items?.map(({ imagePath }) => imagePath);
  expect(pictures).toEqual(['/own.png', onMenu, undefined]);
});

test.each([
  ['Cancelled', 'Cancelled', true],
  ['Draft', 'Incomplete', false],
  ['cancelled', 'Card', false],
])('status "%s" shows as "%s"', (status, description, cancelled) => {
  expect(summarise({ ...collected, status })).toMatchObject({
    paymentDetails: [{ description }],
    cancelled,
  });
});
