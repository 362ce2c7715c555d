import {
  createNavigationContainerRef,
  createStaticNavigation,
  type ParamListBase,
} from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { refreshBasket } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { basketSlice } from '#/basket/basketSlice';
import { convertBasketToOrder } from '#/basket/lines/orderLines';
import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import type { RemoteFeatures } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { ScreenNames } from '#/core/ScreenNames';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';
import { buildV10Menu } from '#/menu/buildMenu';
import type { ProductRouteParams } from '#/navigation/routeParams';
import { menuSlice } from '#/orderState/oneMenu/menuSlice';
import { setServiceType } from '#/orderState/oneMenu/orderType';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import { AlertProvider, useAlert } from '#/providers/AlertProvider';
import { LocationServiceDefaultGraphQLProvider } from '#/restaurants/addresses/LocationServiceProvider';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { ProductScreen } from '#/screens/product/ProductScreen';
import { Alert } from '#/ui-kit/components/modals/Alert';

import { addProduct, sell } from '../../../jest/addProduct';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';
import { RoutePlaceholder } from '../../../jest/RoutePlaceholder';
import { buildMenu } from '../../../sandbox/data/menu/buildMenu';
import { createRestaurants } from '../../../sandbox/data/restaurants';

const Navigation = createStaticNavigation(
  createNativeStackNavigator({
    screens: {
      [ScreenNames.menu]: RoutePlaceholder,
      [ScreenNames.product]: ProductScreen,
      [ScreenNames.serviceTypeSelect]: RoutePlaceholder,
      [ScreenNames.findARestaurant]: RoutePlaceholder,
      [ScreenNames.tabHome]: RoutePlaceholder,
    },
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

/** As links do. */
function goTo(params: ProductRouteParams) {
  act(() => navigation.navigate(ScreenNames.product, params, { pop: true }));
  pass(500);
}

function press(text: string | RegExp) {
  fireEvent.press(screen.getByText(text));
  pass(500);
}

const routeName = () => navigation.getCurrentRoute()?.name;

/** What the basket holds: "2 × House Burger 5.40". */
const basket = () =>
  basketSelectors
    .getBasketItems(store.getState())
    .map(({ item, config }) => `${config.quantity} × ${item.name} ${config.price.toFixed(2)}`);

const liveIn = (countryCode: string) =>
  act(() => useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode }));

function openMenu(file: ReturnType<typeof buildMenu>) {
  const menu = { ...file, menu: { channel: '', lastModifiedDate: '', menuUrl: '' } };
  store.dispatch(menuSlice.setActiveMenu(menu));
  store.dispatch({ type: 'V10_MENU', value: buildV10Menu(menu, 'ClickAndCollect') });
}

beforeEach(() => {
  jest.useFakeTimers();
  store.dispatch(basketSlice.resetBasket());
  openMenu(buildMenu('ClickAndCollect'));
  store.dispatch(restaurantsSlice.setActiveRestaurant(createRestaurants()[0]));
  setServiceType('TakeAway');
});
afterEach(() => {
  liveIn('GB');
  jest.useRealTimers();
});

test('a customised meal goes into the basket with its add-ons, and only once', () => {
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
  fireEvent.press(screen.getAllByLabelText(/^Increase quantity/)[1]);
  const confirm = screen.getByText('Add to order');
  fireEvent.press(confirm);
  fireEvent.press(confirm);
  // This press hits the page's own button while the drawer closes.
  press('Add to basket');
  pass(500);

  expect(basket()).toEqual(['1 × House Burger Meal 8.39', '2 × Garlic Mayo Dip 0.50']);
  const [meal, dip] = basketSelectors.getBasketItems(store.getState());
  expect(dip.item.parent).toEqual({ [meal.basketItemKey]: 2 });
  expect(routeName()).toBe(ScreenNames.serviceTypeSelect);
});

test.each([
  ['bacon', [], ['Add Bacon + 90p'], '+ 90p', '£5.40'],
  ['bacon in place of the cheddar', [], ['Add Bacon + 90p', 'No Cheddar'], '+ 90p', '£5.40'],
  ['the cheddar put back', ['No Cheddar'], ['No Cheddar'], undefined, '£4.50'],
])('the customise button tells what %s costs', (_, before, ticks, extra, price) => {
  openProduct({ posItemId: '1001' });
  if (before.length > 0) ['Customise', ...before, 'Update'].forEach(press);
  ['Customise', ...ticks].forEach(press);
  expect(screen.queryByText(/^\+ /)?.props.children).toBe(extra);
  press('Update');
  expect(screen.getByText(price)).toBeOnTheScreen();
});

test('what is ticked and unticked again is no change', () => {
  openProduct({ posItemId: '1001' });
  ['Customise', 'Add Bacon + 90p', 'Add Bacon + 90p', 'Back'].forEach(press);
  expect(screen.getByText('£4.50')).toBeOnTheScreen();
});

test('a line of the basket is changed in its place, and offers no upsells', () => {
  addProduct(1501, 2);
  addProduct(1101);
  const { basketItemKey } = basketSelectors.getBasketItems(store.getState())[0];
  openProduct({ posItemId: 1501, basketItemKey });
  fireEvent.press(screen.getByLabelText(/^Increase quantity/));
  press('Update basket');
  expect(basket()).toEqual(['3 × House Burger Meal 5.99', '1 × Fries 2.49']);
  expect(basketSelectors.getBasketItems(store.getState())[0].basketItemKey).toBe(basketItemKey);
  expect(routeName()).toBe(ScreenNames.menu);
});

test('a line that has lost its drink says so, and only that, and is for sale once edited', () => {
  openProduct({ posItemId: '1501' }, { upsells: 'false' });
  fireEvent.press(screen.getByLabelText('Customise House Burger'));
  ['No Cheddar', 'Update', 'Add to basket'].forEach(press);
  act(() => {
    sell(buildMenu('ClickAndCollect').items.filter(({ name }) => name !== 'Cola'));
    refreshBasket();
  });
  const [{ basketItemKey, item }] = basketSelectors.getBasketItems(store.getState());
  expect(item.isInvalid).toBe(true);

  goTo({ posItemId: 1501, basketItemKey });
  expect(screen.getByText(/Not possible any more: Cola\./)).toBeOnTheScreen();
  press('Update basket');
  expect(basketSelectors.getBasketItems(store.getState())[0].item.isInvalid).toBe(false);
  expect(convertBasketToOrder()[0].components).toMatchObject([
    { name: 'House Burger', modifiers: [{ name: 'Cheddar', quantity: 0 }] },
    { name: 'Fries' },
    { name: 'Cola Zero Sugar' },
  ]);
});

test('a menu that can’t leave the cheddar out says so before the burger is in the basket', () => {
  openProduct({ posItemId: '1001' });
  ['Customise', 'No Cheddar', 'Update', 'Add to basket'].forEach(press);
  screen.getByText('No, thanks');

  const { items } = buildMenu('ClickAndCollect');
  for (const { modifiers } of items.flatMap(({ modifierGroups = [] }) => modifierGroups)) {
    modifiers.splice(0, modifiers.length, ...modifiers.filter(({ name }) => name !== 'Cheddar'));
  }
  act(() => sell(items));
  pass(500);
  expect(screen.queryByText('No, thanks')).toBeNull();
  expect(screen.getByText(/Not possible any more: No Cheddar/)).toBeVisible();
  expect(basket()).toEqual([]);
});

test('extras follow the menu while the customer chooses from them', () => {
  openProduct({ posItemId: '1501' });
  press('Add to basket');
  screen.getAllByText('Add').forEach((button) => fireEvent.press(button));
  const { items, ...menu } = buildMenu('ClickAndCollect');
  const isDip = ({ name }: { name: string }) => name === 'Garlic Mayo Dip';
  const newer = items.map((item) => (item.posItemId === '1402' ? { ...item, price: 9 } : item));
  act(() => openMenu({ ...menu, items: newer.filter((item) => !isDip(item)) }));
  expect(screen.getByText('Not available any more: Garlic Mayo Dip')).toBeOnTheScreen();
  expect(screen.getByText('£9.00')).toBeOnTheScreen();

  act(() => openMenu({ ...menu, items: newer }));
  expect(screen.queryByText(/Not available any more/)).toBeNull();
  act(() => openMenu({ ...menu, items: newer.filter((item) => !isDip(item)) }));
  press('Add to order');
  expect(basket()).toHaveLength(3);
  expect(basket().filter((line) => line.includes('Dip'))).toHaveLength(1);
});

test('a product for lunch says when it is sold, and isn’t added before or after', () => {
  jest.setSystemTime(new Date('2026-03-04T13:59:00Z'));
  openProduct({ posItemId: '1050' }, { enableDisruptiveItems: 'true', upsells: 'false' });
  expect(screen.queryByText(/^Available/)).toBeNull();
  pass(60 * 60_000);
  expect(screen.getByText(/^Available tomorrow - 11:00 to 14:00/)).toBeOnTheScreen();
  press('Not available right now');
  expect(basket()).toEqual([]);
});

test('a free reward replaces what it was chosen over, and leaves the bag', () => {
  const discount = mockDiscountInstance.mock_generateDiscountInstance();
  const config = { ...basketSlice.initialState.config, bagTaxPosItemIds: [9001] };
  store.dispatch(basketSlice.setBasketConfig(config));
  addProduct(3002, 1, { item: { isOffer: true } });
  store.dispatch(basketSlice.addDiscountToBasket(discount));
  addProduct(9001);
  const itemToRemove = [basketSelectors.getBasketItems(store.getState())[0].basketItemKey];
  openProduct({ posItemId: '1190', isReward: true, itemToRemove, discountsToRemove: [discount] });
  expect(screen.getByText('FREE')).toBeOnTheScreen();
  press('Add to basket');
  expect(basket()).toEqual(['1 × Paper bag 0.05', '1 × Free Fries 0.00']);
  expect(store.getState().Basket.discounts).toEqual([]);
});

test('the offer that was pressed keeps its name, also when it is changed and the menu is new', () => {
  const soldAs = { id: 'OF-2004', name: 'Wrap Meal After Eight' };
  openProduct({ posItemId: '3002', isOffer: true, soldAs }, { upsells: 'false' });
  expect(screen.getByRole('header', { name: soldAs.name })).toBeOnTheScreen();
  press('Add to basket');
  act(refreshBasket);
  expect(basket()).toEqual(['1 × Wrap Meal After Eight 4.99']);

  const { basketItemKey } = basketSelectors.getBasketItems(store.getState())[0];
  goTo({ posItemId: 3002, isOffer: true, basketItemKey });
  expect(screen.getByRole('header', { name: soldAs.name })).toBeOnTheScreen();
});

test('a link to another product starts its page anew', () => {
  openProduct({ posItemId: '1101' });
  fireEvent.press(screen.getByLabelText(/^Increase quantity/));
  expect(screen.getByText('£4.98')).toBeOnTheScreen();
  goTo({ posItemId: '1104' });
  expect(screen.getByText('£2.70')).toBeOnTheScreen();
});

test('a restaurant is chosen first for each link, unless the customer goes back', () => {
  store.dispatch(restaurantsSlice.setActiveRestaurant({ ...createRestaurants()[0], refid: '' }));
  openProduct({ posItemId: '1101' });
  expect(routeName()).toBe(ScreenNames.findARestaurant);
  goTo({ posItemId: '1104' });
  expect(routeName()).toBe(ScreenNames.findARestaurant);
  act(() => navigation.goBack());
  pass(500);
  expect(routeName()).toBe(ScreenNames.menu);
});

test('the page of a product that the menu lacks says so and closes', () => {
  openProduct({ posItemId: '9999' });
  expect(routeName()).toBe(ScreenNames.menu);
  expect(screen.getByText(/unable to add the product/)).toBeOnTheScreen();
  press('Go back to home');
  expect(routeName()).toBe(ScreenNames.tabHome);
});

test('a restaurant that takes no orders says so in place of a price', () => {
  store.dispatch(
    restaurantsSlice.setActiveRestaurant({ ...createRestaurants()[0], judopayid: undefined }),
  );
  openProduct({ posItemId: '1001' });
  press('Mobile ordering currently unavailable');
  expect(screen.queryByText('£4.50')).toBeNull();
  expect(basket()).toEqual([]);
});

test('sizes are priced in the customer’s money', () => {
  liveIn('IE');
  openProduct({ posItemId: '1501' }, { enableGoLarge: 'true' });
  expect(screen.getByText('Just €1.00 extra')).toBeOnTheScreen();
});
