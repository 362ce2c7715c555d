import { act, waitFor } from '@testing-library/react-native';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { getUserCountryCode } from '#/core/market/country';
import { useLocalisedRestaurantsStore } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useMenuStore } from '#/orderState/bothMenus/menuStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { menuLoads } from '#/orderState/bothMenus/useMenuSync';
import { activeMenuLoads } from '#/orderState/oneMenu/activeMenuLoads';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import type { ModeType } from '#/orderState/orderTypes';
import { BURGER, openRestaurantsScreen, persistor, store } from '#/orderState/restaurantsFixture';
import type * as RestaurantsFixture from '#/orderState/restaurantsFixture';
import {
  getIsUnavailableModalShown,
  getIsUserFirstRestaurantSelection,
  setIsUnavailableModalShown,
  setIsUserFirstRestaurantSelection,
} from '#/restaurants/restaurantSelectionFlags';

import { addProduct } from '../../jest/addProduct';
import { openServices } from '../../jest/openServices';
import { wifiLogInPage } from '../../sandbox/control';
import type { Fault } from '../../sandbox/control';
import { connectToNetwork } from '../../sandbox/testServer';

const API = '/dev/api/v3/restaurants';
const MENUS = '/dev/menus';
const DUBLIN = 'R110';

const sandbox = openServices();

beforeAll(() => waitFor(() => expect(persistor.getState().bootstrapped).toBe(true)));
beforeEach(() => {
  ['R101', 'R102'].forEach((refid) => renameBurger(refid, `Burger of ${refid}`));
  resetBasketToDefault();
  store.dispatch(
    restaurantsSlice.setActiveRestaurant(Object(restaurantsSlice.initialState.active)),
  );
  store.dispatch(restaurantsSlice.setRestaurants(restaurantsSlice.initialState.list));
  useMenuStore.getState().reset();
  useLocalisedRestaurantsStore.getState().reset();
  useRestaurantsStore.setState(useRestaurantsStore.getInitialState());
  useOrderModeAndServiceTypeStore.getState().setModeType('ClickAndCollect');
});
// A menu that is still on its way would arrive in the next test.
afterEach(() =>
  waitFor(() =>
    expect([activeMenuLoads, menuLoads.ClickAndCollect].every((loads) => loads.isIdle())).toBe(
      true,
    ),
  ),
);

function renameBurger(refid: string, name: string, lastModified?: Date) {
  for (const menu of Object.values(sandbox.control.world().menus[refid])) {
    menu.file.items
      .filter((item) => item.posItemId === BURGER)
      .forEach((item) => (item.name = name));
    if (lastModified) menu.lastModified = lastModified;
  }
}

/** Starts the app anew without a network, as it was stored by then. */
function restartOffline(isSaving: boolean) {
  sandbox.control.addFault({ path: '/dev', drop: 'request', times: 50 });
  jest.resetModules();
  const restarted = jest.requireActual<typeof RestaurantsFixture>('./restaurantsFixture');
  // The app came with the phone's `fetch` once more.
  connectToNetwork();
  return restarted.openRestaurantsScreen(sandbox, isSaving);
}

const highStreet = { restaurant: 'High Street', burger: 'Burger of R101', inBasket: 0 };
const marinaQuay = { restaurant: 'Marina Quay', burger: 'Burger of R102', inBasket: 0 };

describe.each([
  ['a restaurant for each order mode', true],
  ['one restaurant in the global store', false],
])('%s', (_, isSaving) => {
  test('a choice brings the menu, a newer one later, and outlasts a restart without a network', async () => {
    const { screen, choose, leaveAndReturn } = openRestaurantsScreen(sandbox, isSaving);
    expect(await choose('R101')).toBe(true);
    expect(screen.current.shown).toEqual(highStreet);

    renameBurger('R101', 'New burger', new Date('2026-02-01'));
    await leaveAndReturn();
    const refreshed = { ...highStreet, burger: 'New burger' };
    await waitFor(() => expect(screen.current.shown).toEqual(refreshed));

    await persistor.flush();
    const { screen: newScreen, close } = restartOffline(isSaving);
    await waitFor(() => expect(newScreen.current.shown).toEqual(refreshed));
    close();
  });

  test('a choice outlasts an app that is killed as soon as it shows', async () => {
    await openRestaurantsScreen(sandbox, isSaving).choose('R102');
    const { screen, close } = restartOffline(isSaving);
    await waitFor(() => expect(screen.current.shown).toEqual(marinaQuay));
    close();
  });

  test.each<[string, Fault]>([
    ['no network', { path: API, drop: 'request' }],
    ['an error record', { path: API, answer: { status: 500, body: { message: '500' } } }],
    ["a Wi-Fi's log-in page", { path: API, answer: wifiLogInPage }],
    ['a record without its menu', { path: MENUS, drop: 'request' }],
  ])('%s leaves restaurant, menu and basket as they were', async (_name, fault) => {
    const { screen, choose } = openRestaurantsScreen(sandbox, isSaving);
    await choose('R101');
    act(() => addProduct(Number(BURGER)));

    sandbox.control.addFault({ ...fault, times: 3 });
    expect(await choose('R102')).toBe(false);
    expect(screen.current.shown).toEqual({ ...highStreet, inBasket: 1 });
  });

  test('another restaurant empties the basket, the same one does not', async () => {
    const { screen, choose } = openRestaurantsScreen(sandbox, isSaving);
    await choose('R101');
    act(() => addProduct(Number(BURGER)));

    await choose('R101');
    expect(screen.current.shown).toEqual({ ...highStreet, inBasket: 1 });
    await choose('R102');
    expect(screen.current.shown).toEqual(marinaQuay);
  });

  test('the restaurant chosen last stays, however late others answer', async () => {
    const { screen } = openRestaurantsScreen(sandbox, isSaving);
    const { setRestaurantMenu } = screen.current.restaurants;
    sandbox.control.addFault({ path: `${API}/R101`, delay: 200 });
    const choices = () => Promise.all([setRestaurantMenu('R101'), setRestaurantMenu('R102')]);
    expect(await act(choices)).toEqual([false, true]);
    expect(screen.current.shown).toEqual(marinaQuay);
  });

  test('each choice lets its prompts show once more', async () => {
    const arePending = () =>
      Promise.all([getIsUserFirstRestaurantSelection(), getIsUnavailableModalShown()]);
    const { choose } = openRestaurantsScreen(sandbox, isSaving);
    await setIsUserFirstRestaurantSelection();
    await setIsUnavailableModalShown();
    expect(await arePending()).toEqual([false, false]);

    await choose('R101');
    expect(await arePending()).toEqual([true, true]);
  });

  test('a place in words leads to the restaurants near it', async () => {
    const { screen } = openRestaurantsScreen(sandbox, isSaving);
    const search = (text: string) => act(() => screen.current.findByText(text));
    expect(screen.current.restaurants.isRestaurants).toBe(false);
    const found = await search('SA1 1AA');
    expect(screen.current.restaurants.isRestaurants).toBe(true);
    expect(found).toMatchObject({ 0: { refid: 'R101' }, 1: { refid: 'R102' } });
    expect(found).toHaveProperty('0.distance', expect.any(Number));
    expect(await search('Nowhere at all')).toEqual([]);

    // The place look-up, and then the search around the place.
    for (const path of ['/dev/graphql/location', `${API}/geocode`]) {
      sandbox.control.addFault({ path, answer: { status: 400 } });
      expect(await search('SA1 1AA')).toEqual({ error: expect.stringMatching(/./) });
    }
  });

  test.each(['/dev/graphql/location', `${API}/all`])(
    'a search finds them though the first features come while it waits for %s',
    async (path) => {
      const { screen } = openRestaurantsScreen(sandbox, !isSaving);
      const answer = sandbox.control.holdAnswer({ path });
      const search = screen.current.findByText('SA1 1AA');
      await waitFor(() => expect(sandbox.control.requests(path)).toHaveLength(1));
      const { setFeatures } = useFeaturesStore.getState();
      act(() => setFeatures({ enableMenuStateSaving: `${isSaving}` }));
      answer();
      expect(await act(() => search)).toMatchObject({ 0: { refid: 'R101' } });
    },
  );

  test('a restaurant that this phone does not know is asked for', async () => {
    const { screen, choose } = openRestaurantsScreen(sandbox, isSaving);
    await choose('R101');
    const find = (refid: string) =>
      act(async () => screen.current.restaurants.getARestaurant(refid));
    expect(await find('R102')).toMatchObject({ name: 'Marina Quay' });
    expect(Object.keys(useRestaurantsStore.getState().restaurantsList)).not.toContain('R102');

    sandbox.control.addFault({ path: `${API}/R103`, answer: { body: {} } });
    expect(await find('R103')).toBeUndefined();
  });

  test('an update brings the newest record of the active restaurant', async () => {
    const { screen, choose } = openRestaurantsScreen(sandbox, isSaving);
    await choose('R101');
    const [record] = sandbox.control.world().restaurants;
    record.name = 'Upper High Street';

    await act(() => screen.current.restaurants.updateActiveRestaurant());
    expect(screen.current.shown.restaurant).toBe('Upper High Street');
  });

  test('a start finds what was chosen last, also where it was not kept before', async () => {
    for (const [refid, wasSaving] of [
      ['R102', isSaving],
      ['R101', !isSaving],
    ] as const) {
      const before = openRestaurantsScreen(sandbox, wasSaving);
      await before.choose(refid);
      before.close();
    }
    sandbox.control.addFault({ path: '/dev', drop: 'request', times: 50 });
    expect(openRestaurantsScreen(sandbox, isSaving).screen.current.shown).toEqual(highStreet);
  });

  test("a restaurant is taken along to where a tester's override keeps it, once", async () => {
    const before = openRestaurantsScreen(sandbox, !isSaving);
    await before.choose('R101');
    before.close();

    const { screen, choose } = openRestaurantsScreen(sandbox, isSaving, !isSaving);
    expect(screen.current.shown.restaurant).toBeUndefined();
    act(() => screen.current.migrateLocalisedData());
    await waitFor(() => expect(screen.current.shown).toEqual(highStreet));

    await choose('R102');
    const requests = sandbox.control.requests().length;
    act(() => screen.current.migrateLocalisedData());
    expect(sandbox.control.requests()).toHaveLength(requests);
  });

  test('a restaurant that is chosen meanwhile is not replaced by the one taken along', async () => {
    const before = openRestaurantsScreen(sandbox, !isSaving);
    await before.choose('R101');
    before.close();

    const { screen, choose } = openRestaurantsScreen(sandbox, isSaving, !isSaving);
    sandbox.control.addFault({ path: `${API}/all`, delay: 100 });
    sandbox.control.addFault({ path: `${API}/R102`, delay: 200 });
    act(() => screen.current.migrateLocalisedData());

    expect(await choose('R102')).toBe(true);
    expect(screen.current.shown).toEqual(marinaQuay);
  });
});

test('a restaurant chosen before the app is drawn with a new feature is kept where that says', async () => {
  const { screen } = openRestaurantsScreen(sandbox, false);
  const { setRestaurantMenu } = screen.current.restaurants;
  act(() => useFeaturesStore.getState().setFeatures({ enableMenuStateSaving: 'true' }));
  expect(await act(() => setRestaurantMenu('R101'))).toBe(true);
  expect(useLocalisedRestaurantsStore.getState().localisedCollectRestaurantRefId).toBe('R101');
});

test.each([
  ['Delivery', 'ClickAndCollect'],
  ['ClickAndCollect', 'Delivery'],
] as const)(
  'a restaurant for %s comes into force, and that for %s stays',
  async (modeType, other) => {
    const { screen, choose } = openRestaurantsScreen(sandbox, true);
    await choose('R101', other);
    act(() => addProduct(Number(BURGER)));

    expect(await choose('R102', modeType)).toBe(true);
    expect(screen.current.shown).toMatchObject({ burger: 'Burger of R102', inBasket: 0 });

    act(() => useOrderModeAndServiceTypeStore.getState().setModeType(other));
    expect(screen.current.shown.burger).toBe('Burger of R101');
    expect(screen.current.shown.restaurant).toBe(
      other === 'ClickAndCollect' ? 'High Street' : 'Marina Quay',
    );
  },
);

test('a delivery whose menu comes late leaves the collection that was chosen since', async () => {
  const { screen, choose } = openRestaurantsScreen(sandbox, true);
  const late = `${MENUS}/R101-Delivery.json`;
  sandbox.control.addFault({ path: late, delay: 300 });
  let delivery: Promise<boolean>;
  act(() => void (delivery = screen.current.restaurants.setRestaurantMenu('R101', 'Delivery')));
  await waitFor(() => expect(sandbox.control.requests(late)).not.toEqual([]));
  await choose('R102');
  act(() => addProduct(Number(BURGER)));

  await act(() => delivery);
  expect(screen.current.shown).toMatchObject({ burger: 'Burger of R102', inBasket: 1 });
});

test('the country is that of the active restaurant', async () => {
  const { choose } = openRestaurantsScreen(sandbox, true);
  const orderFor = (modeType: ModeType) =>
    act(() => useOrderModeAndServiceTypeStore.getState().setModeType(modeType));
  await choose('R101');
  await choose(DUBLIN, 'Delivery');
  await waitFor(() => expect(getUserCountryCode()).toBe('IE'));
  orderFor('ClickAndCollect');
  orderFor('Delivery');
  orderFor('ClickAndCollect');
  await waitFor(() => expect(getUserCountryCode()).toBe('GB'));
});

test('a restaurant without its delivery menu leaves the one chosen for delivery', async () => {
  const { screen, choose } = openRestaurantsScreen(sandbox, true);
  await choose('R102', 'Delivery');
  await choose('R101');
  sandbox.control.addFault({ path: MENUS, drop: 'request', times: 3 });

  expect(await choose('R101', 'Delivery')).toBe(false);
  act(() => useOrderModeAndServiceTypeStore.getState().setModeType('Delivery'));
  expect(screen.current.shown.burger).toBe('Burger of R102');
  expect(useLocalisedRestaurantsStore.getState().localisedDeliveryRestaurantRefId).toBe('R102');
});
