import { NavigationContainer } from '@react-navigation/native';
import { fireEvent, screen, waitFor } from '@testing-library/react-native';

import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { useExperimentsStore } from '#/core/config/features/experimentsStore';
import { store } from '#/core/globalStore/store';
import { ScreenNames } from '#/core/ScreenNames';
import { openNestedRoute } from '#/navigation/actions/openNestedRoute';
import { navigationRef } from '#/navigation/navigationRef';
import { RecentOrdersContext } from '#/orders/recent/RecentOrdersProvider';
import type { useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { LocationServiceDefaultGraphQLProvider } from '#/restaurants/addresses/LocationServiceProvider';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { HomeScreenV2 } from '#/screens/home/HomeScreenV2';
import { OffersSectionTestID } from '#/screens/home/sliders/HomeScreenOffers';

import { appRoutes, placeholders } from '../../../jest/appRoutes';
import { basketLine } from '../../../jest/basketLine';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';

const Screens = appRoutes(
  {
    [ScreenNames.tabHome]: { [ScreenNames.home]: HomeScreenV2 },
    [ScreenNames.tabOrder]: placeholders(ScreenNames.menu),
    [ScreenNames.tabRecents]: placeholders(ScreenNames.recentOrders),
  },
  {},
);

const live = { order: { items: [{ posItemId: '1' }] } };

beforeAll(() => {
  const categories = [{ categoryId: 40, order: 6, name: 'Sides' }];
  store.dispatch(menuSlice.setActiveMenu({ items: [], categories }));
  const card = { image: 'https://pictures.example/1.png', title: 'Fries', extras: { id: 'sides' } };
  const variables = { home_screen_menu_categories: { data: [card] } };
  useExperimentsStore.getState().setExperimentData({ GB: { variables } });
});

async function openHome(
  activeOrders: object[],
  quantity: number,
  allowMultipleOrders = 'false',
  features = {},
) {
  resetBasketToDefault();
  const { item, config } = basketLine(1, 5);
  if (quantity > 0) addItemToBasket(item, config);
  const orders = { activeOrders } as unknown as ReturnType<typeof useRecentOrders>;
  const enableGreetingStartOrder = 'true';
  const enableHomeScreenMenuCategories = 'true';
  const { events } = renderElementWithBasket(
    <LocationServiceDefaultGraphQLProvider>
      <VexaDeliveryDefaultGraphQLProvider>
        <RecentOrdersContext value={orders}>
          <NavigationContainer ref={navigationRef} onUnhandledAction={openNestedRoute}>
            <Screens />
          </NavigationContainer>
        </RecentOrdersContext>
      </VexaDeliveryDefaultGraphQLProvider>
    </LocationServiceDefaultGraphQLProvider>,
    {
      features: {
        ...{ allowMultipleOrders, enableGreetingStartOrder, enableHomeScreenMenuCategories },
        ...features,
      },
    },
  );
  // The last section.
  await screen.findByText('Fries');
  return events;
}

const route = () => navigationRef.getCurrentRoute()?.name;

test.each([
  ['a filled basket', [], 'false', ScreenNames.menu, []],
  ['a live order', [live], 'false', ScreenNames.recentOrders, ['live_order_click']],
  ['a live order, where there may be several', [live], 'true', ScreenNames.menu, []],
])('"Order now" with %s', async (_, orders, several, wanted, more) => {
  const events = await openHome(orders, 1, several);
  fireEvent.press(screen.getByText('Order now'));
  expect(route()).toBe(wanted);
  expect(events.map(([name]) => name)).toEqual(['order_now_click', ...more]);
});

test('"Order now" with an empty basket asks how to order', async () => {
  await openHome([], 0);
  fireEvent.press(screen.getByText('Order now'));
  await screen.findByText('Order for Pickup');
});

test.each([
  ['on', 'true', 1],
  ['off, as there is no tab to lead to', 'false', 0],
])('offers on the home screen while the feature is %s', async (_, offers, sections) => {
  const features = { loyalty: 'true', enableLoggedOutOffersHomeScreen: 'true', offers };
  await openHome([], 0, 'false', features);
  // They are loaded apart from the rest.
  await waitFor(() => expect(screen.queryAllByTestId(OffersSectionTestID)).toHaveLength(sections));
});

test('a category leads to its place on the menu, whatever is on its way', async () => {
  const events = await openHome([live], 1);
  fireEvent.press(screen.getByText('Fries'));
  expect(route()).toBe(ScreenNames.menu);
  expect(useFindRestaurantStore.getState().goToMenuCategory).toBe('sides');
  expect(events).toMatchObject([
    ['menu_category_click', { category_id: 40, category_order: 6 }],
    ['button_click', { actionName: 'menu_category_click', categoryId: 40, name: 'Sides' }],
  ]);
});
