import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, screen, waitFor, within } from '@testing-library/react-native';
import { useReducer } from 'react';
import type { PropsWithChildren } from 'react';

import { store } from '#/core/globalStore/store';
import { links } from '#/core/platform/otherApps/links';
import { ScreenNames } from '#/core/ScreenNames';
import { addTranslations } from '#/core/texts/localizeString';
import { navigationRef } from '#/navigation/navigationRef';
import type { ServiceTypeSelectParams } from '#/navigation/routeParams';
import type { RecentOrderEntry } from '#/orders/orderRecords';
import { RecentOrdersContext, useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import {
  initialState,
  recentOrdersActions,
  recentOrdersReducer,
} from '#/orders/recent/recentOrdersState';
import { getServiceType, setOrderType } from '#/orderState/oneMenu/orderType';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import type { ServiceType } from '#/orderState/orderTypes';
import { LocationServiceDefaultGraphQLProvider } from '#/restaurants/addresses/LocationServiceProvider';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { ServiceTypeSelectScreen } from '#/screens/serviceType/ServiceTypeSelectScreen';

import { appRoutes, placeholders } from '../../../jest/appRoutes';
import { openServices } from '../../../jest/openServices';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';

const Screens = appRoutes(
  {
    [ScreenNames.tabHome]: {
      ...placeholders(ScreenNames.home, ScreenNames.basket),
      [ScreenNames.serviceTypeSelect]: ServiceTypeSelectScreen,
    },
    [ScreenNames.tabOrder]: placeholders(ScreenNames.menu, ScreenNames.basket),
  },
  placeholders(ScreenNames.findARestaurant, ScreenNames.deliveryAddress),
);

const LIVE = 'W1';

/** One live order from a restaurant that this phone doesn't know. */
function Orders({ children }: PropsWithChildren) {
  const entry = { webordernumber: LIVE, serviceType: 'DineIn', order: { refid: 'R114' } };
  const [state, dispatch] = useReducer(recentOrdersReducer, {
    ...initialState,
    activeOrders: [entry as RecentOrderEntry],
  });
  const orders = {
    ...useRecentOrders(),
    ...state,
    setServiceType: (number: string, serviceType: string) =>
      dispatch(recentOrdersActions.setServiceType(number, serviceType)),
    setOrderRestaurantInfo: (number: string, info: object) =>
      dispatch(recentOrdersActions.setOrderRestaurantInfo(number, info)),
  };
  return <RecentOrdersContext value={orders}>{children}</RecentOrdersContext>;
}

const sandbox = openServices();

/** Opens the choice above the home screen. */
function open(params: ServiceTypeSelectParams, refid?: string, serviceType?: ServiceType) {
  const chosen = sandbox.control.world().restaurants.find((one) => one.refid === refid);
  store.dispatch(
    restaurantsSlice.setActiveRestaurant(
      (chosen ?? {}) as Parameters<typeof restaurantsSlice.setActiveRestaurant>[0],
    ),
  );
  setOrderType('ClickAndCollect', serviceType);
  renderElementWithBasket(
    <LocationServiceDefaultGraphQLProvider>
      <VexaDeliveryDefaultGraphQLProvider>
        <Orders>
          <NavigationContainer ref={navigationRef}>
            <Screens />
          </NavigationContainer>
        </Orders>
      </VexaDeliveryDefaultGraphQLProvider>
    </LocationServiceDefaultGraphQLProvider>,
    { features: { collect: 'true', showAggregatorsAtOrderTypeSelectionScreen: 'true' } },
  );
  act(() => navigationRef.navigate(ScreenNames.serviceTypeSelect, params));
}

const route = () => navigationRef.getCurrentRoute()?.name;
const press = (name: string | RegExp) => fireEvent.press(screen.getByRole('button', { name }));
const choose = (name: RegExp) => fireEvent.press(screen.getByRole('radio', { name }));

test.each([
  ['the menu', { fromHome: true }, ScreenNames.menu],
  ['the basket', { toBasket: true }, ScreenNames.basket],
  ['the basket in its place', { fromMenu: true }, ScreenNames.basket],
  ['where the customer came from', {}, ScreenNames.home],
])('a choice leads to %s', (_, params, end) => {
  open({ basket: true, ...params }, 'R114');
  press('Select');
  expect(screen.getByText('Please select a service type to continue')).toBeOnTheScreen();
  choose(/Drive Thru/);
  press('Select');
  expect([route(), getServiceType(store.getState())]).toEqual([end, 'Drivethru']);
});

test('what was chosen at another restaurant has to be chosen anew', () => {
  open({ basket: true }, 'R113', 'Drivethru');
  press('Select');
  expect(screen.getByText('Please select a service type to continue')).toBeOnTheScreen();
  expect(route()).toBe(ScreenNames.serviceTypeSelect);
});

test.each([
  ['app', true, 'justeat://'],
  ['page', false, expect.stringContaining('/dev/pages/just-eat')],
])('an aggregator takes over in its %s', async (_, hasApp, address) => {
  jest.spyOn(links, 'canOpenURL').mockResolvedValue(hasApp);
  const openURL = jest.spyOn(links, 'openURL').mockResolvedValue();
  open({ basket: true, includeDelivery: true }, 'R112');
  choose(/Just Eat/);
  press('Take me to Just Eat');
  await waitFor(() => expect(openURL.mock.lastCall).toEqual([address]));
  expect([route(), getServiceType(store.getState())]).toEqual([ScreenNames.home, undefined]);
});

test('a live order from another restaurant offers that restaurant’s service types', async () => {
  open({ webordernumber: LIVE }, 'R113');
  fireEvent.press(await screen.findByRole('radio', { name: /Drive Thru/ }));
  expect(screen.getByText('Basin Street')).toBeOnTheScreen();
  press('Select');
  expect(route()).toBe(ScreenNames.home);

  act(() => navigationRef.navigate(ScreenNames.serviceTypeSelect, { webordernumber: LIVE }));
  expect(screen.getByRole('radio', { name: /Drive Thru/, checked: true })).toBeOnTheScreen();
});

test('a live order whose restaurant can’t be had says so', async () => {
  sandbox.control.addFault({ path: '/dev/api', times: 9, answer: { status: 500 } });
  open({ webordernumber: LIVE }, 'R113');
  await screen.findByText(/We can’t fetch your order details/);
});

test.each([
  ['Change Restaurant', ScreenNames.findARestaurant],
  ['Order for delivery', ScreenNames.deliveryAddress],
])('a restaurant that only delivers offers "%s"', (button, end) => {
  open({ basket: true }, 'R107');
  expect(screen.getByText(/can’t collect an order/)).toBeOnTheScreen();
  expect(screen.queryByText('Select')).toBeNull();
  press(button);
  expect(route()).toBe(end);
});

test('without a restaurant, the customer finds one first', () => {
  open({ basket: true });
  expect(route()).toBe(ScreenNames.findARestaurant);
  act(() => navigationRef.goBack());
  expect(route()).toBe(ScreenNames.home);
});

test('a service type that is called otherwise keeps its picture, and may have a longer title', () => {
  addTranslations({ serviceTypeSelect: { takeawayLabel: 'To go', 'To go': 'To go, in a bag' } });
  open({ basket: true }, 'R101');
  const card = screen.getByRole('radio', { name: /To go, in a bag/ });
  within(card).UNSAFE_getByProps({ name: 'artworkOne' });
});
