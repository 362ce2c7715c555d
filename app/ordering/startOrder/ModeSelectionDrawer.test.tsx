import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { useState } from 'react';
import type { PropsWithChildren } from 'react';
import { Text } from 'react-native';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { ScreenNames } from '#/core/ScreenNames';
import { openNestedRoute } from '#/navigation/actions/openNestedRoute';
import { navigationRef } from '#/navigation/navigationRef';
import { ModeSelectionDrawer } from '#/ordering/startOrder/ModeSelectionDrawer';
import { OrderModeDrawer } from '#/ordering/startOrder/OrderModeDrawer';
import type { RecentOrderEntry } from '#/orders/orderRecords';
import { RecentOrdersContext } from '#/orders/recent/RecentOrdersProvider';
import type { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useLocalisedRestaurantsStore } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { MenuProviderAdapter } from '#/orderState/MenuProviderAdapter';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import type { ModeType, ServiceType } from '#/orderState/orderTypes';
import { isDelivery } from '#/orderState/orderTypes';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { AlertProvider, useAlert } from '#/providers/AlertProvider';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { LocationServiceDefaultGraphQLProvider } from '#/restaurants/addresses/LocationServiceProvider';
import { getOrderDestination } from '#/restaurants/addresses/orderDestination';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { OnScreen } from '#/stories/OnScreen';

import { appRoutes, placeholders } from '../../../jest/appRoutes';
import { basketLine } from '../../../jest/basketLine';
import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';
import { createRestaurants } from '../../../sandbox/data/restaurants';

const Screens = appRoutes(
  {
    [ScreenNames.tabHome]: placeholders(ScreenNames.home, ScreenNames.serviceTypeSelect),
    [ScreenNames.tabOrder]: placeholders(ScreenNames.menu),
    [ScreenNames.tabRecents]: placeholders(ScreenNames.recentOrders),
  },
  placeholders(ScreenNames.deliveryAddress, ScreenNames.findARestaurant),
);

const sandbox = openServices();

function useApp() {
  return {
    ...useRestaurantsAdapter(),
    ...useOrderTypeAdapter(),
    menuMode: useV10MenuAdapter().modeType,
    alert: useAlert().alert?.header,
  };
}

function Screen({ children }: PropsWithChildren) {
  const [isOpen, setOpen] = useState(false);
  return (
    <NavigationContainer ref={navigationRef} onUnhandledAction={openNestedRoute}>
      <Screens />
      <Text onPress={() => setOpen(true)}>Start an order</Text>
      {isOpen ? <ModeSelectionDrawer displayModal closeModal={() => setOpen(false)} /> : null}
      {children}
    </NavigationContainer>
  );
}

const route = () => navigationRef.getCurrentRoute()?.name;
const basketSize = () => basketSelectors.getBasketItems(store.getState()).length;
const press = (text: string) => fireEvent.press(screen.getByText(text));

const withOrders = (...activeOrders: RecentOrderEntry[]) =>
  ({ activeOrders, refreshRecentOrders: async () => true }) as unknown as ReturnType<
    typeof useRecentOrders
  >;

type Start = { mode: ModeType; serviceType?: ServiceType; items: number };

async function openDrawer(
  start: Start,
  features: Record<string, string>,
  ...activeOrders: RecentOrderEntry[]
) {
  useFeaturesStore.getState().setFeatures(features);
  const Services = deliveryServices(sandbox, features);
  const wrapper = ({ children }: PropsWithChildren) => (
    <Services>
      <AlertProvider>
        <MenuProviderAdapter>
          <RecentOrdersContext value={withOrders(...activeOrders)}>
            <Screen>{children}</Screen>
          </RecentOrdersContext>
        </MenuProviderAdapter>
      </AlertProvider>
    </Services>
  );
  const { result: app } = renderHook(useApp, { wrapper });
  await act(() => app.current.setRestaurantMenu('R101'));
  if (isDelivery(start.mode)) await act(() => app.current.setRestaurantMenu('R102', 'Delivery'));
  act(() => {
    app.current.setOrderType(start.mode, start.serviceType);
    const { item, config } = basketLine(1, 5);
    if (start.items > 0) addItemToBasket(item, config);
  });
  press('Start an order');
  return app;
}

beforeEach(() => {
  resetBasketToDefault();
  useLocalisedRestaurantsStore.getState().reset();
});
afterEach(() => jest.useRealTimers());

const collection = { mode: 'ClickAndCollect', serviceType: 'TakeAway', items: 1 } as const;
const delivery = { mode: 'Delivery', items: 1 } as const;
const nothing = { ...collection, items: 0 };

describe.each([
  ['with a menu for each order mode', 'true'],
  ['with one menu for all', 'false'],
])('%s', (_, enableMenuStateSaving) => {
  test.each([
    ['a collection goes on', collection, 'Order for Pickup', false, ScreenNames.menu, 1],
    [
      'an empty basket is asked how',
      nothing,
      'Order for Pickup',
      false,
      ScreenNames.serviceTypeSelect,
      0,
    ],
    ['a delivery becomes a collection', delivery, 'Order for Pickup', true, ScreenNames.menu, 0],
    ['a delivery starts', nothing, 'Order for delivery', false, ScreenNames.deliveryAddress, 0],
    ['a collection ends', collection, 'Order for delivery', true, ScreenNames.deliveryAddress, 0],
  ])('%s', async (_name, start, card, isAsked, end, items) => {
    const app = await openDrawer(start, { enableMenuStateSaving });
    press(card);
    if (isAsked) {
      expect([route(), basketSize()]).toEqual([ScreenNames.home, 1]);
      press('Yes clear my order');
    }
    await waitFor(() => expect([route(), app.current.alert]).toEqual([end, undefined]));
    // It becomes a delivery once the search has led to a restaurant.
    expect([basketSize(), app.current.modeType]).toEqual([items, 'ClickAndCollect']);
    expect(screen.queryByText(card)).toBeNull();
    if (items > 0) expect(app.current.serviceType).toBe('TakeAway');
    expect(app.current.menuMode).toBe('ClickAndCollect');
  });
});

test('a delivery whose menu to collect from doesn’t load stays as it is', async () => {
  const app = await openDrawer(delivery, { enableMenuStateSaving: 'false' });
  sandbox.control.addFault({ path: '/dev/menus', times: 9, answer: { status: 500 } });
  press('Order for Pickup');
  press('Yes clear my order');
  await waitFor(() => expect(app.current.alert).toBe('Error changing restaurant'));
  expect([route(), app.current.modeType, basketSize()]).toEqual([ScreenNames.home, 'Delivery', 1]);

  sandbox.control.reset();
  press('Start an order');
  press('Order for Pickup');
  press('Yes clear my order');
  await waitFor(() => expect(route()).toBe(ScreenNames.menu));
  expect([app.current.menuMode, basketSize()]).toEqual(['ClickAndCollect', 0]);
});

test('a delivery from where nothing can be collected stays, and the next screen says so', async () => {
  const { restaurants } = sandbox.control.world();
  for (const restaurant of restaurants) {
    restaurant.orderModes = restaurant.orderModes?.filter(({ modeType }) => isDelivery(modeType));
  }
  const app = await openDrawer(delivery, { enableMenuStateSaving: 'false' });
  press('Order for Pickup');
  press('Yes clear my order');
  await waitFor(() => expect(route()).toBe(ScreenNames.serviceTypeSelect));
  expect([app.current.alert, app.current.modeType, basketSize()]).toEqual([
    undefined,
    'Delivery',
    1,
  ]);
});

test('a delivery that goes on keeps its address while another one is looked for', async () => {
  const [restaurant] = createRestaurants();
  const address = { summaryline: '12 High Street, Swansea, SA1 1AA' };
  await openDrawer(delivery, { enableMenuStateSaving: 'false' });
  act(() =>
    useFindRestaurantStore.setState({
      selectedStore: restaurant,
      selectedCustomerAddress: address,
    }),
  );
  press('Order for delivery');
  await waitFor(() => expect(route()).toBe(ScreenNames.deliveryAddress));
  act(() => useFindRestaurantStore.getState().setChosenAddress({ summaryline: 'Elsewhere' }));
  expect([getOrderDestination().address, basketSize()]).toEqual([address, 1]);
});

test('an order that is kept closes the drawer', async () => {
  const app = await openDrawer(collection, {});
  press('Order for delivery');
  press('Back to my order');
  expect(screen.queryByText('Order for delivery')).toBeNull();
  expect([route(), basketSize(), app.current.modeType]).toEqual([
    ScreenNames.home,
    1,
    'ClickAndCollect',
  ]);
});

test.each([
  ['stands in the way', 'false', 'View your live order', ScreenNames.recentOrders],
  ['doesn’t where several are allowed', 'true', 'Order for Pickup', ScreenNames.serviceTypeSelect],
])('a live order %s', async (_, allowMultipleOrders, button, end) => {
  const order = { modeType: 'ClickAndCollect', items: [] };
  await openDrawer(nothing, { allowMultipleOrders }, { order } as unknown as RecentOrderEntry);
  press(button);
  await waitFor(() => expect(route()).toBe(end));
  expect(screen.queryByText(button)).toBeNull();
});

test('a closed restaurant says when it opens, leads to another, and opens in time', () => {
  jest.useFakeTimers({ now: new Date('2026-03-04T10:29:40Z') });
  const canalBasin = createRestaurants().find(({ refid }) => refid === 'R108');
  if (canalBasin) store.dispatch(restaurantsSlice.setActiveRestaurant(canalBasin));
  const closeModal = jest.fn();
  renderElementWithBasket(
    <LocationServiceDefaultGraphQLProvider>
      <VexaDeliveryDefaultGraphQLProvider>
        <OnScreen container={navigationRef}>
          <OrderModeDrawer closeModal={closeModal} />
        </OnScreen>
      </VexaDeliveryDefaultGraphQLProvider>
    </LocationServiceDefaultGraphQLProvider>,
  );
  expect(screen.getByText('Canal Basin')).toBeOnTheScreen();
  expect(screen.getByText('Opens at 10:30')).toBeOnTheScreen();
  press('Change Restaurant');
  expect([closeModal.mock.calls.length, route()]).toEqual([1, ScreenNames.findARestaurant]);

  act(() => navigationRef.goBack());
  act(() => jest.advanceTimersByTime(30_000));
  expect(screen.queryByText('Canal Basin')).toBeNull();
  expect(screen.queryByText('Change Restaurant')).toBeNull();
});
