import { createNavigationContainerRef, createStaticNavigation } from '@react-navigation/native';
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { useEffect } from 'react';
import { Text } from 'react-native';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { isBasketValid } from '#/basket/basketValidity';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { getUserCountryCode } from '#/core/market/country';
import { ScreenNames } from '#/core/ScreenNames';
import { getSubscriptionHandlers } from '#/navigation/deepLinks/navigationLinking';
import { setOnboardingComplete } from '#/navigation/onboardingFlag';
import type { OrderLinkParams, ScreenProps } from '#/navigation/routeParams';
import { ClearBasketQuestion } from '#/ordering/ClearBasketQuestion';
import { openLinkOnceAgreed } from '#/ordering/links/openLinkOnceAgreed';
import { useMenuDeepLink } from '#/ordering/links/useMenuDeepLink';
import { useOrderModeDeepLink } from '#/ordering/links/useOrderModeDeepLink';
import { useServiceTypeDeepLink } from '#/ordering/links/useServiceTypeDeepLink';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { useLocalisedRestaurantsStore } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useMenuStore } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { MenuProviderAdapter } from '#/orderState/MenuProviderAdapter';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { AlertProvider, useAlert } from '#/providers/AlertProvider';

import { addProduct } from '../../../jest/addProduct';
import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';

const MENUS = '/dev/menus';
const BURGER = 1001;

const sandbox = openServices();

beforeEach(() => {
  for (const menus of Object.values(sandbox.control.world().menus)) {
    for (const [mode, { file }] of Object.entries(menus)) {
      file.items.forEach((item) => (item.name = `${item.name} (${mode})`));
    }
  }
  resetBasketToDefault();
  setOrderType();
  useMenuStore.getState().reset();
  useLocalisedRestaurantsStore.getState().reset();
  useOrderModeAndServiceTypeStore.setState(useOrderModeAndServiceTypeStore.getInitialState());
});

function MenuScreen({ route }: ScreenProps<ScreenNames.menu>) {
  useMenuDeepLink(route);
  return null;
}

function BasketScreen({ route }: ScreenProps<ScreenNames.basket>) {
  useServiceTypeDeepLink(route, useOrderModeDeepLink(route));
  return null;
}

function BrokenScreen({ route }: ScreenProps<ScreenNames.product>) {
  const status = useOrderModeDeepLink(route, () => {
    throw new Error('Broken');
  });
  return <Text>{`The link has ${status}`}</Text>;
}

/** What another screen may do to the order meanwhile. */
const elsewhere = {} as Pick<ReturnType<typeof useRestaurantsAdapter>, 'setRestaurantMenu'> &
  Pick<ReturnType<typeof useOrderTypeAdapter>, 'setServiceType'>;

function Order() {
  const { modeType, serviceType = 'open', setServiceType } = useOrderTypeAdapter();
  const { setRestaurantMenu } = useRestaurantsAdapter();
  useEffect(() => void Object.assign(elsewhere, { setServiceType, setRestaurantMenu }));
  const { refid } = useActiveRestaurantAdapter() ?? {};
  const { alert } = useAlert();
  return <Text>{`${refid} ${modeType} ${serviceType} ${alert?.header ?? ''}`.trim()}</Text>;
}

type LinkedScreen = ScreenNames.menu | ScreenNames.basket | ScreenNames.product;

function openApp(isSaving: boolean) {
  const features = { enableMenuStateSaving: `${isSaving}` };
  useFeaturesStore.getState().setFeatures(features);
  const Services = deliveryServices(sandbox, features);
  const navigation = createNavigationContainerRef<ParamListBase>();
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({
      screens: {
        [ScreenNames.menu]: MenuScreen,
        [ScreenNames.basket]: BasketScreen,
        [ScreenNames.product]: BrokenScreen,
        [ScreenNames.deliveryAddress]: () => null,
      },
    }),
  );
  render(
    <Services>
      <AlertProvider>
        <MenuProviderAdapter>
          <Navigation ref={navigation} />
          <Order />
          <ClearBasketQuestion />
        </MenuProviderAdapter>
      </AlertProvider>
    </Services>,
  );
  /** Has a link open the screen. */
  return (name: LinkedScreen, params: OrderLinkParams) => {
    const path = name === ScreenNames.menu ? 'menu' : 'menu/basket';
    const link = `doduzar://${path}?${new URLSearchParams(params)}`;
    const open = () => navigation.navigate(name, { ...params }, { pop: true });
    return act(async () => openLinkOnceAgreed(link, open));
  };
}

const inBasket = () =>
  basketSelectors.getBasketItems(store.getState()).map(({ item }) => item.name);
const requests = () => sandbox.control.requests(MENUS).length;

const collect = { modeType: 'ClickAndCollect' } as const;
const deliver = { modeType: 'Delivery' } as const;

describe.each([
  ['a menu for each order mode', true],
  ['one menu in the global store', false],
])('%s', (_, isSaving) => {
  test('a link to the menu opens it once, and again after another choice', async () => {
    const follow = openApp(isSaving);
    await follow(ScreenNames.menu, { ...deliver, refid: 'R101' });
    await screen.findByText('R101 Delivery Delivery');
    act(() => addProduct(BURGER));
    expect(inBasket()).toEqual([expect.stringContaining('(Delivery)')]);

    const before = requests();
    await follow(ScreenNames.menu, { ...deliver, refid: 'R101' });
    expect(requests()).toBe(before);
    await act(() => elsewhere.setRestaurantMenu('R102', 'Delivery'));
    await follow(ScreenNames.menu, { ...deliver, refid: 'R101' });
    await screen.findByText('R101 Delivery Delivery');
    expect(inBasket()).toEqual([]);

    await follow(ScreenNames.menu, { ...collect, refid: 'R101', serviceType: 'DineIn' });
    await screen.findByText('R101 ClickAndCollect DineIn');
  });

  test('neither a no nor a missing menu costs the basket, and the customer knows', async () => {
    const follow = openApp(isSaving);
    await follow(ScreenNames.menu, { ...collect, refid: 'R101', serviceType: 'TakeAway' });
    await screen.findByText('R101 ClickAndCollect TakeAway');
    act(() => addProduct(BURGER));

    await follow(ScreenNames.menu, { ...deliver, refid: 'R102' });
    fireEvent.press(await screen.findByText('Back to my order'));
    await screen.findByText('R101 ClickAndCollect TakeAway');

    sandbox.control.addFault({ path: MENUS, drop: 'request', times: 5 });
    await follow(ScreenNames.menu, { ...deliver, refid: 'R102' });
    fireEvent.press(await screen.findByText('Yes clear my order'));
    await screen.findByText('R101 ClickAndCollect TakeAway Error changing restaurant');
    expect(inBasket()).toEqual([expect.stringContaining('(ClickAndCollect)')]);
  });

  test.each([
    ['another restaurant', { ...collect, refid: 'R102', posItemIds: '1003' }],
    ['a delivery', { ...deliver, refid: 'R101', posItemIds: '[9998,9999]' }],
  ])('a link to what isn’t sold there costs no basket: %s', async (__, link) => {
    const follow = openApp(isSaving);
    await follow(ScreenNames.menu, { ...collect, refid: 'R101', serviceType: 'TakeAway' });
    await screen.findByText('R101 ClickAndCollect TakeAway');
    act(() => addProduct(BURGER));

    await follow(ScreenNames.basket, link);
    fireEvent.press(await screen.findByText('Yes clear my order'));
    await screen.findByText('R101 ClickAndCollect TakeAway Error changing restaurant');
    expect(inBasket()).toEqual([expect.stringContaining('(ClickAndCollect)')]);
  });

  test('a link whose page breaks while it is made ready has failed', async () => {
    const follow = openApp(isSaving);
    await follow(ScreenNames.product, { ...collect, refid: 'R101' });
    await screen.findByText('The link has failed');
  });

  test('a link that would cost the basket asks before it opens', async () => {
    const follow = openApp(isSaving);
    await follow(ScreenNames.menu, { ...collect, refid: 'R101' });
    await screen.findByText('R101 ClickAndCollect open');
    act(() => addProduct(BURGER));

    await setOnboardingComplete();
    const opened = jest.fn();
    const { onReceiveURL } = getSubscriptionHandlers(opened);
    const url = 'doduzar://menu?modeType=ClickAndCollect&refid=R102';
    await act(() => onReceiveURL({ url }));
    fireEvent.press(await screen.findByText('Back to my order'));
    await act(() => onReceiveURL({ url }));
    expect(opened).not.toHaveBeenCalled();

    const help = 'doduzar://more/help';
    await act(() => onReceiveURL({ url: help }));
    await waitFor(() => expect(screen.queryByText('Yes clear my order')).toBeNull());
    await act(() => onReceiveURL({ url }));

    fireEvent.press(await screen.findByText('Yes clear my order'));
    await waitFor(() => expect(opened.mock.calls).toEqual([[help], [url]]));
  });

  test('a link whose menu is loading goes on when a later one is declined', async () => {
    const follow = openApp(isSaving);
    await follow(ScreenNames.menu, { ...collect, refid: 'R101' });
    await screen.findByText('R101 ClickAndCollect open');
    act(() => addProduct(BURGER));

    const release = sandbox.control.holdAnswer({ path: `${MENUS}/R102-ClickAndCollect.json` });
    await follow(ScreenNames.menu, { ...collect, refid: 'R102', serviceType: 'DineIn' });
    fireEvent.press(await screen.findByText('Yes clear my order'));
    await screen.findByText(/Hold tight/);
    await follow(ScreenNames.menu, { ...deliver, refid: 'R103' });
    fireEvent.press(await screen.findByText('Back to my order'));
    release();
    await screen.findByText('R102 ClickAndCollect DineIn');
    expect(inBasket()).toEqual([]);
  });

  test('a link across the border costs the basket only after a yes', async () => {
    const follow = openApp(isSaving);
    await follow(ScreenNames.menu, { ...deliver, refid: 'R110' });
    await screen.findByText('R110 Delivery Delivery');
    await follow(ScreenNames.menu, { ...collect, refid: 'R101' });
    await screen.findByText('R101 ClickAndCollect open');
    await waitFor(() => expect(getUserCountryCode()).toBe('GB'));
    act(() => addProduct(BURGER));

    await follow(ScreenNames.menu, isSaving ? deliver : { ...deliver, refid: 'R110' });
    fireEvent.press(await screen.findByText('Back to my order'));
    await screen.findByText('R101 ClickAndCollect open');
    expect(inBasket()).toHaveLength(1);
  });

  test('a link fills the basket from its menu, to take away unless it says otherwise', async () => {
    const follow = openApp(isSaving);
    await follow(ScreenNames.basket, { ...collect, refid: 'R101', posItemIds: '[1001,9999,1003]' });
    await screen.findByText('R101 ClickAndCollect TakeAway');
    await waitFor(() => expect(inBasket()).toHaveLength(2));
    expect(isBasketValid('basket')).toBe(true);

    const most = { ...collect, serviceType: 'DineIn', posItemIds: `[${Array(60).fill(1001)}]` };
    await follow(ScreenNames.basket, most as OrderLinkParams);
    fireEvent.press(await screen.findByText('Yes clear my order'));
    await screen.findByText('R101 ClickAndCollect DineIn');
    expect(inBasket()).toHaveLength(50);

    act(resetBasketToDefault);
    await follow(ScreenNames.basket, { ...deliver, refid: 'R101', posItemIds: '1001' });
    await screen.findByText('R101 Delivery Delivery');
    await waitFor(() => expect(inBasket()).toEqual([expect.stringContaining('(Delivery)')]));
  });

  test('a link to a delivery that nobody makes yet leaves the basket priced', async () => {
    const follow = openApp(isSaving);
    await follow(ScreenNames.menu, { ...collect, refid: 'R101', serviceType: 'TakeAway' });
    await screen.findByText('R101 ClickAndCollect TakeAway');
    act(() => addProduct(BURGER));

    await follow(ScreenNames.basket, deliver);
    await screen.findByText(isSaving ? 'R101 ClickAndCollect TakeAway' : 'R101 Delivery Delivery');
    const [{ item }] = basketSelectors.getBasketItems(store.getState());
    expect(item.isInvalid).toBeFalsy();
  });

  test('a link to the basket prices it by the menu of the link’s order mode', async () => {
    const follow = openApp(isSaving);
    await follow(ScreenNames.menu, { ...deliver, refid: 'R101' });
    await screen.findByText('R101 Delivery Delivery');
    await follow(ScreenNames.menu, { ...collect, refid: 'R101' });
    await screen.findByText('R101 ClickAndCollect open');
    act(() => addProduct(BURGER));

    await follow(ScreenNames.basket, deliver);
    await waitFor(() => expect(inBasket()).toEqual([expect.stringContaining('(Delivery)')]));
    await follow(ScreenNames.basket, { ...collect, serviceType: 'Drivethru' });
    await screen.findByText('R101 ClickAndCollect open');
    await follow(ScreenNames.basket, { ...collect, serviceType: 'DineIn' });
    await screen.findByText('R101 ClickAndCollect DineIn');
    expect(inBasket()).toEqual([expect.stringContaining('(ClickAndCollect)')]);

    // Pressed again, it counts again.
    act(() => elsewhere.setServiceType('TakeAway'));
    await follow(ScreenNames.basket, { ...collect, serviceType: 'DineIn' });
    await screen.findByText('R101 ClickAndCollect DineIn');
    await follow(ScreenNames.basket, { serviceType: 'TakeAway' });
    await screen.findByText('R101 ClickAndCollect DineIn');
  });
});
