import {
  createNavigationContainerRef,
  createStaticNavigation,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { getBasketItems } from '#/basket/basketSelectors';
import { resetBasket } from '#/basket/basketSlice';
import type { RemoteFeatures } from '#/core/config/featuresStore';
import { store } from '#/core/globalStore/store';
import { buildV10Menu } from '#/menu/buildMenu';
import { setActiveMenu } from '#/menu/menuSlice';
import type { ProductRouteParams } from '#/navigation/routeParams';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';
import { AlertProvider, useAlert } from '#/providers/AlertProvider';
import { LocationServiceDefaultGraphQLProvider } from '#/restaurants/addresses/LocationServiceProvider';
import { setServiceType } from '#/restaurants/orderType/orderType';
import { setActiveRestaurant } from '#/restaurants/restaurantsSlice';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/VexaDeliveryProvider';
import { ProductScreen } from '#/screens/product/ProductScreen';
import { Alert } from '#/ui-kit/components/modals/Alert';

import { renderElementWithBasket } from '../../../jest/renderWithBasket';
import { buildMenu } from '../../../sandbox/data/menu/buildMenu';
import { createRestaurants } from '../../../sandbox/data/restaurants';

const Navigation = createStaticNavigation(
  createNativeStackNavigator({
    screens: { menu: RoutePlaceholder, pdp: ProductScreen, basket_service_type: RoutePlaceholder },
  }),
);

const navigation = createNavigationContainerRef<ParamListBase>();

const AppAlert = () => <Alert {...useAlert()} />;

const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

/** Opens a product's page above the menu. */
function openProduct(params: ProductRouteParams, features: RemoteFeatures = {}) {
  const surroundings = renderElementWithBasket(
    <AlertProvider>
      <LocationServiceDefaultGraphQLProvider>
        <VexaDeliveryDefaultGraphQLProvider>
          <Navigation ref={navigation} />
        </VexaDeliveryDefaultGraphQLProvider>
      </LocationServiceDefaultGraphQLProvider>
      <AppAlert />
    </AlertProvider>,
    { features: { collect: 'true', upsells: 'true', calories: 'true', ...features } },
  );
  goTo(params);
  return surroundings;
}

function goTo(params: ProductRouteParams) {
  act(() => navigation.navigate('pdp', params));
  pass(500);
}

function press(text: string | RegExp) {
  fireEvent.press(screen.getByText(text));
  pass(500);
}

const routeName = () => navigation.getCurrentRoute()?.name;

/** What the basket holds: "2 × House Burger 5.40". */
const basket = () =>
  getBasketItems(store.getState()).map(
    ({ item, config }) => `${config.quantity} × ${item.name} ${config.price.toFixed(2)}`,
  );

beforeEach(() => {
  jest.useFakeTimers();
  const menu = {
    ...buildMenu('ClickAndCollect'),
    menu: { channel: '', lastModifiedDate: '', menuUrl: '' },
  };
  store.dispatch(resetBasket());
  store.dispatch(setActiveMenu(menu));
  store.dispatch({ type: 'V10_MENU', value: buildV10Menu(menu, 'ClickAndCollect') });
  store.dispatch(setActiveRestaurant(createRestaurants()[0]));
  setServiceType('TakeAway');
});
afterEach(() => jest.useRealTimers());

test('a meal made the customer’s own goes into the basket with its extras, and only once', () => {
  setServiceType(undefined);
  openProduct({ posItemId: '1501' });
  press('Large');
  fireEvent.press(screen.getByLabelText('Swap Large Fries'));
  press('Large Sweet Potato Fries + 50p');
  press('Update your meal');
  fireEvent.press(screen.getByLabelText('Customise House Burger'));
  press('Add Bacon + 90p');
  press('Update');

  press('Add to basket');
  fireEvent.press(screen.getAllByText('Add')[0]);
  fireEvent.press(screen.getAllByLabelText('Increase quantity')[1]);
  const confirm = screen.getByText('Add to order');
  fireEvent.press(confirm);
  fireEvent.press(confirm);
  pass(500);

  expect(basket()).toEqual(['1 × House Burger Meal 8.39', '2 × Garlic Mayo Dip 0.50']);
  const [meal, dip] = getBasketItems(store.getState());
  expect(dip.item.parent).toEqual({ [meal.basketItemKey]: 2 });
  expect(routeName()).toBe('basket_service_type');
});
