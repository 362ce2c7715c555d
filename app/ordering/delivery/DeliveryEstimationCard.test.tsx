import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ComponentProps } from 'react';

import { store } from '#/core/globalStore/store';
import { DeliveryEstimationCard } from '#/ordering/delivery/DeliveryEstimationCard';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';

import { renderElementWithBasket } from '../../../jest/renderWithBasket';
import { createRestaurants } from '../../../sandbox/data/restaurants';

type Props = ComponentProps<typeof DeliveryEstimationCard>;

const onDeliveryAddressChange = jest.fn();
const onDeliveryPickUpChange = jest.fn();
const onRestaurantClose = jest.fn();

const inBasket: Props = {
  deliveryAddress: '2 Pier Road',
  deliveryTime: '20 – 30 mins',
  restaurantStatus: true,
  onDeliveryAddressChange,
  onDeliveryPickUpChange,
  onRestaurantClose,
};

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/** Delivers from 10:30 to 22:00. */
const marinaQuay = createRestaurants()[1];

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-04T23:00:00Z') });
  jest.clearAllMocks();
  store.dispatch(restaurantsSlice.setActiveRestaurant(marinaQuay));
});
afterEach(() => jest.useRealTimers());

test.each<[string, Props, string, jest.Mock[], string[]]>([
  ['an estimate', {}, 'Delivery in  20 – 30 mins', [onDeliveryAddressChange], []],
  [
    'no driver',
    { disableDeliveryTime: true },
    'We’re sorry, no drivers are available right now. Change to pick up to place your order.',
    [onDeliveryAddressChange, onDeliveryPickUpChange],
    ['driver_unavailable'],
  ],
  [
    'a closed restaurant, whether or not there is a driver',
    { restaurantStatus: false, disableDeliveryTime: true },
    'Sorry the restaurant is closed and we are unable to offer home delivery',
    [onDeliveryAddressChange, onRestaurantClose],
    ['delivery_restaurant_closed', 'driver_unavailable'],
  ],
])('tells of %s', (_, props, text, changes, reported) => {
  const { events } = renderElementWithBasket(<DeliveryEstimationCard {...inBasket} {...props} />);
  expect(screen.getByText('Delivery to  2 Pier Road')).toBeOnTheScreen();
  expect(screen.getByText(text)).toBeOnTheScreen();

  screen.getAllByText('Change').forEach((button) => fireEvent.press(button));
  for (const change of [onDeliveryAddressChange, onDeliveryPickUpChange, onRestaurantClose]) {
    expect(change).toHaveBeenCalledTimes(changes.includes(change) ? 1 : 0);
  }
  pass(500);
  expect(events.map(([name]) => name)).toEqual(reported);
});

test('the report of a closed restaurant names its hours', () => {
  const { events } = renderElementWithBasket(<DeliveryEstimationCard />);
  expect(events[0][1]).toMatchObject({ openTime: '10:30', closeTime: '22:00' });
});

test('an estimate that is only late is not reported as missing', () => {
  const { events } = renderElementWithBasket(
    <DeliveryEstimationCard {...inBasket} disableDeliveryTime />,
  );
  pass(400);
  screen.rerender(<DeliveryEstimationCard {...inBasket} />);
  pass(500);
  expect(events).toEqual([]);
});

test('the checkout shows its own words, its section and whose partner delivers', () => {
  renderElementWithBasket(
    <DeliveryEstimationCard
      restaurantStatus
      disableDeliveryTime
      noDriverAvailable="Nobody is free"
      deliveryPartner="Uber"
      showDeliveryPartnerLogo
    />,
  );
  expect(screen.getByText('Nobody is free')).toBeOnTheScreen();
  expect(screen.queryByText('Change')).toBeNull();
  expect(screen.getByLabelText('Uber')).toBeOnTheScreen();
});
