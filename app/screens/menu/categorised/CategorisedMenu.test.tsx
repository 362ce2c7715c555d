import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { DateTime } from 'luxon';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { useExperimentsStore } from '#/core/config/features/experimentsStore';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { getUserCountryCode } from '#/core/market/country';
import { userSlice } from '#/core/member/userSlice';
import { deviceLocation } from '#/core/platform/device/location';
import { ScreenNames } from '#/core/ScreenNames';
import { navigationRef } from '#/navigation/navigationRef';
import type { RouteParams } from '#/navigation/routeParams';
import type { RecentOrderEntry } from '#/orders/orderRecords';
import { RecentOrdersContext } from '#/orders/recent/RecentOrdersProvider';
import type { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { setLocalisedRefid } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useMenuStore } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { MenuProviderAdapter } from '#/orderState/MenuProviderAdapter';
import type { ModeType } from '#/orderState/orderTypes';
import { PROMOTIONS_CONTEXT_DEFAULT, PromotionsContext } from '#/promotions/PromotionsProvider';
import type { PromotionItem } from '#/promotions/promotionTypes';
import { AlertProvider } from '#/providers/AlertProvider';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { LocationServiceDefaultGraphQLProvider } from '#/restaurants/addresses/LocationServiceProvider';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { AlertHost } from '#/screens/alerts/AlertHost';
import { CategorisedMenuProductScreen } from '#/screens/menu/categorised/CategorisedMenuProductScreen';
import { CategorisedMenuScreen } from '#/screens/menu/categorised/CategorisedMenuScreen';
import { RestaurantInformation } from '#/screens/menu/categorised/information/RestaurantInformation';

import { addProduct } from '../../../../jest/addProduct';
import { renderElementWithBasket } from '../../../../jest/renderWithBasket';
import { RoutePlaceholder } from '../../../../jest/RoutePlaceholder';
import { createExperiments } from '../../../../sandbox/data/experiments';
import { createMembers } from '../../../../sandbox/data/members';
import { buildMenu } from '../../../../sandbox/data/menu/buildMenu';
import { createFeatures } from '../../../../sandbox/data/remoteConfig';
import { createRestaurants } from '../../../../sandbox/data/restaurants';

const restaurants = createRestaurants();
const [{ user: robin }] = createMembers();

const validations = [{ type: 'MINIMUM_SPEND', value: 15, message: 'Spend more' }];
const offer = {
  id: 'O1',
  posItemId: '3001',
  name: 'Meal for Two',
  isOffer: true,
  isReward: false,
  isInMenu: true,
  channels: ['All'],
  detail: { displayPrice: '9.99' },
  validations,
} as unknown as PromotionItem;

const noOrders = { activeOrders: [] as RecentOrderEntry[] } as ReturnType<typeof useRecentOrders>;

const Stack = createNativeStackNavigator<RouteParams>();

const nextSteps = [ScreenNames.product, ScreenNames.signUp] as const;

function openMenu({ offers = [] as PromotionItem[] } = {}) {
  const features = { ...createFeatures(), enableMenuStateSaving: 'true' };
  useFeaturesStore.getState().setFeatures(features);
  return renderElementWithBasket(
    <PromotionsContext value={{ ...PROMOTIONS_CONTEXT_DEFAULT, offers }}>
      <LocationServiceDefaultGraphQLProvider>
        <VexaDeliveryDefaultGraphQLProvider>
          <AlertProvider>
            <RecentOrdersContext value={noOrders}>
              <MenuProviderAdapter>
                <NavigationContainer ref={navigationRef}>
                  <Stack.Navigator>
                    <Stack.Screen name={ScreenNames.menu} component={CategorisedMenuScreen} />
                    <Stack.Screen
                      name={ScreenNames.categorisedMenuProduct}
                      component={CategorisedMenuProductScreen}
                    />
                    <Stack.Screen
                      name={ScreenNames.restaurantInformation}
                      component={RestaurantInformation}
                    />
                    {nextSteps.map((name) => (
                      <Stack.Screen key={name} name={name} component={RoutePlaceholder} />
                    ))}
                  </Stack.Navigator>
                </NavigationContainer>
              </MenuProviderAdapter>
            </RecentOrdersContext>
            <AlertHost />
          </AlertProvider>
        </VexaDeliveryDefaultGraphQLProvider>
      </LocationServiceDefaultGraphQLProvider>
    </PromotionsContext>,
    { features },
  );
}

function chooseRestaurant(refid: string, mode: ModeType = 'ClickAndCollect') {
  const restaurant = restaurants.find((each) => each.refid === refid);
  if (restaurant) useRestaurantsStore.getState().setRestaurant(mode, restaurant, 1e9);
  setLocalisedRefid(mode, refid);
}

beforeEach(() => {
  // At the next minute the menu may change, and is searched anew.
  jest.useFakeTimers({ now: DateTime.now().startOf('minute').toMillis() });
  jest.spyOn(deviceLocation, 'requestPermission').mockResolvedValue('denied');
  jest.spyOn(deviceLocation, 'getPosition').mockRejectedValue(new Error('No position'));
  const metadata = { channel: '', lastModifiedDate: '', menuUrl: '/R101-ClickAndCollect.json' };
  useMenuStore
    .getState()
    .setCollectRestaurantMenu({ ...buildMenu('ClickAndCollect'), menu: metadata });
  useOrderModeAndServiceTypeStore.getState().setModeType('ClickAndCollect');
  chooseRestaurant('R101');
  resetBasketToDefault();
  store.dispatch(userSlice.setUser(robin));
});
afterEach(() => jest.useRealTimers());

const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

const openSearch = () => fireEvent.press(screen.getByRole('button', { name: 'Search our menu' }));

const search = (text: string) =>
  fireEvent.changeText(screen.getByPlaceholderText('Search our menu'), text);

test('a category leads to its products, and a product to its page', async () => {
  openMenu();
  fireEvent.press(screen.getByRole('button', { name: 'Wraps' }));
  fireEvent.press(screen.getByRole('button', { name: /Crispy Ranch Wrap/ }));
  await pass(1000);
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: ScreenNames.product,
    params: { posItemId: '1301' },
  });
});

test('a category that the menu lacks leads to the menu', async () => {
  openMenu();
  act(() => navigationRef.navigate(ScreenNames.categorisedMenuProduct, { categoryId: '99999' }));
  await pass(0);
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.menu);
});

test('a search waits for a pause after the fourth letter, and the categories come back', async () => {
  const { events } = openMenu();
  openSearch();
  search('hou');
  await pass(1000);
  expect(screen.getByText('Wraps')).toBeTruthy();

  search('house b');
  await pass(200);
  search('house burger');
  await pass(299);
  expect(screen.getByText('Wraps')).toBeTruthy();
  await pass(1);
  expect(screen.queryByText('Wraps')).toBeNull();
  expect(screen.getByText('House Burger')).toBeTruthy();
  expect(events.filter(([name]) => name === 'search_v2_searched')).toHaveLength(1);

  search('nothing like it');
  await pass(300);
  expect(screen.getByText('No search results found')).toBeTruthy();
  // "Cancel" also drops a search that has yet to begin.
  search('house burger');
  fireEvent.press(screen.getByText('Cancel'));
  await pass(300);
  expect(screen.getByText('Wraps')).toBeTruthy();
});

test('an offer that a member finds keeps its rules', async () => {
  openMenu({ offers: [offer] });
  openSearch();
  search('meal for two');
  await pass(300);
  fireEvent.press(screen.getByText('Meal for Two'));
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: ScreenNames.product,
    params: { posItemId: '3001', isOffer: true, validations },
  });
});

test('a guest signs up for an offer first, also for one that was searched for', async () => {
  store.dispatch(userSlice.logout());
  useExperimentsStore.setState({ experimentData: createExperiments() });
  openMenu();
  openSearch();
  search('meal for two');
  await pass(300);
  fireEvent.press(screen.getByText('Meal for Two'));
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.signUp);
});

test('the toggle asks before a change that costs the basket', async () => {
  openMenu();
  await pass(0);
  act(() => addProduct(1301));
  const mode = () => useOrderModeAndServiceTypeStore.getState().modeType;
  const toDelivery = () => fireEvent.press(screen.getByRole('radio', { name: 'Delivery' }));
  toDelivery();
  fireEvent.press(screen.getByText('Back to my order'));
  expect([mode(), basketSelectors.getBasketItems(store.getState())]).toEqual([
    'ClickAndCollect',
    [expect.anything()],
  ]);

  toDelivery();
  fireEvent.press(screen.getByText('Yes clear my order'));
  expect([mode(), basketSelectors.getBasketItems(store.getState())]).toEqual(['Delivery', []]);
  // There is no menu without an address.
  expect(screen.getByRole('button', { name: 'Enter your address or postcode' })).toBeTruthy();
});

test('the notice about a restaurant abroad closes, even if nothing could be loaded', async () => {
  openMenu();
  await pass(0);
  act(() => chooseRestaurant('R110'));
  expect(screen.getByText('ROAD TRIP!')).toBeTruthy();
  jest.useRealTimers();
  await waitFor(() => expect(screen.queryByText('ROAD TRIP!')).not.toBeOnTheScreen());
  expect(getUserCountryCode()).toBe('IE');
});

test('the phone is asked for its position each time, but the customer once', async () => {
  openMenu();
  expect(screen.queryByText(/Share your location/)).toBeNull();
  await pass(0);
  expect(screen.getByText(/Share your location/)).toBeTruthy();

  const asked = jest.mocked(deviceLocation.getPosition).mock.calls.length;
  fireEvent.press(screen.getByRole('button', { name: 'Wraps' }));
  await pass(0);
  act(() => navigationRef.goBack());
  await pass(0);
  expect(deviceLocation.getPosition).toHaveBeenCalledTimes(asked + 1);
  expect(jest.mocked(deviceLocation.requestPermission).mock.calls.length).toBeLessThan(2);
});

test('a customer whose phone takes ten seconds to find itself isn’t told to share the location', async () => {
  jest.mocked(deviceLocation.getPosition).mockImplementation(async ({ timeout }) => {
    if (timeout <= 10_000) throw new Error('Location request timed out');
    return { coords: { ...restaurants[0].geolocation, accuracy: 65 } };
  });
  openMenu();
  await pass(0);
  expect(screen.queryByText(/Share your location/)).toBeNull();
});

test('the sheet of a delivery tells the hours of the restaurant that delivers', async () => {
  // Closed altogether.
  chooseRestaurant('R106');
  chooseRestaurant('R101', 'Delivery');
  useFindRestaurantStore.getState().setChosenAddress({ postcode: 'SA1 1AA' });
  openMenu();
  await pass(0);
  fireEvent.press(screen.getByText('Temple Arches'));
  expect(screen.getByText('COLLECT FROM:')).toBeTruthy();
  expect(screen.queryByText('RESTAURANT OPENING HOURS')).toBeNull();

  act(() => navigationRef.goBack());
  fireEvent.press(screen.getByRole('radio', { name: 'Delivery' }));
  fireEvent.press(screen.getByText('SA1 1AA'));
  expect(screen.getByText('DELIVERY TO:')).toBeTruthy();
  expect(screen.getByText('RESTAURANT OPENING HOURS')).toBeTruthy();
  await pass(0);
});
