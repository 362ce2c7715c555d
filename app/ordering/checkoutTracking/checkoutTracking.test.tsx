import { resetBasketToDefault } from '#/basket/basketOperations';
import type { CollectBasketInput } from '#/basket/service/CollectBasketInput';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { useTrackCheckout } from '#/ordering/checkoutTracking/useTrackCheckout';
import { useTrackDeliveryCheckout } from '#/ordering/checkoutTracking/useTrackDeliveryCheckout';
import type { OrderInput } from '#/orders/placing/deliveryOrderDocuments';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';

import { renderWithBasket } from '../../../jest/renderWithBasket';
import { createMembers } from '../../../sandbox/data/members';
import { createRestaurants } from '../../../sandbox/data/restaurants';

const [restaurant] = createRestaurants();
const [{ user }] = createMembers();

const surroundings = {
  features: { enableSavedCards: 'true' },
  settings: { savedCardsRollout: { percentage: '1' } },
};

const items = [
  { name: 'Burger', posItemId: '123' },
  { name: 'Chips', posItemId: '45' },
];
const payment = { total: '12.30' };
const collectOrder = {
  ...{ refid: restaurant.refid, serviceType: 'TakeAway', items, payment },
} as unknown as CollectBasketInput;
const delivery = { refId: restaurant.refid, items, payment } as unknown as OrderInput;

beforeEach(() => {
  resetBasketToDefault();
  store.dispatch(userSlice.setUser(user));
  store.dispatch(restaurantsSlice.setActiveRestaurant(restaurant));
});

test('a collect order is reported from the press to the purchase', () => {
  const { result, events } = renderWithBasket(useTrackCheckout, surroundings);
  const { trackPayNowEvent, trackPaymentMadeEvent, trackPurchase } = result.current;
  trackPayNowEvent(undefined, { type: 'Card' });
  expect(events).toEqual([]);

  trackPayNowEvent(collectOrder, { type: 'Card' });
  trackPaymentMadeEvent(collectOrder, { type: 'Card' });
  trackPurchase(collectOrder, 'W1', { type: 'GooglePay' });
  const order = {
    restaurant_name: restaurant.name,
    restaurant_id: restaurant.refid,
    order_items: ['Burger', 'Chips'],
    product_id: ['123', '45'],
  };
  expect(events).toMatchObject([
    [
      'pay_now',
      { ...order, payment_type: 'NewCard', basket_value: 12.3, order_status: 'not_paid' },
    ],
    [
      'preauth_purchase',
      { ...order, payment_method: 'NewCard', checkout_value: 12.3, order_status: 'paid' },
    ],
    [
      'purchase',
      { ...order, payment_method: 'GooglePay', order_number: 'W1', order_status: 'checked in' },
    ],
  ]);
});

test('only the press for a delivery tells its products by numbers', () => {
  const { result, events } = renderWithBasket(useTrackDeliveryCheckout, surroundings);
  const { trackPayNowEvent, trackPaymentMadeEvent, trackPurchase } = result.current;
  trackPayNowEvent(delivery, { type: 'ApplePay' });
  trackPaymentMadeEvent(delivery, { type: 'ApplePay' });
  trackPurchase(delivery, { id: 'W1', vexaDeliveryId: 'D1' }, { type: 'ApplePay' });
  expect(events).toMatchObject([
    ['pay_now', { product_id: [123, 45] }],
    ['preauth_purchase', { product_id: ['123', '45'] }],
    ['purchase', { product_id: ['123', '45'], transaction_id: 'W1', order_number: 'D1' }],
  ]);
});
