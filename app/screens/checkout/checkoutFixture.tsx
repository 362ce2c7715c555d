import { NetInfoStateType } from '@react-native-community/netinfo';
import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import { CommonActions, NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native/pure';

import { network } from '#/core/platform/device/network';
import { ScreenNames } from '#/core/ScreenNames';
import { closeApp, openApp } from '#/journeyFixture';
import { getSubscriptionHandlers } from '#/navigation/deepLinks/navigationLinking';
import { navigationRef } from '#/navigation/navigationRef';
import { setOnboardingComplete } from '#/navigation/onboardingFlag';
import { CreateCheckoutStack } from '#/navigation/stacks/CreateCheckoutStack';
import { ClearBasketQuestion } from '#/ordering/ClearBasketQuestion';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
// Loads the checkout's screens ahead, as the app does.
import '#/screens/checkout/checkoutScreens';
import * as steps from '#/screens/checkout/progress/createSteps';

import { addProduct } from '../../../jest/addProduct';
import { RoutePlaceholder } from '../../../jest/RoutePlaceholder';
import type { Sandbox } from '../../../sandbox/sandbox';

export { act, closeApp, fireEvent, screen, waitFor };

const Root = createNativeStackNavigator({
  screens: {
    tabs: createBottomTabNavigator({
      screens: { TabMenu: RoutePlaceholder, [ScreenNames.tabRecents]: RoutePlaceholder },
    }),
    [ScreenNames.checkoutStack]: CreateCheckoutStack,
    [ScreenNames.deliveryAddress]: RoutePlaceholder,
  },
}).getComponent();

/** The checkout's stack has no tabs, so the app goes back to them. */
const openTab = () =>
  navigationRef.dispatch(
    CommonActions.navigate('tabs', { screen: ScreenNames.tabRecents }, { pop: true }),
  );

const BURGER = 1003;

type Mode = 'collect' | 'delivery';

export async function goToCheckout(mode: Mode) {
  const { collectCheckout, deliveryCheckout } = ScreenNames;
  const name = mode === 'collect' ? collectCheckout : deliveryCheckout;
  act(() => navigationRef.navigate(ScreenNames.checkoutStack, { screen: name }));
  await screen.findByText('Payment type');
}

const listeners = new Set<Parameters<typeof network.onChange>[0]>();

/** The phone finds a network, or loses it. */
export function setConnected(isConnected: boolean) {
  const state = { isConnected, isInternetReachable: isConnected, details: null };
  act(() => listeners.forEach((tell) => tell({ ...state, type: NetInfoStateType.other })));
}

export const addBurgers = () => act(() => addProduct(BURGER, 3));

/** Opens the checkout for Robin with a few burgers in the basket. */
export async function openCheckout({ control }: Sandbox, mode: Mode) {
  jest.replaceProperty(steps, 'SHORTEST_STEP', 20 as never);
  jest.replaceProperty(steps, 'SUCCESS_TIME', 200 as never);
  jest.spyOn(network, 'onChange').mockImplementation((listen) => {
    listeners.add(listen);
    return () => listeners.delete(listen);
  });

  const app = await openApp(
    <NavigationContainer ref={navigationRef} onUnhandledAction={openTab}>
      <Root />
      <ClearBasketQuestion />
    </NavigationContainer>,
  );
  setConnected(true);
  await app.signIn(control.world().members[0]);
  if (mode === 'collect') await app.collectFrom('R101');
  else await app.deliverTo('SA1 1AA');
  addBurgers();
  await goToCheckout(mode);
  return app;
}

/** The quote has run out, and the service refuses another one. */
export const loseQuote = () =>
  act(() => useFindRestaurantStore.setState({ deliveryQuote: null, isQuoteRefused: true }));

/** Receives a link, by default one that would empty the basket; gives the list of links opened since. */
export async function receiveLink(path = `menu/product/${BURGER}?add`): Promise<string[]> {
  await setOnboardingComplete();
  const opened: string[] = [];
  const { onReceiveURL } = getSubscriptionHandlers((link) => opened.push(link));
  void onReceiveURL({ url: `doduzar://${path}` });
  return opened;
}

export const goBack = () => act(() => navigationRef.goBack());

export const getRoute = () => navigationRef.getCurrentRoute()?.name;
