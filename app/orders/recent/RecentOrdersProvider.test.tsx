/*
 * Renders the provider against sandbox services and follows a member's orders through restarts,
 * sign-outs, slow or lost answers and reordering. Starting the app returns the live hook result
 * and a way to end it, so a test can start a second app over the same storage and see what
 * survived. The global store, the tokens and the storage outlive such an app, which is why the
 * basket, the stored orders and the member are set anew before each test. Tests change the
 * sandbox's orders before or between loads, and add faults to make answers late or absent.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { setActivePromotion } from '#/basket/basketOperations';
import { basketSelectors } from '#/basket/basketSelectors';
import { basketSlice } from '#/basket/basketSlice';
import { convertBasketToOrder } from '#/basket/lines/orderLines';
import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { store } from '#/core/globalStore/store';
import { tabIndicatorsSlice } from '#/core/globalStore/tabIndicatorsSlice';
import { setTokens } from '#/core/member/sessionStorage';
import { userSlice } from '#/core/member/userSlice';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { restGet } from '#/core/rest/restRequest';
import { delay } from '#/core/time/delay';
import { mockDiscountInstance } from '#/discounts/mockDiscountInstance';
import type { MenuProduct } from '#/menu/menuTypes';
import { describeOrderToPay } from '#/orders/inDoubt/orderToPay';
import { beginPayment, endPayment } from '#/orders/inDoubt/paymentLedger';
import { RecentOrdersProvider, useRecentOrders } from '#/orders/recent/RecentOrdersProvider';

import { sell } from '../../../jest/addProduct';
import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';
import { switchApps } from '../../../jest/switchApps';
import { buildMenu } from '../../../sandbox/data/menu/buildMenu';

/**
 * In the sandbox's world `orders[0]` is the live order and `orders[2]` is `PAST[1]`, the one
 * offered for ordering again.
 */
const LIVE = 'W100234';
const PAST = ['W100201', 'W100177'];
const ORDERS = '/dev/api/v3/orders';

const sandbox = openServices();

beforeAll(() => restGet('/ping'));
beforeEach(async () => {
  store.dispatch(basketSlice.resetBasket());
  // Has to go before the sign-in, or the live orders of the previous test would be restored for
  // the same member.
  await keyValueStorage.removeItem('ACTIVE_ORDERS');
  await signIn('M1001');
});

async function signIn(externaluserid: string) {
  // The tokens come before the user: a mounted provider reacts to a new member id by loading
  // orders, and needs the tokens for that.
  await setTokens({ token: 'short', permanentToken: `permanent-token-${externaluserid}` });
  act(() => void store.dispatch(userSlice.setUser({ externaluserid })));
}

/** The orders as a screen reads them; `kill` ends the app without a chance to tidy up. */
function startApp() {
  const Services = deliveryServices(sandbox);
  const wrapper = ({ children }: PropsWithChildren) => (
    <Services>
      <RecentOrdersProvider>{children}</RecentOrdersProvider>
    </Services>
  );
  // `result` is a ref, so `orders.current` always reads the latest render. Values destructured
  // from it stay those of the moment they were taken.
  const { result, unmount } = renderHook(useRecentOrders, { wrapper });
  return { orders: result, kill: unmount };
}

async function startAppWithOrders() {
  const app = startApp();
  // Live orders could have come out of the storage. Past ones show that the service has answered,
  // so that is what the start waits for.
  await waitFor(() => expect(numbers(app.orders.current.pastOrders)).toEqual(PAST));
  return app;
}

const numbers = (entries: { webordernumber: string }[]) =>
  entries.map(({ webordernumber }) => webordernumber);

/**
 * A missing key is parsed as 'null', so that "nothing stored" reads as null and differs from an
 * empty list.
 */
const stored = async () => JSON.parse((await keyValueStorage.getItem('ACTIVE_ORDERS')) ?? 'null');

const badge = () => tabIndicatorsSlice.getTabIndicators(store.getState()).TabRecents;

/** Lets everything that is on its way arrive. */
const settle = () => act(() => delay(150));

/**
 * The count never runs out in a test, so asking again after a failure fails as well.
 */
const noNetwork = () =>
  sandbox.control.addFault({ path: ORDERS, drop: 'request', times: Number.MAX_SAFE_INTEGER });

/** Delays the next answer until after those of later requests. */
const slowly = (records?: object[]) =>
  sandbox.control.addFault({
    path: ORDERS,
    delay: 300,
    ...(records && { answer: { body: { records } } }),
  });

describe('live orders', () => {
  test('outlive the app, with what only the phone knows of them', async () => {
    const { orders, kill } = await startAppWithOrders();
    act(() => {
      orders.current.setTableNumber(LIVE, 12);
      orders.current.setCheckingIn(LIVE);
    });
    kill();
    // Only now, after the first app has stored its orders. Whatever the second app shows must
    // therefore come from the phone: the table number is kept, while a check-in that was still
    // under way is not.
    noNetwork();

    const { orders: restored } = startApp();
    // The past orders never arrive without a network, so there is nothing to wait for but time.
    await settle();
    expect(restored.current.activeOrders).toMatchObject([
      { webordernumber: LIVE, tableNumber: 12, isCheckingIn: false, order: { total: '£13.87' } },
    ]);
    expect(badge()).toBe(1);
  });

  test('outlive an app that is killed before it has read them', async () => {
    const first = await startAppWithOrders();
    first.kill();
    const before = await stored();
    // Ends the app in the same tick, before its asynchronous read of the storage can finish. An
    // app that wrote its still empty list at the start or the end would wipe the stored order.
    startApp().kill();
    await settle();
    expect(before).toHaveLength(1);
    expect(await stored()).toMatchObject([{ webordernumber: LIVE }]);
  });

  test('remember their check-in over a sign-out and a restart', async () => {
    const { orders, kill } = await startAppWithOrders();
    act(() => orders.current.setCheckedIn(LIVE));
    // Taken before the orders are cleared, to be compared with the time that the second app shows.
    const [{ checkedInTime }] = orders.current.activeOrders;
    act(() => orders.current.clearOrders());
    act(() => void store.dispatch(userSlice.logout()));
    kill();
    Object.assign(sandbox.control.world().orders[0], { customerStatus: 'Recalled' });

    await signIn('M1001');
    // The list comes from the service this time, and clearing had emptied the one on the phone, so
    // the check-in time has to be remembered apart from the list.
    const { orders: restored } = await startAppWithOrders();
    expect(restored.current.activeOrders).toMatchObject([{ webordernumber: LIVE, checkedInTime }]);
  });

  test('that are unreadable make room for new ones', async () => {
    // Cut off within its second entry, so the whole text fails to parse. The readable 'W1' isn't
    // rescued; the service's order takes its place.
    await keyValueStorage.setItem('ACTIVE_ORDERS', '[{"webordernumber":"W1"},{"webor');
    await startAppWithOrders();
    expect(await stored()).toMatchObject([{ webordernumber: LIVE }]);
  });
});

test('who comes back to the app sees what the restaurant has done meanwhile', async () => {
  const leaveAndReturn = switchApps();
  const { orders } = await startAppWithOrders();
  Object.assign(sandbox.control.world().orders[0], { customerStatus: 'Cancelled' });
  await leaveAndReturn();
  // The order isn't checked in, so no timer is asking for news; only the return to the foreground
  // brings the new status. A cancelled order then moves to the front of the past ones.
  await waitFor(() => expect(orders.current.activeOrders).toEqual([]));
  expect(numbers(orders.current.pastOrders)).toEqual([LIVE, ...PAST]);
});

test('an order that names no country has its prices in the money of the customer’s', async () => {
  Object.assign(sandbox.control.world().orders[0], { countryCode: undefined });
  const { updatePartialAppConfig } = useAppConfigurationStore.getState();
  const { orders } = await startAppWithOrders();
  for (const [countryCode, total] of [
    ['IE', '€13.87'],
    ['GB', '£13.87'],
  ]) {
    // Nothing is fetched between the two countries, so the prices have to be made again from the
    // answer already held: the same 13.87, first in euros, then in pounds.
    act(() => updatePartialAppConfig({ countryCode }));
    expect(orders.current.activeOrders).toMatchObject([{ order: { total } }]);
  }
});

describe('the app asks by itself', () => {
  const intervals = jest.spyOn(globalThis, 'setInterval');
  // Runs the callback of the timer set last, instead of waiting the 20 seconds. The provider must
  // have started its timer by then; otherwise this calls another one or nothing.
  const lookAgain = () => act(() => intervals.mock.lastCall?.[0]());
  const change = (changes: object) => Object.assign(sandbox.control.world().orders[0], changes);

  test('whether a meal that was checked in is collected, which ends its order', async () => {
    const { orders } = await startAppWithOrders();
    // The check-in is what starts the provider's timer.
    act(() => orders.current.setCheckedIn(LIVE));
    change({ customerStatus: 'Collected' });
    lookAgain();
    await waitFor(() => expect(numbers(orders.current.pastOrders)).toEqual([LIVE, ...PAST]));
  });

  test('for the number to give at the drive-thru, while the till has none', async () => {
    // Set before the app starts: a drive-thru order without a number makes the provider ask from
    // its first answer on. Once '417' has come, the reason for asking is gone.
    change({ serviceType: 'Drivethru', posOrderNumber: null });
    const { orders } = await startAppWithOrders();
    change({ posOrderNumber: '417' });
    lookAgain();
    await waitFor(() =>
      expect(orders.current.activeOrders).toMatchObject([{ order: { posOrderNumber: '417' } }]),
    );
  });
});

describe('an order just paid', () => {
  test('stays when an older answer comes in that lacks it', async () => {
    const { orders } = await startAppWithOrders();
    act(() => orders.current.clearOrders());
    // Meant for the list request below, which has to be the first one sent. It is answered after
    // 300 ms with no orders, while the requests of `setNewOrder` aren't held up.
    slowly([]);

    await act(async () => {
      const refresh = orders.current.refreshRecentOrders();
      await orders.current.setNewOrder(LIVE, 'DineIn');
      await refresh;
    });
    expect(numbers(orders.current.activeOrders)).toEqual([LIVE]);

    // The delayed answer was empty and the lists had been cleared, so these past orders prove that
    // a newer answer came in. The order must get through that one too, and keep the service type
    // it was added with.
    await waitFor(() => expect(numbers(orders.current.pastOrders)).toEqual(PAST));
    expect(orders.current).toMatchObject({
      activeOrders: [{ serviceType: 'DineIn', order: { total: '£13.87' } }],
    });
    // Built from the service type and the state: 'DineIn' and 'Live' give this key; after a
    // check-in it would be 'CheckedIn' instead of 'Live'.
    expect(orders.current.getLiveOrderHeaderTitle()).toBe('recents.DineInLiveHomeTitle');
  });

  test('is listed once, however often it is added', async () => {
    const { orders } = await startAppWithOrders();
    await act(() => orders.current.setNewOrder(LIVE, 'TakeAway'));
    expect(numbers(orders.current.activeOrders)).toEqual([LIVE]);
  });

  test('that can’t be fetched fails, and changes nothing', async () => {
    const { orders } = await startAppWithOrders();
    // No payment for 'W1' is in the ledger, so there are no details to fall back on and the 404
    // reaches the caller.
    await expect(orders.current.setNewOrder('W1', 'TakeAway')).rejects.toMatchObject({
      status: 404,
    });
    expect(numbers(orders.current.activeOrders)).toEqual([LIVE]);
  });
});

describe('a late answer', () => {
  test('never replaces a newer one', async () => {
    const { orders } = await startAppWithOrders();
    slowly([]);
    const { refreshRecentOrders } = orders.current;
    // The first request is held for 300 ms; the second leaves after 20 ms and is answered first.
    // The empty answer thus arrives last although it was asked for first, and has to be dropped.
    await act(() => Promise.all([refreshRecentOrders(), delay(20).then(refreshRecentOrders)]));
    expect(numbers(orders.current.pastOrders)).toEqual(PAST);
  });

  test('that never comes leaves the lists as they were', async () => {
    const { orders } = await startAppWithOrders();
    noNetwork();
    // The refresh resolves even though its request failed, so callers needn't catch anything.
    await act(() => orders.current.refreshRecentOrders());
    expect(numbers(orders.current.pastOrders)).toEqual(PAST);
  });
});

describe('a sign-out', () => {
  // A refused token clears the orders a moment before the member is gone.
  test.each(['before the orders were cleared', 'before the member was gone'])(
    'drops what was asked for %s',
    async (moment) => {
      const { orders } = await startAppWithOrders();
      const { refreshRecentOrders, setNewOrder, clearOrders } = orders.current;
      const ask = () => Promise.all([refreshRecentOrders(), setNewOrder(PAST[0], 'TakeAway')]);
      const signOut = () => store.dispatch(userSlice.logout());
      // Without records the true answer is sent, only late, so that the sign-out gets ahead of it.
      slowly();

      // Two orders of events. In one, the questions go out first and the orders are cleared while
      // they are open. In the other, the orders are cleared, the questions go out, and the member
      // leaves before the answers. The closing `signOut` completes the first and merely repeats
      // itself in the second.
      await act(async () => {
        const isCleared = moment === 'before the member was gone';
        if (isCleared) clearOrders();
        const answers = ask();
        if (isCleared) signOut();
        else clearOrders();
        await answers;
        signOut();
      });
      expect(orders.current).toMatchObject({ activeOrders: [], pastOrders: [] });
      // Null and not an empty list: the key itself is gone.
      expect(await stored()).toBeNull();
      expect(badge()).toBeNull();
    },
  );

  test('closes the support sheet of an order', async () => {
    const { orders } = await startAppWithOrders();
    act(() => orders.current.setSupportForOrder({ webOrderNumber: LIVE }));
    expect(orders.current.supportForOrder).not.toBeNull();
    // The sheet isn't closed by hand. The member id changes, and the cleanup of the provider's
    // effect for the old member resets it.
    act(() => void store.dispatch(userSlice.logout()));
    expect(orders.current.supportForOrder).toBeNull();
  });

  test('cut short by the end of the app leaves the next member no orders', async () => {
    const { kill } = await startAppWithOrders();
    kill();
    // The member changes without a logout, so the first member's order is still stored. With no
    // network, no answer could replace it either; the app has to notice by itself that it belongs
    // to somebody else.
    await signIn('M1002');
    noNetwork();

    const { orders } = startApp();
    await settle();
    expect(orders.current.activeOrders).toEqual([]);
    expect(await stored()).toBeNull();
  });

  test('doesn’t show them an order whose details never came either', async () => {
    const { orders, kill } = await startAppWithOrders();
    const order = describeOrderToPay({
      ...{ webOrderNumber: 'W1', serviceType: 'TakeAway', modeType: 'ClickAndCollect' },
      paymentMethod: { type: 'Card' },
      request: { items: [], payment: { total: '4.49', method: 'Card' } },
    });
    noNetwork();
    await act(async () => {
      // Has to precede `setNewOrder`: with the network gone, the ledger's copy of the order stands
      // in for its details, and without it the call would reject.
      beginPayment(order);
      await orders.current.setNewOrder('W1', 'TakeAway');
    });
    act(() => {
      orders.current.removeFromLiveOrders(LIVE);
      endPayment('W1', 'no');
    });
    // Makes sure that 'W1' was there to be passed on; otherwise the empty list at the end would
    // prove nothing.
    expect(numbers(orders.current.activeOrders)).toEqual(['W1']);
    kill();
    await signIn('M1002');
    const { orders: next } = startApp();
    await settle();
    expect(next.current.activeOrders).toEqual([]);
  });
});

describe('ordering again', () => {
  const menu = buildMenu('ClickAndCollect').items;

  function changeMenu(products: MenuProduct[]) {
    sell(products);
    store.dispatch({ type: 'V10_MENU', value: { products } });
  }

  // No app is mounted yet, so this needs no `act`, unlike the menu changes within the tests.
  beforeEach(() => changeMenu(menu));

  test('adds every line of the last collected order as it was, but no deposit and no gift', async () => {
    const collected = sandbox.control.world().orders[2];
    const [wrap, fries] = collected.items;
    // A quantity of '0' means the wrap was ordered without mayo. It has to reach the new basket as
    // a 0; dropping the modifier would bring the mayo back.
    wrap.modifiers = [{ name: 'Garlic mayo', quantity: '0' }];
    const deposit = { ...wrap, posItemId: '8001', name: 'Deposit' };
    const gift = { ...wrap, posItemId: '2090', type: 'Meal', name: 'Free Kids Meal' };
    collected.items = [wrap, fries, deposit, gift, { ...wrap, quantity: '3' }];
    const { orders } = await startAppWithOrders();

    expect(orders.current.getRecentOrder()).toMatchObject({ webordernumber: PAST[1] });
    act(() => orders.current.addReorderItemsToBasket());

    const withoutMayo = [expect.objectContaining({ name: 'Garlic mayo', quantity: 0 })];
    // The wraps stay two lines of 1 and 3 and aren't summed to 4. They stand together before the
    // fries, although the old order had the fries in between.
    expect(convertBasketToOrder()).toMatchObject([
      { posItemId: 1303, quantity: 1, modifiers: withoutMayo },
      { posItemId: 1303, quantity: 3, modifiers: withoutMayo },
      { posItemId: 1101, quantity: 1, modifiers: [] },
    ]);
  });

  test('shows the pictures of the menu, also of one that comes after the orders', async () => {
    // The orders are loaded while there are no products. The provider watches the number of
    // products, so the menu's arrival makes it build the orders again, now with pictures.
    act(() => changeMenu([]));
    const { orders } = await startAppWithOrders();
    act(() => changeMenu(menu));
    const wrap = menu.find(({ posItemId }) => posItemId === '1303');
    // Without this, two missing paths would count as equal below.
    expect(wrap?.imagePath).toBeTruthy();
    expect(orders.current.getRecentOrder()?.items?.[0].imagePath).toBe(wrap?.imagePath);
  });

  test('adds nothing, then or later, when the menu has just lost one of the products', async () => {
    const { orders } = await startAppWithOrders();
    // Taken before the menu changes, as by a screen that hasn't rendered again yet. It must still
    // go by the new menu and return the product that is missing.
    const { addReorderItemsToBasket } = orders.current;
    act(() => changeMenu(menu.filter(({ name }) => name !== 'Fries')));
    act(() => expect(addReorderItemsToBasket()).toMatchObject({ name: 'Fries' }));
    // The product is back, so an order that was merely put off would now fill the basket.
    act(() => changeMenu(menu));
    expect(basketSelectors.getBasketItems(store.getState())).toEqual([]);
  });

  test('leaves it to the basket to grant a promotion once more', async () => {
    const itemReplacements = [{ fullPriceItemId: '2001', discountItemId: '2901' }];
    const conditions = [{ type: 'BUYXGETY' as const, itemReplacements }];
    setActivePromotion(mockDiscountInstance.mock_generateDiscountRule({ conditions }));
    const [wrap] = sandbox.control.world().orders[2].items;
    // The old order holds 2901, the discounted twin of 2001. Ordering again puts 2001 into the
    // basket at its full 3.49; the lower price isn't copied from the past.
    Object.assign(wrap, { posItemId: '2901', type: 'Meal', name: 'Kids meal for £1' });
    const { orders } = await startAppWithOrders();

    act(() => orders.current.addReorderItemsToBasket());
    const [kidsMeal] = basketSelectors.getBasketItems(store.getState());
    expect(kidsMeal).toMatchObject({ item: { posItemId: 2001 }, config: { price: 3.49 } });
    // The promotion isn't tied to the rendered app, so it has to be withdrawn for the tests that
    // follow.
    setActivePromotion(undefined);
  });

  test.each([
    ['a product that left the menu', { posItemId: '130' }],
    ['a product sold at certain times only', { posItemId: '1050' }],
  ])('is not offered for %s', async (_, change) => {
    // Only the first line changes, yet the whole order is withheld: one product that can't be had
    // is enough. '130' is also the beginning of the wrap's '1303', so ids have to match in full.
    Object.assign(sandbox.control.world().orders[2].items[0], change);
    const { orders } = await startAppWithOrders();
    expect(orders.current.getRecentOrder()).toBeNull();
  });
});
