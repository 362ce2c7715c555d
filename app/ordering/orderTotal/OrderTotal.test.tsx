import { fireEvent, screen } from '@testing-library/react-native';

import { resetBasketToDefault, setActivePromotion } from '#/basket/basketOperations';
import { basketSlice } from '#/basket/basketSlice';
import { store } from '#/core/globalStore/store';
import { ScreenNames } from '#/core/ScreenNames';
import { addTranslations } from '#/core/texts/localizeString';
import { navigationRef } from '#/navigation/navigationRef';
import { FeeSection, testIds } from '#/ordering/orderTotal/FeeSection';
import { OrderTotal } from '#/ordering/orderTotal/OrderTotal';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { OnScreen } from '#/stories/OnScreen';

import { addProduct, sell } from '../../../jest/addProduct';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';
import { buildMenu } from '../../../sandbox/data/menu/buildMenu';

const BURGER = 1001;

const draw = (element = <OrderTotal />) =>
  renderElementWithBasket(<OnScreen container={navigationRef}>{element}</OnScreen>);

const readLines = () => {
  const amounts = screen.getAllByTestId(testIds.feeAmount);
  return screen
    .getAllByTestId(testIds.feeText)
    .map(({ props }, line) => `${props.children}: ${amounts[line].props.children}`);
};

beforeEach(() => {
  resetBasketToDefault();
  setActivePromotion(undefined);
  setOrderType('ClickAndCollect', 'TakeAway');
  sell(buildMenu('ClickAndCollect').items);
  addProduct(BURGER);
  useFindRestaurantStore.getState().setDeliveryQuote({
    id: 'Q1',
    validUntil: '',
    estimatedDuration: { begin: '', end: '' },
    deliveryFee: { amount: 0, posItemId: '7001' },
  });
});

test('an order without fees and savings is its total', () => {
  draw();
  expect(readLines()).toEqual(['ORDER TOTAL: £4.50']);
});

test.each([
  ['is taken off', 20, ['Order sub total: £4.50', 'Staff Discount: -£0.90', 'ORDER TOTAL: £3.60']],
  ['of nothing is none', 0, ['ORDER TOTAL: £4.50']],
])('a saving %s', (_, value, lines) => {
  const discountDetails = { name: '', value };
  store.dispatch(
    basketSlice.addDiscountToBasket({ discountType: 'STAFF', discountId: 'S1', discountDetails }),
  );
  draw();
  expect(readLines()).toEqual(lines);
});

test('every fee of a delivery is written in full and explained, whatever it is called', () => {
  setOrderType('Delivery');
  addTranslations({ checkoutVexaDelivery: { serviceFee: 'Our service' } });
  draw();
  expect(readLines()).toEqual([
    'Order sub total: £4.50',
    'Delivery fee: FREE',
    'Our service: £0.99',
    'Small order fee: £1.50',
    'ORDER TOTAL: £6.99',
  ]);

  fireEvent.press(screen.getByRole('button', { name: 'Our service' }));
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: ScreenNames.toolTipModal,
    params: { tooltipType: 'Service fee', legacyPressedEvent: 'service_fee_tooltip' },
  });
});

test('a line by itself names its price, and opens what its label explains', () => {
  draw(<FeeSection text="KIDSMEAL" price="20p" enableToolTip />);
  expect(screen.getByText('KIDSMEAL + 20p')).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('button', { name: 'KIDSMEAL' }));
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ tooltipType: 'KIDSMEAL' });
});
