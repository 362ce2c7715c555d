import { act, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { resetBasketToDefault, setActivePromotion } from '#/basket/basketOperations';
import { basketSlice } from '#/basket/basketSlice';
import { store } from '#/core/globalStore/store';
import type { DiscountRule } from '#/discounts/discountTypes';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';
import { BasketWarnings } from '#/ordering/orderTotal/BasketWarnings';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';

import { addProduct, sell } from '../../../jest/addProduct';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';
import { buildMenu } from '../../../sandbox/data/menu/buildMenu';
import { createRestaurants } from '../../../sandbox/data/restaurants';

const BURGER = 1001;

const refuse = (id: string, translationKey: string) => ({ id, discountId: id, translationKey });
const refusals = [
  refuse('KIDSMEAL', 'basket.invalidOffer'),
  refuse('STAFF', 'basket.invalidReward'),
  refuse('GONE', 'MealLimit exceeded for member'),
  refuse('NEW', 'discount.neverHeardOf'),
];

const { mock_generateDiscountRule: rule } = mockDiscountInstance;
const discountRules: DiscountRule[] = [
  rule({ id: 'KIDSMEAL' }),
  rule({ id: 'STAFF', discountType: 'STAFF' }),
];

const offer = {
  isOffer: true,
  validations: [{ type: 'minSpend', value: '15', message: 'WELCOME_10' }],
};

const getMessages = () => screen.queryAllByText(/./).map(({ props }) => props.children);

function draw(element: ReactElement, enableBuyXGetYPromotions = 'true') {
  const { events, change } = renderElementWithBasket(element, {
    features: { enableBuyXGetYPromotions },
    discounts: { discountRules },
  });
  const readReports = () =>
    events.splice(0).map(([name, params]) => [name, params?.form_error_message]);
  return { readReports, change };
}

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-04T21:59:50Z') });
  resetBasketToDefault();
  setActivePromotion(undefined);
  setOrderType('ClickAndCollect', 'TakeAway');
  sell(buildMenu('ClickAndCollect').items);
  store.dispatch(basketSlice.setBasketValidationErrors(refusals));
});
afterEach(() => jest.useRealTimers());

test('tells of broken rules and refused promotions, never by the key of a missing text', () => {
  addProduct(BURGER, 2, { item: offer });
  const { readReports } = draw(<BasketWarnings showWarnings />);
  expect(getMessages()).toEqual([
    'You can only have one offer per order. Please remove one to proceed.',
    'There’s a problem with your basket. Please check your items and try again.',
    "There's been a problem with the offer in your basket. Please remove it to proceed.",
    'There’s a problem with your basket. Please check your items and try again.',
    'There’s a problem with your basket. Please check your items and try again.',
  ]);
  expect(readReports()).toEqual([
    ['error_popup', 'You have more than one offer in your basket'],
    ['error_popup', 'WELCOME_10'],
    ['error_popup', 'N/A'],
    ['error_popup', 'N/A'],
    ['error_popup', 'N/A'],
  ]);
});

test.each([
  ['nothing before it is to be shown', <BasketWarnings key="hidden" />, 'true', 0],
  ['no promotions while they are off', <BasketWarnings key="shown" showWarnings />, 'false', 2],
])('tells of %s', (_, element, enableBuyXGetYPromotions, count) => {
  addProduct(BURGER, 2, { item: offer });
  const { readReports } = draw(element, enableBuyXGetYPromotions);
  expect(getMessages()).toHaveLength(count);
  expect(readReports()).toHaveLength(count);
});

test('follows the time and the restaurant, and reports all warnings when one comes along', () => {
  const daytimeOnly = createRestaurants().find(({ refid }) => refid === 'R108')!;
  store.dispatch(restaurantsSlice.setActiveRestaurant(daytimeOnly));
  store.dispatch(basketSlice.setBasketValidationErrors([refusals[0]]));
  addProduct(BURGER);
  const { readReports, change } = draw(<BasketWarnings phase="payment" showWarnings />);
  expect(readReports()).toHaveLength(1);
  change({});
  expect(readReports()).toEqual([]);

  act(() => jest.advanceTimersByTime(10_000));
  expect(getMessages()[0]).toContain('closed right now');
  expect(readReports()).toHaveLength(2);

  const open = createRestaurants().find(({ refid }) => refid === 'R101')!;
  act(() => void store.dispatch(restaurantsSlice.setActiveRestaurant(open)));
  expect(getMessages()).toHaveLength(1);
});
