import { act, fireEvent, screen } from '@testing-library/react-native';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { store } from '#/core/globalStore/store';
import { ScreenNames } from '#/core/ScreenNames';
import { navigationRef } from '#/navigation/navigationRef';
import { DeliveryEstimation } from '#/ordering/delivery/DeliveryEstimation';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import { AlertProvider } from '#/providers/AlertProvider';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { LocationServiceDefaultGraphQLProvider } from '#/restaurants/addresses/LocationServiceProvider';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { OnScreen } from '#/stories/OnScreen';

import { basketLine } from '../../../jest/basketLine';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';
import { createRestaurants } from '../../../sandbox/data/restaurants';

/** Delivers from 10:30 to 22:00. */
const marinaQuay = createRestaurants()[1];

const openScreen = () =>
  renderElementWithBasket(
    <LocationServiceDefaultGraphQLProvider>
      <VexaDeliveryDefaultGraphQLProvider>
        <AlertProvider>
          <OnScreen container={navigationRef}>
            <DeliveryEstimation />
          </OnScreen>
        </AlertProvider>
      </VexaDeliveryDefaultGraphQLProvider>
    </LocationServiceDefaultGraphQLProvider>,
  );

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));
/** The first "Change" is for the address, the next one for what blocks the order. */
const change = (position: number) => fireEvent.press(screen.getAllByText('Change')[position]);
const press = (text: string) => fireEvent.press(screen.getByText(text));
const order = () => {
  const { Basket, Order } = store.getState();
  return [Basket.items.size, Order.modeType, Basket.serviceType];
};

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-04T21:59:00Z') });
  store.dispatch(restaurantsSlice.setActiveRestaurant(marinaQuay));
  setOrderType('Delivery');
  const { item, config } = basketLine(1, 5);
  addItemToBasket(item, config);
  const selectedCustomerAddress = { summaryline: '2 Pier Road' } as CustomerAddress;
  useFindRestaurantStore.setState({
    selectedCustomerAddress,
    deliveryQuote: null,
    isQuoteRefused: true,
  });
});
afterEach(() => {
  resetBasketToDefault();
  // Ends requests and their retries.
  useFindRestaurantStore.getState().reset();
  jest.useRealTimers();
});

test('another address costs the basket, also at a closed restaurant; the order stays a delivery', () => {
  openScreen();
  pass(120_000);
  expect(screen.getByText(/restaurant is closed/)).toBeOnTheScreen();

  change(0);
  press('Back to my order');
  expect(screen.queryByText('Back to my order')).toBeNull();
  expect(order()).toEqual([1, 'Delivery', 'Delivery']);

  pass(300);
  change(0);
  press('Yes clear my order');
  expect(order()).toEqual([0, 'Delivery', 'Delivery']);
  expect(useFindRestaurantStore.getState().selectedCustomerAddress).not.toBeNull();
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.deliveryAddress);
});

test('with an empty basket another address needs no question, and the old one stays', () => {
  resetBasketToDefault();
  openScreen();
  change(0);
  expect(useFindRestaurantStore.getState().selectedCustomerAddress).not.toBeNull();
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.deliveryAddress);
});

test('a delivery that a link began is asked for its address', () => {
  resetBasketToDefault();
  useFindRestaurantStore.setState({ selectedCustomerAddress: null });
  openScreen();
  press('Please tap here to select a delivery address and view our delivery menu');
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.deliveryAddress);
});

test('no driver is missed before the service has answered', () => {
  openScreen();
  act(() => useFindRestaurantStore.setState({ getQuoteStatus: 'fetching' }));
  expect(screen.getByText(/Updating/)).toBeOnTheScreen();
  act(() => useFindRestaurantStore.setState({ getQuoteStatus: 'failed' }));
  expect(screen.getByText(/no drivers are available/)).toBeOnTheScreen();
});

test('a time that can’t be had can be asked for again, as often as it takes', async () => {
  useFindRestaurantStore.setState({ getQuoteStatus: 'failed', isQuoteRefused: false });
  openScreen();
  press('Try again');
  expect(screen.getByText(/Updating/)).toBeOnTheScreen();
  await act(() => jest.advanceTimersByTimeAsync(0));
  expect(screen.getByText('We can’t get a delivery time right now.')).toBeOnTheScreen();
});

test('pick-up without a driver is asked for twice, whatever the clock says in between', () => {
  const { events } = openScreen();
  change(1);
  expect(screen.getByText('No drivers are available')).toBeOnTheScreen();
  press('Change to Pick up');
  pass(120_000);
  expect(order()).toEqual([1, 'Delivery', 'Delivery']);

  press('Yes clear my order');
  expect(events.slice(-2)).toMatchObject([
    ['clear_order_click', {}],
    ['button_click', { actionName: 'clear_order', origin: 'Delivery' }],
  ]);
  // The basket goes once there is a menu to collect from.
  expect(screen.queryByText('Back to my order')).toBeNull();
});
