import { act, waitFor } from '@testing-library/react-native';

import { EnvUtils } from '#/core/config/EnvUtils';
import { store } from '#/core/globalStore/store';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { useLocalisedRestaurantsStore } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useMenuStore } from '#/orderState/bothMenus/menuStore';
import { choose, openMenuScreen, persistor } from '#/orderState/menuFixture';
import type * as MenuFixture from '#/orderState/menuFixture';
import { loadFirstMenu } from '#/orderState/oneMenu/loadActiveMenu';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import type { ModeType } from '#/orderState/orderTypes';

import { dropConnection } from '../../jest/dropConnection';
import { openServices } from '../../jest/openServices';
import { wifiLogInPage } from '../../sandbox/control';
import type { Fault } from '../../sandbox/control';
import { connectToNetwork } from '../../sandbox/testServer';

const MENUS = '/dev/menus';

const sandbox = openServices();

beforeAll(async () => {
  EnvUtils.updateSettings({
    // A restarted app finds the menus by the settings that it has kept.
    baseMenuURL: `${sandbox.origin}${MENUS}`,
    // Only the files themselves tell whether a menu has changed.
    baseAPIUrlv3: `${sandbox.origin}/dev/nowhere`,
  });
  await waitFor(() => expect(persistor.getState().bootstrapped).toBe(true));
});
beforeEach(() => {
  ['R101', 'R102'].forEach((refid) => putOnSale(refid, `Burger of ${refid}`));
  sdkCalls.length = 0;
  useMenuStore.getState().reset();
  useLocalisedRestaurantsStore.getState().reset();
  choose('');
});

/** Gives a restaurant a menu of one product. */
function putOnSale(refid: string, name: string, lastModified = new Date('2026-01-12')) {
  const product = { name, type: 'Single', objectKey: 'SI', posItemId: '1', price: 1 };
  const menu = { lastModified, file: { categories: [], items: [product] } };
  sandbox.control.world().menus[refid] = { ClickAndCollect: menu, Delivery: menu };
}

const downloads = () => sandbox.control.requests(MENUS).filter(({ method }) => method === 'GET');

describe.each([
  ['a menu for each order mode', true],
  ['one menu in the global store', false],
])('%s', (_, isSaving) => {
  test.each<[string, Omit<Fault, 'path'>]>([
    ['no network', { drop: 'request' }],
    ['an error record', { method: 'GET', answer: { status: 500, body: { message: '500' } } }],
    ["a Wi-Fi's log-in page", { answer: wifiLogInPage }],
  ])('%s never replaces a good menu', async (_name, fault) => {
    const { screen, load } = openMenuScreen(isSaving);
    expect(await load('R101')).toBe(true);

    putOnSale('R101', 'New burger');
    sandbox.control.addFault({ path: MENUS, ...fault, times: 6 });

    expect(await load('R101')).toBe(false);
    expect(screen.current.onSale).toEqual(['Burger of R101']);
    expect(JSON.stringify(sdkCalls)).toContain('R101');
  });

  test('a slow answer for the restaurant before never replaces the chosen one', async () => {
    const { screen } = openMenuScreen(isSaving);
    const load = (refid: string) => screen.current.loadMenu('ClickAndCollect', refid);
    sandbox.control.addFault({ path: `${MENUS}/R101-ClickAndCollect.json`, delay: 200 });
    const [slow, chosen] = await act(() => Promise.all([load('R101'), load('R102')]));
    expect([slow, chosen]).toEqual([false, true]);
    expect(screen.current.onSale).toEqual(['Burger of R102']);
  });

  test('a customer who comes back gets a changed menu, and no download of an unchanged one', async () => {
    const { screen, load, leaveAndReturn } = openMenuScreen(isSaving);
    await load('R101');
    choose('R101');

    await leaveAndReturn();
    await waitFor(() => expect(sandbox.control.requests(MENUS)).toHaveLength(3));
    putOnSale('R101', 'New burger', new Date('2026-02-01'));
    await leaveAndReturn();

    await waitFor(() => expect(screen.current.onSale).toEqual(['New burger']));
    expect(downloads()).toHaveLength(2);
  });

  test('a customer who comes back before the connection does gets a changed menu', async () => {
    const reconnect = dropConnection();
    const { screen, load, leaveAndReturn } = openMenuScreen(isSaving);
    await load('R101');
    choose('R101');
    putOnSale('R101', 'New burger', new Date('2026-02-01'));
    sandbox.control.addFault({ path: MENUS, drop: 'request', times: 4 });
    await leaveAndReturn();
    await waitFor(() =>
      expect(JSON.stringify(sdkCalls)).toMatch(/after 3 attempt|MenuLoadRequest/),
    );

    sandbox.control.reset();
    putOnSale('R101', 'New burger', new Date('2026-02-01'));
    await reconnect();
    await waitFor(() => expect(screen.current.onSale).toEqual(['New burger']));
  });

  test.each(['customer', 'connection'])('a %s that is back brings a missing menu', async (who) => {
    const reconnect = dropConnection();
    store.dispatch({ type: 'V10_MENU', value: { products: [] } });
    choose('R101');
    useLocalisedRestaurantsStore.getState().setLocalisedCollectRestaurant('R101');
    sandbox.control.addFault({ path: MENUS, drop: 'request', times: 3 });
    const { screen, leaveAndReturn } = openMenuScreen(isSaving);
    await waitFor(() =>
      expect(JSON.stringify(sdkCalls)).toMatch(/after 3 attempt|MenuLoadRequest/),
    );
    expect(screen.current.onSale).toEqual([]);

    sandbox.control.reset();
    putOnSale('R101', 'Burger of R101');
    await (who === 'customer' ? leaveAndReturn() : reconnect());
    await waitFor(() => expect(screen.current.onSale).toEqual(['Burger of R101']));
  });

  test('a restaurant chosen during the check for changes stays', async () => {
    const { screen, load, leaveAndReturn } = openMenuScreen(isSaving);
    await load('R101');
    choose('R101');
    putOnSale('R101', 'New burger', new Date('2026-02-01'));
    sandbox.control.addFault({ path: MENUS, delay: 200 });
    await leaveAndReturn();

    expect(await load('R102')).toBe(true);
    choose('R102');
    await act(() => new Promise((resolve) => setTimeout(resolve, 300)));

    expect(screen.current.onSale).toEqual(['Burger of R102']);
    expect(downloads()).toHaveLength(2);
  });

  test('a restart without a network still shows the menu', async () => {
    await openMenuScreen(isSaving).load('R101');
    choose('R101');
    await persistor.flush();
    sandbox.control.addFault({ path: MENUS, drop: 'request', times: 10 });
    const before = sandbox.control.requests(MENUS).length;

    jest.resetModules();
    const restarted = jest.requireActual<typeof MenuFixture>('./menuFixture');
    // The app came with the phone's `fetch` once more.
    connectToNetwork();
    const { screen, close } = restarted.openMenuScreen(isSaving);

    await waitFor(() => expect(sandbox.control.requests(MENUS).length).toBeGreaterThan(before));
    expect(screen.current.onSale).toEqual(['Burger of R101']);
    close();
  });
});

test.each([
  ['a menu', {}],
  ['a damaged menu', { menu: undefined }],
])('%s does not stay on show under another restaurant', async (_, damage) => {
  const { screen, load } = openMenuScreen(true);
  await load('R101');
  const { collectRestaurantMenu: menu } = useMenuStore.getState();
  act(() => useMenuStore.setState({ collectRestaurantMenu: Object.assign({}, menu, damage) }));
  useLocalisedRestaurantsStore.getState().setLocalisedCollectRestaurant('R102');
  sandbox.control.addFault({ path: MENUS, drop: 'request', times: 3 });

  expect(await load('R102')).toBe(false);
  expect(screen.current.onSale).toEqual([]);
});

test('the first menu leaves the order type open, but not one chosen meanwhile', async () => {
  choose('R101');
  const chooseCollection = () => act(() => void setOrderType('ClickAndCollect'));
  chooseCollection();
  const { screen } = openMenuScreen(false);
  await waitFor(() => expect(screen.current.orderType).toEqual([undefined, undefined]));

  chooseCollection();
  putOnSale('R101', 'New burger');
  const next = openMenuScreen(false);
  chooseCollection();
  await waitFor(() => expect(next.screen.current.onSale).toEqual(['New burger']));
  expect(next.screen.current.orderType).toEqual(['ClickAndCollect', undefined]);
});

test('a delivery that begins while the first menu is loading keeps its own', async () => {
  const { screen } = openMenuScreen(false);
  await act(() => screen.current.loadMenu('Delivery', 'R101'));
  act(() => void setOrderType());
  putOnSale('R101', 'Burger to collect');
  const firstLoad = loadFirstMenu('R101', false);
  act(() => void setOrderType('Delivery'));
  expect(await act(() => firstLoad)).toBe(false);
  expect(screen.current.onSale).toEqual(['Burger of R101']);
  expect(screen.current.orderType).toEqual(['Delivery', 'Delivery']);
});

test('a delivery’s menu that a failed load has left to a collection gives way', async () => {
  const { screen, leaveAndReturn } = openMenuScreen(false);
  await act(() => screen.current.loadMenu('Delivery', 'R101'));
  choose('R101');
  act(() => void setOrderType());
  putOnSale('R101', 'Burger to collect');
  await leaveAndReturn();
  await waitFor(() => expect(screen.current.onSale).toEqual(['Burger to collect']));
});

test.each<[string, ModeType, ModeType | undefined, unknown[]]>([
  ['a delivery that goes on', 'ClickAndCollect', 'Delivery', ['Delivery', 'Delivery']],
  ['a sign-out', 'Delivery', undefined, ['ClickAndCollect', undefined]],
])('%s while the menu of before is loading gets its own', async (_, before, after, orderType) => {
  const { screen, leaveAndReturn } = openMenuScreen(false);
  await act(() => screen.current.loadMenu('Delivery', 'R101'));
  choose('R101');
  if (before !== 'Delivery') act(() => void setOrderType());
  putOnSale('R101', 'New burger', new Date('2026-02-01'));
  const path = `${MENUS}/R101-${before}.json`;
  const release = sandbox.control.holdAnswer({ path, method: 'GET' });
  await leaveAndReturn();
  await waitFor(() => expect(downloads()).toHaveLength(2));
  act(() => void setOrderType(after));
  release();
  await waitFor(() => expect(screen.current.onSale).toEqual(['New burger']));
  expect(screen.current.orderType).toEqual(orderType);
});

test('an app that is drawn anew while it runs keeps the order type', async () => {
  choose('R101');
  act(() => void setOrderType('ClickAndCollect', 'DineIn'));
  putOnSale('R101', 'New burger', new Date('2026-02-01'));
  const { screen } = openMenuScreen(false);
  await waitFor(() => expect(screen.current.onSale).toEqual(['New burger']));
  expect(screen.current.orderType).toEqual(['ClickAndCollect', 'DineIn']);
});

test('a change of where menus are kept leaves the screens open', async () => {
  useLocalisedRestaurantsStore.getState().setLocalisedCollectRestaurant('R102');
  const { screen, load, switchTo } = openMenuScreen(false);
  await load('R101');
  const { openedAt } = screen.current;

  switchTo(true);

  await waitFor(() => expect(screen.current.onSale).toEqual(['Burger of R102']));
  expect(screen.current.openedAt).toBe(openedAt);
});
