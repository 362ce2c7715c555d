import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { basketSlice } from '#/basket/basketSlice';
import { BasketValidationError } from '#/basket/service/OrderError';
import type { BasketService } from '#/basket/service/useBasketService';
import { store } from '#/core/globalStore/store';
import { userSlice } from '#/core/member/userSlice';
import { ScreenNames } from '#/core/ScreenNames';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';
import { navigationRef } from '#/navigation/navigationRef';
import type { RouteParams } from '#/navigation/routeParams';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import { AlertProvider } from '#/providers/AlertProvider';
import { LocationServiceDefaultGraphQLProvider } from '#/restaurants/addresses/LocationServiceProvider';
import { VexaDeliveryDefaultGraphQLProvider } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { AlertHost } from '#/screens/alerts/AlertHost';
import { BasketScreen } from '#/screens/basket/BasketScreen';

import { addProduct, sell } from '../../../jest/addProduct';
import { openServices } from '../../../jest/openServices';
import { pressTwice } from '../../../jest/pressTwice';
import { renderElementWithBasket } from '../../../jest/renderWithBasket';
import { RoutePlaceholder } from '../../../jest/RoutePlaceholder';
import { createMembers } from '../../../sandbox/data/members';
import { buildMenu } from '../../../sandbox/data/menu/buildMenu';
import { createFeatures } from '../../../sandbox/data/remoteConfig';
import { createRestaurants } from '../../../sandbox/data/restaurants';

const BURGER = 1001;
const BAG = 9001;

const [highStreet, , , , pierKiosk] = createRestaurants();
const [{ user: robin }] = createMembers();
const rule = mockDiscountInstance.mock_generateDiscount();
const blueLight = mockDiscountInstance.mock_generateDiscountInstance({ discountDetails: rule });

const sandbox = openServices();

const Stack = createNativeStackNavigator<RouteParams>();

const nextSteps = [
  ScreenNames.signUp,
  ScreenNames.checkoutStack,
  ScreenNames.serviceTypeSelect,
  ScreenNames.product,
] as const;

const validate = jest.fn<Promise<void>, Parameters<BasketService['validateCollectBasket']>>();

function openBasket(features = createFeatures()) {
  return renderElementWithBasket(
    <LocationServiceDefaultGraphQLProvider>
      <VexaDeliveryDefaultGraphQLProvider>
        <AlertProvider>
          <NavigationContainer ref={navigationRef}>
            <Stack.Navigator>
              <Stack.Screen name={ScreenNames.basket} component={BasketScreen} />
              {nextSteps.map((name) => (
                <Stack.Screen key={name} name={name} component={RoutePlaceholder} />
              ))}
            </Stack.Navigator>
          </NavigationContainer>
          <AlertHost />
        </AlertProvider>
      </VexaDeliveryDefaultGraphQLProvider>
    </LocationServiceDefaultGraphQLProvider>,
    {
      features,
      basketService: { validateCollectBasket: validate },
      discounts: { discountRules: [rule], refetch: async () => {} },
    },
  );
}

const pressCheckout = () =>
  act(async () => fireEvent.press(screen.getByRole('button', { name: /Go to checkout/ })));

beforeEach(() => {
  validate.mockReset().mockResolvedValue();
  resetBasketToDefault();
  sell(buildMenu('ClickAndCollect').items);
  store.dispatch(restaurantsSlice.setActiveRestaurant(highStreet));
  setOrderType('ClickAndCollect', 'TakeAway');
  store.dispatch(userSlice.setUser(robin));
  addProduct(BURGER, 4);
});

test.each([
  ['a guest', () => store.dispatch(userSlice.logout()), ScreenNames.signUp, { goBack: true }],
  [
    'an order without a service type',
    () => setOrderType('ClickAndCollect', undefined),
    ScreenNames.serviceTypeSelect,
    { basket: true },
  ],
  [
    'a takeaway without a bag',
    () => {},
    ScreenNames.checkoutStack,
    { screen: ScreenNames.bagCharge },
  ],
  [
    'a takeaway with a bag',
    () => addProduct(BAG),
    ScreenNames.checkoutStack,
    { screen: ScreenNames.collectCheckout },
  ],
  [
    'a meal to eat there',
    () => setOrderType('ClickAndCollect', 'DineIn'),
    ScreenNames.checkoutStack,
    { screen: ScreenNames.collectCheckout },
  ],
  [
    'a delivery',
    () => setOrderType('Delivery'),
    ScreenNames.checkoutStack,
    { screen: ScreenNames.deliveryCheckout, params: {} },
  ],
])('%s leads on to its own next step', async (_, prepare, name, params) => {
  prepare();
  openBasket();
  await pressCheckout();
  await waitFor(() => expect(navigationRef.getCurrentRoute()).toMatchObject({ name, params }));
});

test('two quick presses have the order checked once', async () => {
  let accept = () => {};
  validate.mockReturnValue(new Promise((resolve) => (accept = resolve)));
  store.dispatch(basketSlice.addDiscountToBasket(blueLight));
  openBasket();
  await pressCheckout();
  await pressCheckout();
  await act(async () => accept());
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.checkoutStack),
  );
  expect(validate).toHaveBeenCalledTimes(1);
});

test('two presses on "Edit" open one page', () => {
  openBasket();
  pressTwice(screen.getByText('Edit'));
  const opened = navigationRef.getRootState()?.routes.map(({ name }) => name);
  expect(opened).toEqual([ScreenNames.basket, ScreenNames.product]);
});

test.each([
  [
    'a member without a surname',
    () => store.dispatch(userSlice.setUser({ ...robin, lastName: '' })),
    /Last name is missing/,
  ],
  [
    'a connection that is lost',
    () => validate.mockRejectedValue(new Error('Network request failed')),
    /no response received/,
  ],
  [
    'a refusal for no discount',
    () => validate.mockRejectedValue(new BasketValidationError({ message: '', errors: [] })),
    /There’s a problem with your basket/,
  ],
  [
    'a restaurant that has closed early',
    () =>
      validate.mockRejectedValue(
        new BasketValidationError({ code: 'RestaurantClosed', message: '', errors: [] }),
      ),
    /The order type you’ve chosen is closed right now/,
  ],
  [
    'a restaurant that has closed',
    () => {
      store.dispatch(restaurantsSlice.setActiveRestaurant(pierKiosk));
      addProduct(BURGER, 4);
      validate.mockRejectedValue(new BasketValidationError({ message: '', errors: [] }));
    },
    /The order type you’ve chosen is closed right now/,
  ],
  [
    'a guest at a restaurant that has closed',
    () => {
      store.dispatch(restaurantsSlice.setActiveRestaurant(pierKiosk));
      store.dispatch(userSlice.logout());
    },
    /The order type you’ve chosen is closed right now/,
  ],
])('%s shows the customer what is wrong', async (_, prepare, message) => {
  prepare();
  store.dispatch(basketSlice.addDiscountToBasket(blueLight));
  openBasket();
  await pressCheckout();
  expect(await screen.findByText(message)).toBeOnTheScreen();
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.basket);
});

test('a reward that has ended leaves the basket with a word, and the next press leads on', async () => {
  const soldAs = { id: 'RW-1002', name: 'Free Fries', expiryDate: Date.now() - 1 };
  addProduct(1190, 1, { item: { isReward: true, soldAs } });
  openBasket();
  await pressCheckout();
  fireEvent.press(await screen.findByText('Ok'));
  expect([...store.getState().Basket.items.keys()]).toEqual([BURGER]);
  await pressCheckout();
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.checkoutStack),
  );
});

test('a guest learns that the restaurant has closed early before signing up', async () => {
  const { restaurants } = sandbox.control.world();
  Object.assign(restaurants[0], { status: 'unavailable' });
  store.dispatch(userSlice.logout());
  openBasket({ ...createFeatures(), enableMenuStateSaving: 'false' });
  await pressCheckout();
  expect(await screen.findByText(/The order type you’ve chosen is closed/)).toBeOnTheScreen();
  expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.basket);
});

test('a refused discount gives its reason, and goes without a question', async () => {
  const refusal = {
    id: rule.id,
    discountId: blueLight.discountId,
    translationKey: 'discount.usageLimitReaches',
  };
  validate.mockRejectedValueOnce(new BasketValidationError({ message: '', errors: [refusal] }));
  store.dispatch(basketSlice.addDiscountToBasket(blueLight));
  openBasket();
  await pressCheckout();
  expect(screen.getByText('You’ve reached the limit for using this discount')).toBeOnTheScreen();
  expect(screen.queryByText('Whoops!')).toBeNull();

  fireEvent.press(screen.getByRole('link', { name: 'Remove' }));
  expect(screen.getByText('Do you have a discount?')).toBeOnTheScreen();
  await pressCheckout();
  await waitFor(() =>
    expect(navigationRef.getCurrentRoute()?.name).toBe(ScreenNames.checkoutStack),
  );
});
