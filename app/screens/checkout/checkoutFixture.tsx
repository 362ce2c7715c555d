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
// As in the app, where all screens are loaded ahead.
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

export type Road = 'collect' | 'delivery';

export async function goToCheckout(road: Road) {
  const { collectCheckout, deliveryCheckout } = ScreenNames;
  const name = road === 'collect' ? collectCheckout : deliveryCheckout;
  act(() => navigationRef.navigate('checkout_stack', { screen: name }));
  await screen.findByText('Payment type', {}, { timeout: 4000 });
}

/** Opens the checkout for Robin with a few burgers in the basket. */
export async function openCheckout({ control }: Sandbox, road: Road) {
  jest.replaceProperty(steps, 'SHORTEST_STEP', 20 as never);
  jest.spyOn(network, 'onChange').mockImplementation((listen) => {
    const state = { isConnected: true, isInternetReachable: true, details: null };
    listen({ ...state, type: NetInfoStateType.other });
    return () => {};
  });

  const app = await openApp(
    <NavigationContainer ref={navigationRef}>
      <Root />
    </NavigationContainer>,
  );
  await app.signIn(control.world().members[0]);
  if (road === 'collect') await app.collectFrom('R101');
  else await app.deliverTo('SA1 1AA');
  act(() => addProduct(BURGER, 3));
  await goToCheckout(road);
  return app;
}

export const getRoute = () => navigationRef.getCurrentRoute()?.name;
