import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { create } from 'zustand';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { createEventTracking } from '#/core/analytics/createEventTracking';
import type { EventParams } from '#/core/analytics/EventTracker';
import { EventTrackingContext } from '#/core/analytics/EventTrackingProvider';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { getUserCountryCode } from '#/core/market/country';
import { MemberContext } from '#/core/member/MemberProvider';
import type { MemberAddress } from '#/core/member/memberTypes';
import type { MapPoint } from '#/core/platform/map/mapTypes';
import { ScreenNames } from '#/core/ScreenNames';
import { navigationRef } from '#/navigation/navigationRef';
import type { RouteParams } from '#/navigation/routeParams';
import { ClearBasketQuestion } from '#/ordering/ClearBasketQuestion';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { useLocalisedRestaurantsStore } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { MenuProviderAdapter } from '#/orderState/MenuProviderAdapter';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { AlertProvider, useAlert } from '#/providers/AlertProvider';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { getOrderDestination } from '#/restaurants/addresses/orderDestination';
import {
  testIds as pinTestIds,
  UserLocationDetails,
} from '#/screens/delivery/pin/UserLocationDetails';
import { VexaDeliverySearchScreen } from '#/screens/delivery/VexaDeliverySearchScreen';

import { appRoutes, placeholders } from '../../../jest/appRoutes';
import { addProduct } from '../../../jest/addProduct';
import { basketLine } from '../../../jest/basketLine';
import { deliveryServices } from '../../../jest/deliveryServices';
import { dropConnection } from '../../../jest/dropConnection';
import { openServices } from '../../../jest/openServices';

const DELIVERY = '/dev/graphql/delivery';

const Screens = appRoutes(
  {
    [ScreenNames.tabHome]: placeholders(ScreenNames.home),
    [ScreenNames.tabOrder]: placeholders(ScreenNames.menu),
  },
  {
    [ScreenNames.deliveryAddress]: VexaDeliverySearchScreen,
    [ScreenNames.userLocationDetails]: UserLocationDetails,
  },
);

const sandbox = openServices();
const trackEvent = jest.fn(async (_name: string, _params?: EventParams) => {});
const tracking = createEventTracking([{ name: 'test', trackEvent }]);
const useAddressBook = create<{ addresses: MemberAddress[] }>(() => ({ addresses: [] }));

const setAddresses = (...addresses: MemberAddress[]) =>
  act(() => useAddressBook.setState({ addresses }));

function Member({ children }: PropsWithChildren) {
  return <MemberContext value={useAddressBook() as never}>{children}</MemberContext>;
}

function useApp() {
  return {
    restaurant: useActiveRestaurantAdapter()?.refid,
    setRestaurantMenu: useRestaurantsAdapter().setRestaurantMenu,
    order: useOrderTypeAdapter(),
    alert: useAlert().alert?.header,
  };
}

function openApp(enableMenuStateSaving = 'true') {
  const features = {
    enableMenuStateSaving,
    allowAddressBook: 'true',
    enableRecentAddresses: 'true',
  };
  useFeaturesStore.getState().setFeatures(features);
  const Services = deliveryServices(sandbox, features);
  const wrapper = ({ children }: PropsWithChildren) => (
    <Services>
      <AlertProvider>
        <MenuProviderAdapter>
          <Member>
            <NavigationContainer ref={navigationRef}>
              <EventTrackingContext value={tracking}>
                <Screens />
              </EventTrackingContext>
              <ClearBasketQuestion />
              {children}
            </NavigationContainer>
          </Member>
        </MenuProviderAdapter>
      </AlertProvider>
    </Services>
  );
  return renderHook(useApp, { wrapper }).result;
}

const openSearch = (params?: RouteParams[ScreenNames.deliveryAddress]) =>
  act(() => navigationRef.navigate(ScreenNames.deliveryAddress, params));

const route = () => navigationRef.getCurrentRoute()?.name;
const search = () => useFindRestaurantStore.getState();
const press = async (text: string | RegExp) => fireEvent.press(await screen.findByText(text));
const searches = () =>
  sandbox.control
    .requests(DELIVERY)
    .filter(({ body }) => Object(body).operationName === 'searchRestaurants').length;

function type(text: string) {
  const field = screen.getByPlaceholderText('Please enter your postcode');
  fireEvent(field, 'focus');
  fireEvent.changeText(field, text);
}

/** Goes through the suggestions for a postcode to the pin of one house. */
async function findOnMap(postcode: string, street: string, house: string) {
  type(postcode);
  await press(new RegExp(`^${street}`));
  await press(new RegExp(`^${house}`));
  await waitFor(() => expect(route()).toBe(ScreenNames.userLocationDetails));
}

function movePin(metresNorth: number) {
  const { latitude, longitude } = search().userGeoLocation;
  const pin = { latitude: latitude + metresNorth / 111_200, longitude };
  const region = { ...pin, latitudeDelta: 0.001, longitudeDelta: 0.001 };
  fireEvent(screen.getByTestId(pinTestIds.userLocationDetailsMap), 'regionChange', region);
  return pin;
}

const distance = (place: MapPoint, other: MapPoint) =>
  Math.round(Math.abs(place.latitude - other.latitude) * 111_200);

async function selectRestaurant() {
  const [first] = await screen.findAllByText('Select this restaurant');
  await act(async () => void fireEvent.press(first));
}

async function deliverTo(postcode: string, street: string, house: string) {
  openSearch();
  await findOnMap(postcode, street, house);
  await press('Confirm location');
  await waitFor(() => expect(route()).toBe(ScreenNames.deliveryAddress));
  await selectRestaurant();
}

beforeEach(() => {
  resetBasketToDefault();
  useAddressBook.setState({ addresses: [] });
  store.dispatch(
    restaurantsSlice.setActiveRestaurant(Object(restaurantsSlice.initialState.active)),
  );
  useLocalisedRestaurantsStore.getState().reset();
  useFindRestaurantStore.setState(useFindRestaurantStore.getInitialState());
});

test('only the address just chosen leads to a pin, and what is typed is searched everywhere', async () => {
  openApp();
  openSearch();
  await findOnMap('SA1 1AA', 'High Street', '12 High Street');
  await press('Confirm location');
  await screen.findByText('Select this restaurant');
  // The order itself becomes a delivery with the choice of a restaurant.
  const methods = trackEvent.mock.calls.map(([, params]) => params?.order_method);
  expect([...new Set(methods)]).toEqual(['delivery']);

  type('EH6 9ZZ');
  await press(/^Salter Close/);
  await screen.findByText(/^40 Salter Close/);
  expect(route()).toBe(ScreenNames.deliveryAddress);
  expect(search().selectedCustomerAddress?.postcode).toBe('SA1 1AA');
});

test('a pin stays near its address, also after a search that failed', async () => {
  const app = openApp();
  openSearch();
  await findOnMap('SA2 0ZZ', 'Orchard Rise', '5 Orchard Rise');
  const located = search().userGeoLocation;

  movePin(230);
  await press('Got it');
  await waitFor(() => expect(screen.queryByText('Got it')).not.toBeOnTheScreen());

  const pin = movePin(150);
  sandbox.control.addFault({ path: DELIVERY, answer: { status: 500 } });
  await press('Confirm location');
  await waitFor(() => expect(app.current.alert).toBe('Whoops!'));
  expect([route(), search().userGeoLocation]).toEqual([ScreenNames.userLocationDetails, located]);

  await press('Confirm location');
  await screen.findByText('Uplands Rise');
  expect(distance(search().userGeoLocation, pin)).toBe(0);
});

test('a restaurant that can’t be loaded changes neither the order nor its address', async () => {
  const app = openApp();
  await deliverTo('SA1 1AA', 'High Street', '12 High Street');
  await waitFor(() => expect(route()).toBe(ScreenNames.menu));
  const { item, config } = basketLine(1, 5);
  act(() => addItemToBasket(item, config));

  sandbox.control.addFault({ path: '/dev/api/v3/restaurants/R110', answer: { status: 500 } });
  await deliverTo('D02 ZZ99', 'Weaver Lane', '8 Weaver Lane');
  await press('Yes clear my order');
  await waitFor(() => expect(app.current.alert).toBe('Error changing restaurant'));
  expect(getOrderDestination().address?.postcode).toBe('SA1 1AA');
  expect(basketSelectors.getBasketItems(store.getState())).toHaveLength(1);
  expect([getUserCountryCode(), app.current.restaurant]).toEqual(['GB', 'R101']);

  await selectRestaurant();
  await press('Yes clear my order');
  await waitFor(() => expect(route()).toBe(ScreenNames.menu));
  expect(getOrderDestination().address?.postcode).toBe('D02 ZZ99');
  expect(basketSelectors.getBasketItems(store.getState())).toHaveLength(0);
  expect([getUserCountryCode(), app.current.restaurant]).toEqual(['IE', 'R110']);
});

test.each(['true', 'false'])(
  'with menu state saving %s the basket of a restaurant goes along to the first address',
  async (enableMenuStateSaving) => {
    const app = openApp(enableMenuStateSaving);
    await act(() => app.current.setRestaurantMenu('R101', 'Delivery'));
    act(() => addProduct(1001));

    openSearch();
    await findOnMap('SA1 1AA', 'High Street', '12 High Street');
    await press('Confirm location');
    await waitFor(() => expect(route()).toBe(ScreenNames.deliveryAddress));
    act(() => navigationRef.goBack());
    expect(getOrderDestination().address).toBeNull();

    await deliverTo('SA1 1AA', 'High Street', '12 High Street');
    await waitFor(() => expect(route()).toBe(ScreenNames.menu));
    expect(basketSelectors.getBasketItems(store.getState())).toHaveLength(1);

    await deliverTo('SA2 0ZZ', 'Orchard Rise', '5 Orchard Rise');
    await press('Back to my order');
    expect([route(), app.current.restaurant]).toEqual([ScreenNames.deliveryAddress, 'R101']);
    expect(basketSelectors.getBasketItems(store.getState())).toHaveLength(1);
  },
);

test('a new address is chosen once the address book has it, and located if it wasn’t yet', async () => {
  openApp();
  openSearch({ addressId: 'A9' });
  const home = {
    addressId: 'A9',
    addressName: 'Home',
    addressLine1: '8 Weaver Lane',
    postTown: 'Dublin',
    postCode: 'D02 ZZ99',
    summaryLine: '8 Weaver Lane, Dublin, D02 ZZ99',
    latitude: '0',
    longitude: '0',
    metadata: { isDelivery: true },
  };
  setAddresses(home);
  await waitFor(() => expect(route()).toBe(ScreenNames.userLocationDetails));
  expect(search().userGeoLocation.latitude).toBeCloseTo(53.3436);

  fireEvent.press(screen.getAllByLabelText('Go back').at(-1)!);
  setAddresses({ ...home, addressName: 'Our home' });
  await screen.findByText('OUR HOME');
  expect(route()).toBe(ScreenNames.deliveryAddress);
});

test('an address that nobody can locate is said to be so', async () => {
  sandbox.control.world().addresses.length = 0;
  openApp();
  setAddresses({
    addressId: 'A1',
    addressLine1: '1 Nowhere',
    summaryLine: '1 Nowhere',
    metadata: { isDelivery: true },
  });
  openSearch();
  await press('1 Nowhere');
  await screen.findByText(/trouble locating your address/);
  expect(route()).toBe(ScreenNames.deliveryAddress);
});

test.each([
  ['has run out', -1, 2],
  ['still holds', 60, 1],
])('restaurants from before, whose quote %s', async (_, secondsLeft, expected) => {
  openApp();
  openSearch();
  await findOnMap('EH6 9ZZ', 'Salter Close', '40 Salter Close');
  await press('Confirm location');
  await screen.findByText('Leith Kitchen');
  act(() => navigationRef.goBack());

  const validUntil = new Date(Date.now() + secondsLeft * 1000).toISOString();
  const [kitchen] = search().closestStores ?? [];
  const success = { ...kitchen.deliveryQuote!.success!, validUntil };
  act(() => search().setClosestStores([{ ...kitchen, deliveryQuote: { success } }]));
  openSearch();
  await screen.findByText('Leith Kitchen');
  expect(searches()).toBe(expected);
});

test.each(['true', 'false'])(
  'with menu state saving %s a delivery can become a collection',
  async (enableMenuStateSaving) => {
    const app = openApp(enableMenuStateSaving);
    await deliverTo('SA1 1AA', 'High Street', '12 High Street');
    await waitFor(() => expect(route()).toBe(ScreenNames.menu));
    openSearch();
    await act(() => press('Change to Pick up'));
    await waitFor(() => expect(route()).toBe(ScreenNames.home));
    await waitFor(() => expect(app.current.alert).toBeUndefined());
    expect(app.current.order.modeType).not.toBe('Delivery');
  },
);

test('if the collection menu doesn’t load, the delivery keeps its basket and address', async () => {
  const app = openApp('false');
  await deliverTo('SA1 1AA', 'High Street', '12 High Street');
  await waitFor(() => expect(route()).toBe(ScreenNames.menu));
  const { item, config } = basketLine(1, 5);
  act(() => addItemToBasket(item, config));
  openSearch();
  sandbox.control.addFault({ path: '/dev/menus', times: 9, answer: { status: 500 } });
  await press('Change to Pick up');
  await act(() => press('Yes clear my order'));
  await waitFor(() => expect(app.current.alert).toBe('Error changing restaurant'));
  expect([route(), app.current.order.modeType]).toEqual([ScreenNames.home, 'Delivery']);
  expect(basketSelectors.getBasketItems(store.getState())).toHaveLength(1);
  expect(getOrderDestination().address?.postcode).toBe('SA1 1AA');
});

test('what was typed without reception is looked up when the customer comes back to it', async () => {
  openApp();
  openSearch();
  sandbox.control.addFault({ path: DELIVERY, answer: { status: 500 } });
  type('SA1 1AA');
  await waitFor(() => expect(sandbox.control.requests(DELIVERY)).toHaveLength(1));
  fireEvent(screen.getByPlaceholderText('Please enter your postcode'), 'focus');
  await screen.findByText(/^High Street/);
});

test('what was typed without reception is looked up when the connection is back', async () => {
  const loseAndReconnect = dropConnection();
  const app = openApp();
  openSearch();
  sandbox.control.addFault({ path: DELIVERY, answer: { status: 500 } });
  type('SA1 1AA');
  await waitFor(() => expect(app.current.alert).toBe('Whoops!'));
  await loseAndReconnect();
  await screen.findByText(/^High Street/);
});
