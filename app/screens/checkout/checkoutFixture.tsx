import { NetInfoStateType } from '@react-native-community/netinfo';
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native/pure';

import { network } from '#/core/platform/network';
import { ScreenNames } from '#/core/ScreenNames';
import { closeApp, openApp } from '#/journeyFixture';
import { navigationRef } from '#/navigation/navigationRef';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';
import { CreateCheckoutStack } from '#/navigation/stacks/CreateCheckoutStack';
// As if it had been loaded ahead.
import '#/screens/checkout/checkoutScreens';
import * as steps from '#/screens/checkout/progress/createSteps';

import { addProduct } from '../../../jest/addProduct';
import type { Sandbox } from '../../../sandbox/sandbox';

export { act, closeApp, fireEvent, screen, waitFor };

const Root = createNativeStackNavigator({
  screens: {
    basket: RoutePlaceholder,
    TabRecents: RoutePlaceholder,
    checkout_stack: CreateCheckoutStack,
  },
}).getComponent();

const BURGER = 1003;

/** Opens the checkout for Robin with a burger in the basket. */
export async function openCheckout({ control }: Sandbox) {
  jest.replaceProperty(steps, 'SHORTEST_STEP', 20 as never);
  jest.spyOn(network, 'onChange').mockImplementation((listen) => {
    listen({
      type: NetInfoStateType.other,
      isConnected: true,
      isInternetReachable: true,
      details: null,
    });
    return () => {};
  });
  const app = await openApp(
    <NavigationContainer ref={navigationRef}>
      <Root />
    </NavigationContainer>,
  );
  await app.signIn(control.world().members[0]);
  await app.collectFrom('R101');
  act(() => addProduct(BURGER));
  await goToCheckout();
  return app;
}

export async function goToCheckout() {
  act(() => navigationRef.navigate('checkout_stack', { screen: ScreenNames.collectCheckout }));
  await screen.findByText('Payment type', {}, { timeout: 4000 });
}

export const getRoute = () => navigationRef.getCurrentRoute()?.name;
