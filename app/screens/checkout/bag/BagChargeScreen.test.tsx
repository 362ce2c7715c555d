import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';
import { Text } from 'react-native';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { store } from '#/core/globalStore/store';
import { ScreenNames } from '#/core/ScreenNames';
import { navigationRef } from '#/navigation/navigationRef';
import type { RouteParams } from '#/navigation/routeParams';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { BagChargeScreen } from '#/screens/checkout/bag/BagChargeScreen';
import { useBagQuestion } from '#/screens/checkout/bag/useBagQuestion';

import { sell } from '../../../../jest/addProduct';
import { pressTwice } from '../../../../jest/pressTwice';
import { renderElementWithBasket } from '../../../../jest/renderWithBasket';
import { RoutePlaceholder } from '../../../../jest/RoutePlaceholder';
import { buildMenu } from '../../../../sandbox/data/menu/buildMenu';

const BAG = 9001;

const { items } = buildMenu('ClickAndCollect');
const Stack = createNativeStackNavigator<RouteParams>();

function Checkout() {
  useBagQuestion();
  return <Text>Pay now</Text>;
}

test('a checkout that turns to take-away asks for a bag, once, and stays as it was', async () => {
  setOrderType('ClickAndCollect', 'DineIn');
  renderElementWithBasket(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name={ScreenNames.checkoutStack}>
          {() => (
            <Stack.Navigator>
              <Stack.Screen name={ScreenNames.collectCheckout} component={Checkout} />
              <Stack.Screen name={ScreenNames.bagCharge} component={BagChargeScreen} />
            </Stack.Navigator>
          )}
        </Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { features: { bagTax: 'true' } },
  );
  const { key } = navigationRef.getCurrentRoute()!;
  act(() => void setOrderType('ClickAndCollect', 'TakeAway'));
  fireEvent.press(await screen.findByText('Yes, please'));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.key).toBe(key));
  expect(bags()).toEqual([[BAG, 1]]);
});

function askForBag() {
  renderElementWithBasket(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name={ScreenNames.bagCharge} component={BagChargeScreen} />
        <Stack.Screen name={ScreenNames.collectCheckout} component={RoutePlaceholder} />
      </Stack.Navigator>
    </NavigationContainer>,
  );
}

const bags = () =>
  basketSelectors
    .getBasketItems(store.getState())
    .map(({ item, config }) => [item.posItemId, config.quantity]);

/** The checkout has replaced the question, so going back leaves the checkout. */
const expectCheckout = () =>
  waitFor(() =>
    expect(navigationRef.getRootState()?.routes).toMatchObject([
      { name: ScreenNames.collectCheckout },
    ]),
  );

beforeEach(() => {
  resetBasketToDefault();
  sell(items);
});

test.each([
  ['Yes, please', [[BAG, 1]]],
  ['No, thanks', []],
])('"%s" counts once and leads to the checkout', async (answer, expected) => {
  askForBag();
  pressTwice(screen.getByText(answer));
  await expectCheckout();
  expect(bags()).toEqual(expected);
});

test('a restaurant without bags has nothing to ask', async () => {
  sell(items.filter(({ posItemId }) => Number(posItemId) !== BAG));
  askForBag();
  await expectCheckout();
  expect(bags()).toEqual([]);
});
