import { act, fireEvent, screen } from '@testing-library/react-native';
import type { ReactElement } from 'react';

import { store } from '#/core/globalStore/store';
import { ScreenNames } from '#/core/ScreenNames';
import { navigationRef } from '#/navigation/navigationRef';
import { BasketRestaurantCard } from '#/ordering/restaurant/BasketRestaurantCard';
import { ServiceTypeCard } from '#/ordering/restaurant/ServiceTypeCard';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import { NetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { LocationServiceDefaultGraphQLProvider } from '#/restaurants/addresses/LocationServiceProvider';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import { OnScreen } from '#/stories/OnScreen';

import { renderElementWithBasket } from '../../../jest/renderWithBasket';
import { createRestaurants } from '../../../sandbox/data/restaurants';

/** Hands over takeaways from 10:30 to 22:00, and is halal. */
const canalBasin = createRestaurants().find(({ refid }) => refid === 'R108');

const showNoConnectionAlert = jest.fn();

function draw(element: ReactElement, isConnected = true) {
  const network = { isConnected, checkIfIsConnected: () => isConnected, showNoConnectionAlert };
  return renderElementWithBasket(
    <LocationServiceDefaultGraphQLProvider>
      <VexaDeliveryDefaultGraphQLProvider>
        <NetworkConnectionContext value={network}>
          <OnScreen container={navigationRef}>{element}</OnScreen>
        </NetworkConnectionContext>
      </VexaDeliveryDefaultGraphQLProvider>
    </LocationServiceDefaultGraphQLProvider>,
  );
}

const choose = (restaurant: Partial<RestaurantRecord> = restaurantsSlice.initialState.active) =>
  store.dispatch(restaurantsSlice.setActiveRestaurant(restaurant as RestaurantRecord));

beforeEach(() => {
  jest.useFakeTimers({ now: new Date('2026-03-04T21:40:00Z') });
  showNoConnectionAlert.mockClear();
  choose(canalBasin);
  setOrderType('ClickAndCollect', 'TakeAway');
});
afterEach(() => jest.useRealTimers());

test('shows the restaurant, and leads to another one', () => {
  const { events } = draw(<BasketRestaurantCard goToCheckout />);
  expect(screen.getByText('Canal Basin')).toBeOnTheScreen();
  expect(screen.getByText('5 Gas Lamp Walk, B1 9ZZ')).toBeOnTheScreen();
  expect(screen.getByText('100% Halal Certified')).toBeOnTheScreen();

  fireEvent.press(screen.getByText('Change'));
  expect(events).toEqual([
    ['change_restaurant', expect.anything()],
    [
      'change_restaurant',
      expect.objectContaining({ currentLocationId: 'R108', actionName: 'restaurant_change' }),
    ],
  ]);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: ScreenNames.findARestaurant,
    params: { goToCheckout: true },
  });
});

test('offline the restaurant stays, and the customer is told why', () => {
  const { events } = draw(<BasketRestaurantCard />, false);
  fireEvent.press(screen.getByText('Change'));
  expect(showNoConnectionAlert).toHaveBeenCalled();
  expect(events).toEqual([]);
  expect(navigationRef.getCurrentRoute()?.name).toBe('piece');
});

test('a delivery address can be changed unless the caller forbids it', () => {
  const address = { deliveryAddress: '2 Pier Road', disableChange: true };
  draw(<BasketRestaurantCard {...address} disableChangeDeliveryAddress />);
  expect(screen.queryByText('Change')).toBeNull();
  screen.unmount();

  draw(<BasketRestaurantCard {...address} />);
  fireEvent.press(screen.getByText('Change'));
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.deliveryAddress);
});

test('the service type tells when it closes, and leads to another one', () => {
  const { events } = draw(<ServiceTypeCard isBasket />);
  for (const text of ['Takeaway', 'Closing very soon', '10:30 - 22:00']) {
    expect(screen.getByText(text)).toBeOnTheScreen();
  }
  expect(screen.getByText('Order for immediate collection only')).toBeOnTheScreen();

  act(() => jest.advanceTimersByTime(20 * 60_000));
  expect(screen.getByText('Closed')).toBeOnTheScreen();

  fireEvent.press(screen.getByText('Change'));
  expect(events.map(([name]) => name)).toEqual(['change_service', 'change_collect_type']);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: ScreenNames.serviceTypeSelect,
    params: { basket: true },
  });
});

test('before any choice there is a service type to choose, and no hours to tell', () => {
  choose();
  setOrderType('ClickAndCollect');
  draw(<ServiceTypeCard />);
  expect(screen.getByText('No service selected')).toBeOnTheScreen();
  expect(screen.queryByText('Closed')).toBeNull();
});
