import type * as Store from '#/core/globalStore/store';
import type * as MemberCalls from '#/core/member/memberCalls';
import type { UserRecord } from '#/core/member/userSlice';
import type * as StorageRecovery from '#/core/persistedStores/storageRecovery';
import type * as RestartApp from '#/core/platform/app/restartApp';
import type * as KeyValueStorage from '#/core/platform/storage/keyValueStorage';
import type * as RecordFiles from '#/core/platform/storage/recordFiles';
import type * as SecureStorage from '#/core/platform/storage/secureStorage';
import type * as Restaurants from '#/orderState/bothMenus/restaurantsStore';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

const sam: UserRecord = { externaluserid: 'member-1', firstName: 'Sam' };

jest.mock('expo', () => ({ ...jest.requireActual('expo'), reloadAppAsync: async () => {} }));

/** Restarts the device; what was stored is still there. */
function restartDevice() {
  jest.restoreAllMocks();
  jest.resetModules();
  const { recordFiles } = jest.requireActual<typeof RecordFiles>(
    '#/core/platform/storage/recordFiles',
  );
  const { keyValueStorage } = jest.requireActual<typeof KeyValueStorage>(
    '#/core/platform/storage/keyValueStorage',
  );
  const { secureStorage } = jest.requireActual<typeof SecureStorage>(
    '#/core/platform/storage/secureStorage',
  );
  return { recordFiles, keyValueStorage, secureStorage };
}

/** Creates the app's store and waits until it is restored, as the app does before it draws. */
async function openApp() {
  const { store, persistor } = jest.requireActual<typeof Store>('./store');
  await jest.advanceTimersByTimeAsync(10_000);
  expect(persistor.getState().bootstrapped).toBe(true);
  const written = async () => {
    await jest.advanceTimersByTimeAsync(1000);
    await persistor.flush();
  };
  return { store, written, member: () => store.getState().User.details.user };
}

beforeEach(async () => {
  jest.useFakeTimers();
  const { recordFiles, secureStorage } = restartDevice();
  const records = ['data', 'Menu', 'Restaurants', 'User', 'Restaurant'];
  await Promise.all(records.map((name) => recordFiles.removeItem(name)));
  await secureStorage.remove('permanentToken');
});
afterEach(() => jest.useRealTimers());

test('a member who signs out on a full phone stays signed out', async () => {
  const first = await openApp();
  first.store.dispatch({ type: 'vexa/user/SET_USER', user: sam });
  await first.written();

  const device = restartDevice();
  const second = await openApp();
  jest.spyOn(device.recordFiles, 'setItem').mockRejectedValue(new Error('full'));
  second.store.dispatch({ type: 'vexa/user/SET_INVALID_TOKEN' });
  await jest.requireActual<typeof MemberCalls>('#/core/member/memberCalls').removeUserAuth();
  await second.written();

  restartDevice();
  const { store } = await openApp();
  expect(store.getState().User).toMatchObject({ details: { user: null }, isTokenInvalid: false });
});

describe('a restart that ends in the error view again', () => {
  const startWithRecords = async () => {
    const { useRestaurantsStore } = jest.requireActual<typeof Restaurants>(
      '#/orderState/bothMenus/restaurantsStore',
    );
    const { resetStorageOnRestart, keepStorageOnRestart } = jest.requireActual<
      typeof StorageRecovery
    >('#/core/persistedStores/storageRecovery');
    const { restartApp } = jest.requireActual<typeof RestartApp>('#/core/platform/app/restartApp');
    const { store, written } = await openApp();
    const kept = () => ({
      user: store.getState().User.details.user,
      menu: store.getState().Menu.menu,
      restaurants: useRestaurantsStore.getState().restaurantsList,
    });
    return {
      store,
      written,
      useRestaurantsStore,
      resetStorageOnRestart,
      keepStorageOnRestart,
      restartApp,
      kept,
    };
  };
  const menu = {
    categories: [],
    items: [],
    menu: { channel: '', lastModifiedDate: '', menuUrl: '' },
  };
  const records = { user: sam, menu, restaurants: { R1: {} } };

  test.each([
    [
      'before the tabs show leaves only the session',
      false,
      { user: sam, menu: {}, restaurants: {} },
    ],
    ['after that leaves all', true, records],
  ])('%s', async (_, hasOpened, expected) => {
    const first = await startWithRecords();
    first.store.dispatch({ type: 'vexa/user/SET_USER', user: sam });
    first.store.dispatch({ type: 'vexa/menu/SET_ACTIVE_MENU', menuPayload: menu });
    first.useRestaurantsStore.setState({ restaurantsList: records.restaurants });
    await first.written();
    first.resetStorageOnRestart();
    first.restartApp();

    restartDevice();
    const second = await startWithRecords();
    expect(second.kept()).toEqual(records);
    if (hasOpened) second.keepStorageOnRestart();
    second.resetStorageOnRestart();

    restartDevice();
    await startWithRecords();
    restartDevice();
    expect((await startWithRecords()).kept()).toEqual(expected);
  });
});

test('a restart keeps the member, the order mode and the restaurants, but no basket', async () => {
  const restaurant = (refid: string) =>
    [refid, { refid, name: refid } as RestaurantRecord] as const;
  const list = new Map(['9', '1', '5'].map(restaurant));
  const first = await openApp();
  first.store.dispatch({ type: 'vexa/user/SET_USER', user: sam });
  first.store.dispatch({ type: 'vexa/order/SET_MODE_TYPE', modeType: 'Delivery' });
  first.store.dispatch({ type: 'vexa/restaurant/SET_ALL', restaurants: list });
  first.store.dispatch({ type: 'vexa/checkout/SET_SERVICE_TYPE', serviceType: 'DineIn' });
  await first.written();

  restartDevice();
  const { store } = await openApp();

  const { User, Order, Restaurants, Basket } = store.getState();
  expect(User.details).toMatchObject({ user: sam, isLoggedIn: true });
  expect(Order.modeType).toBe('Delivery');
  expect([...Restaurants.list]).toEqual([...list]);
  expect(Basket.serviceType).toBeUndefined();
});

describe('the app opens over', () => {
  const damaged = ['{"User":"{', 'null', '{"User":"\\"text\\""}', '{"details":"null"}'];

  test.each(damaged)('a damaged record, %s, and keeps records again', async (text) => {
    const device = restartDevice();
    await device.recordFiles.setItem('data', text);
    await device.recordFiles.setItem('User', text);

    const { store, written, member } = await openApp();
    expect(member()).toBeNull();
    store.dispatch({ type: 'vexa/user/SET_USER', user: sam });
    await written();

    restartDevice();
    expect((await openApp()).member()).toEqual(sam);
  });

  test('a stored menu without products, which counts as none', async () => {
    const device = restartDevice();
    const V10Menu = JSON.stringify({ menuData: [], lastModifiedDate: '2024-01-01' });
    await device.recordFiles.setItem('Restaurant', JSON.stringify({ V10Menu }));
    const { store } = await openApp();
    expect(store.getState().Restaurant.V10Menu).toEqual({ products: [], menuData: [] });
  });

  test('restaurants and menus that were stored unchecked, without what can’t be used', async () => {
    const device = restartDevice();
    const store = (name: string, field: string, value: unknown) =>
      device.recordFiles.setItem(name, JSON.stringify({ [field]: JSON.stringify(value) }));
    const burger = { name: 'Burger', posItemId: '1' };
    const meal = { name: 'Meal', posItemId: '2', mealComponents: [{ componentItemGroups: null }] };
    await store('Restaurants', 'active', { refid: 'R1', name: 'High Street', countryCode: 826 });
    await store('Menu', 'menu', { categories: null, items: [burger, meal] });
    await store('Restaurant', 'V10Menu', { products: [burger], menuData: [{ data: null }] });

    const { Restaurants, Menu, Restaurant } = (await openApp()).store.getState();
    expect(Restaurants.active).toEqual({ refid: 'R1', name: 'High Street' });
    expect(Menu.menu).toEqual({ categories: [], items: [burger] });
    expect(Restaurant.V10Menu).toEqual({ products: [], menuData: [] });
  });

  test.each([
    ['refuses its records', () => Promise.reject(new Error('locked'))],
    ['never answers', () => new Promise<never>(() => {})],
  ])('a storage that %s, and loses nothing', async (_, answer) => {
    const first = await openApp();
    first.store.dispatch({ type: 'vexa/user/SET_USER', user: sam });
    await first.written();

    const device = restartDevice();
    jest.spyOn(device.recordFiles, 'getItem').mockImplementation(answer);
    const { store, written, member } = await openApp();
    expect(member()).toBeNull();
    store.dispatch({ type: 'vexa/order/SET_MODE_TYPE', modeType: 'Delivery' });
    await written();

    restartDevice();
    expect((await openApp()).member()).toEqual(sam);
  });
});

describe('a member of an earlier version', () => {
  const items = {
    user: JSON.stringify(sam),
    token: '"short"',
    permanentToken: '"lasting"',
    'persist:data': JSON.stringify({
      User: JSON.stringify({ details: { isLoggedIn: true } }),
      Order: JSON.stringify({ modeType: 'Delivery' }),
      Basket: JSON.stringify({ items: {} }),
    }),
  };

  async function upgrade(changes: Partial<typeof items> = {}) {
    const device = restartDevice();
    const stored = Object.entries({ ...items, ...changes });
    await Promise.all(stored.map(([key, text]) => device.keyValueStorage.setItem(key, text ?? '')));
    const left = () => Promise.all(Object.keys(items).map(device.keyValueStorage.getItem));
    return { ...device, left };
  }

  test('stays signed in with a session that works, and leaves nothing in the clear', async () => {
    const { secureStorage, left } = await upgrade();
    const { store } = await openApp();

    const { User, Order, Basket } = store.getState();
    expect(User).toMatchObject({ details: { user: sam }, tokens: { permanentToken: 'lasting' } });
    expect(Order.modeType).toBe('Delivery');
    expect(Basket.items).toBeInstanceOf(Map);
    expect(await secureStorage.get('permanentToken')).toBe('lasting');
    expect(await left()).toEqual([null, null, null, null]);

    restartDevice();
    expect((await openApp()).member()).toEqual(sam);
  });

  test.each([
    ['finds no room', () => Promise.reject(new Error('full'))],
    ['is never written', () => new Promise<never>(() => {})],
  ])('whose new record %s keeps the old items', async (_, answer) => {
    const { recordFiles, left } = await upgrade();
    jest.spyOn(recordFiles, 'setItem').mockImplementation(answer);
    expect((await openApp()).member()).toEqual(sam);
    expect(await left()).toEqual(Object.values(items));
  });

  test('without a readable record starts signed out, and is not looked for again', async () => {
    const { keyValueStorage } = await upgrade({ 'persist:data': '' });
    expect((await openApp()).member()).toBeNull();
    expect(await keyValueStorage.getItem('firstStart')).toBe('true');
  });
});
