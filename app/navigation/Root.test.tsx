import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { Linking } from 'react-native';
import { ScreenStackItem } from 'react-native-screens';

import { AppWrapper } from '#/AppWrapper';
import { addItemToBasket, resetBasketToDefault } from '#/basket/basketOperations';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { beginSession } from '#/core/member/beginSession';
import { userSlice } from '#/core/member/userSlice';
import { marketingSdk } from '#/core/platform/sdks/marketingSdk';
import { RestClient } from '#/core/rest/RestClient';
import { ScreenNames } from '#/core/ScreenNames';
import { delay } from '#/core/time/delay';
import { navigationRef } from '#/navigation/navigationRef';
import { setOnboardingComplete } from '#/navigation/onboardingFlag';
import { trackedName } from '#/navigation/Root';
import { resetTabs } from '#/navigation/tabs/resetTabs';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { setActiveRestaurant } from '#/orderState/oneMenu/activeRestaurant';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { isDelivery } from '#/orderState/orderTypes';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import { SplashScreenTestId } from '#/screens/splash/SplashScreen';
import * as startUp from '#/startUp/useStartUp';

import { basketLine } from '../../jest/basketLine';
import { message } from '../../sandbox/data/contentCards';

type State = { index?: number; routes: { name: string; state?: State }[] };

/** The open routes from the root stack inwards, such as "NavigationStack(Tabs(TabMore(more)))". */
function outline({ index = 0, routes }: State): string {
  const open = routes.some(({ name }) => name === ScreenNames.tabHome) ? [routes[index]] : routes;
  return open.map(({ name, state }) => (state ? `${name}(${outline(state)})` : name)).join(' ');
}

const openRoutes = () => outline(navigationRef.getRootState() ?? { routes: [] });

/** Takes a step and waits until the screen or dialog that it opens has settled. */
async function follow(step: () => void) {
  // `act` would wait for a promise that the step returns, which may need another `act` to settle.
  act(() => void step());
  await act(() => delay(400));
}

async function openSplash(features: Record<string, string> = {}) {
  // No service answers here, so the features stay as they are set.
  RestClient.httpInstance.defaults.baseURL = 'http://localhost:1';
  useFeaturesStore.getState().setFeatures({ loyalty: 'true', offers: 'true', ...features });
  await setOnboardingComplete();
  render(<AppWrapper />);
  // The tabs are drawn ahead, behind the splash.
  await screen.findByTestId('Tabs:home', { includeHiddenElements: true });
}

const waitForTabs = () => waitFor(() => expect(openRoutes()).toContain('Tab'));

async function openTabs(features?: Record<string, string>) {
  jest.replaceProperty(startUp, 'LOADING_TIME', 50 as never);
  await openSplash(features);
  await waitForTabs();
}

afterEach(() => jest.restoreAllMocks());

const tabs = (open: string) => `NavigationStack(Tabs(${open}))`;

describe('a press on a tab', () => {
  afterEach(() => act(resetBasketToDefault));

  test.each([
    ['home', 'an empty basket', 0, 'TakeAway', 'TabHome(home_screen)', null],
    ['home', 'a collection', 1, 'TakeAway', 'TabHome(home_screen)', null],
    ['home', 'an empty delivery', 0, 'Delivery', 'TabHome(home_screen)', null],
    ['home', 'a delivery', 1, 'Delivery', 'TabMore(more help)', 'Yes clear my order'],
    [ScreenNames.menu, 'an empty basket', 0, 'TakeAway', 'TabMore(more help)', 'Order for Pickup'],
    [ScreenNames.menu, 'a collection', 1, 'TakeAway', 'TabOrder(menu)', null],
    [ScreenNames.recentOrders, 'an empty basket', 0, 'TakeAway', 'TabRecents(orders)', null],
  ] as const)('"%s" with %s', async (tab, _, quantity, serviceType, open, overlay) => {
    await openTabs();
    act(() => {
      const { item, config } = basketLine(1, 5);
      if (quantity > 0) addItemToBasket(item, config);
      setOrderType(isDelivery(serviceType) ? 'Delivery' : 'ClickAndCollect', serviceType);
      navigationRef.navigate(ScreenNames.help);
    });

    await follow(() => fireEvent.press(screen.getByTestId(`Tabs:${tab}`)));

    expect(openRoutes()).toBe(tabs(open));
    if (overlay) expect(screen.getAllByText(overlay)).toBeTruthy();
  });

  test('"menu" leads back to the menu as it was left', async () => {
    await openTabs();
    await follow(() => navigationRef.navigate(ScreenNames.menu));
    const menu = navigationRef.getCurrentRoute()?.key;
    await follow(() => navigationRef.navigate(ScreenNames.basket));
    await follow(() => navigationRef.navigate(ScreenNames.help));
    act(() => {
      const { item, config } = basketLine(1, 5);
      addItemToBasket(item, config);
    });

    await follow(() => fireEvent.press(screen.getByTestId('Tabs:menu')));

    expect(openRoutes()).toBe(tabs('TabOrder(menu)'));
    expect(navigationRef.getCurrentRoute()?.key).toBe(menu);
  });
});

test.each([
  ['one menu', 'false'],
  ['a menu for each order mode', 'true'],
])('Home starts over once a delivery is given up, with %s', async (_, enableMenuStateSaving) => {
  await openTabs({ enableMenuStateSaving });
  act(() => {
    const { item, config } = basketLine(1, 5);
    addItemToBasket(item, config);
    setOrderType('Delivery');
    useOrderModeAndServiceTypeStore.getState().setModeType('Delivery');
    navigationRef.navigate(ScreenNames.help);
  });
  await follow(() => fireEvent.press(screen.getByTestId('Tabs:home')));
  await follow(() => fireEvent.press(screen.getByText('Yes clear my order')));
  expect(openRoutes()).toBe(tabs('TabHome(home_screen)'));
  const { Basket } = store.getState();
  expect(Basket.items.size).toBe(0);
  const { getServiceType } = useOrderModeAndServiceTypeStore.getState();
  const active = enableMenuStateSaving === 'true' ? getServiceType() : Basket.serviceType;
  expect(active).toBeUndefined();
});

test.each([
  ['with the Offers tab', 'true', 'TabOffers(offers)'],
  ['without the Offers tab', 'false', 'TabOrder(menu basket)'],
])('a reset to the offers %s shows a tab that is there, uncovered', async (_, offers, open) => {
  await openTabs({ offers });
  const { item, config } = basketLine(1, 5);
  act(() => addItemToBasket(item, config));
  await follow(() => navigationRef.navigate(ScreenNames.basket));
  await follow(() => navigationRef.navigate(ScreenNames.checkoutStack));
  expect(openRoutes()).toBe(`${tabs('TabOrder(menu basket)')} checkout_stack(basket_payment)`);

  await follow(() => resetTabs(ScreenNames.tabOffers));
  expect(openRoutes()).toBe(tabs(open));
});

test('tabs drawn beneath the splash do nothing before it ends', async () => {
  await openSplash();
  expect(screen.getByTestId(SplashScreenTestId)).toBeTruthy();
  expect(openRoutes()).toBe(ScreenNames.rootStack);
  await waitForTabs();
  expect(screen.queryByTestId(SplashScreenTestId)).toBeNull();
});

test('messages that arrive behind the splash are counted on the More tab after it', async () => {
  const addListener = jest.spyOn(marketingSdk, 'addListener');
  const tokens = { token: 'short', permanentToken: 'permanent' };
  await act(() => beginSession(tokens, { externaluserid: 'M1001' }));
  await openSplash({ messageCentre: 'true' });
  // The features come first, and have the tabs drawn once more.
  act(() => useFeaturesStore.getState().setFeatures({ messageCentre: 'true' }));
  const [, receive] = addListener.mock.lastCall!;
  act(() => receive({ cards: [message('one', -1), message('two', -2)] }));
  expect(openRoutes()).toBe(ScreenNames.rootStack);
  await waitForTabs();
  expect(screen.getByText('2')).toBeOnTheScreen();
  act(() => void store.dispatch(userSlice.logout()));
});

test('a screen asked for during the splash is the first one after it', async () => {
  await openSplash();
  act(() => navigationRef.navigate(ScreenNames.recentOrders));
  await waitForTabs();
  expect(openRoutes()).toBe(tabs('TabRecents(orders)'));
});

test('a web page opened from a form leads back to it', async () => {
  await openTabs();
  const registrationDetails = { signUpType: 'email' } as const;
  await follow(() => navigationRef.navigate(ScreenNames.signUpEmail, { registrationDetails }));
  await follow(() => navigationRef.navigate(ScreenNames.webView, { title: 'TERMS & CONDITIONS' }));
  await follow(() => navigationRef.goBack());
  expect(openRoutes()).toBe(`${tabs('TabHome(home_screen)')} registration_signup_email`);
});

test.each([
  ['the tabs', [], 'push'],
  ['a modal', [ScreenNames.signUp], 'fullScreenModal'],
  ['a card over a modal', [ScreenNames.signUp, ScreenNames.deliveryAddress], 'fullScreenModal'],
] as const)('the finder covers %s', async (_, below, presentation) => {
  await openTabs();
  for (const name of [...below, ScreenNames.findARestaurant] as const) {
    await follow(() => navigationRef.navigate(name as ScreenNames.findARestaurant));
  }
  const finder = navigationRef.getRootState()?.routes.at(-1);
  expect(finder?.name).toBe(ScreenNames.findARestaurant);
  expect(
    screen.UNSAFE_getAllByType(ScreenStackItem).find(({ props }) => props.screenId === finder?.key)
      ?.props.stackPresentation,
  ).toBe(presentation);
});

test('links open after the app was drawn anew under the news of an ended session', async () => {
  await openTabs();
  act(() => void store.dispatch(userSlice.setInvalidToken()));
  await screen.findByText('Session Expired');
  screen.unmount();

  const addListener = jest.spyOn(Linking, 'addEventListener');
  await openTabs();
  const [, receive] = addListener.mock.lastCall!;
  await follow(() => receive({ url: 'doduzar://more/help' }));
  expect(openRoutes()).toBe(tabs('TabMore(more help)'));
});

test('the game in the Offers tab has the tab bar’s room for itself', async () => {
  await openTabs();
  await follow(() => navigationRef.navigate(ScreenNames.arcadeVideo));
  expect(screen.queryByTestId('Tabs:home')).toBeNull();
  await follow(() => navigationRef.goBack());
  expect(screen.getByTestId('Tabs:home')).toBeTruthy();
});

test('a start that can’t refresh the restaurant goes on with the stored one', async () => {
  setActiveRestaurant({ refid: '1' } as RestaurantRecord);
  await openTabs();
  expect(openRoutes()).toBe(tabs('TabHome(home_screen)'));
});

test.each([
  [ScreenNames.webView, { title: ' TERMS & CONDITIONS' }, 'web_terms_&_conditions'],
  [ScreenNames.pdfViewer, { title: 'Two  spaces' }, 'pdf_two__spaces'],
  [ScreenNames.webView, { title: '' }, 'web'],
  [ScreenNames.webView, undefined, 'web'],
  [ScreenNames.more, { title: 'More' }, 'more'],
])('the screen "%s" with %j is tracked as "%s"', (name, params, tracked) => {
  expect(trackedName(name, params)).toBe(tracked);
});
