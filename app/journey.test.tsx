import type * as JourneyFixture from '#/journeyFixture';
import type * as KeepsBothMenus from '#/orderState/keepsBothMenus';

import type { Sandbox } from '../sandbox/sandbox';
import { connectToNetwork, startSandbox } from '../sandbox/testServer';

const SMOKESTACK_BURGER = '1003';
const BURGER_MEAL = '1501';
const KIDS_MEAL = '2001';
const MEAL_DRINK = 'MC-1501-Drink';
const ON_THE_BURGER = 'MGK-1001';

let sandbox: Sandbox;
let phone: typeof JourneyFixture;

beforeAll(async () => {
  sandbox = await startSandbox();
  // The build setting with the services' address.
  process.env.SANDBOX_ORIGIN = sandbox.origin;
});
beforeEach(() => sandbox.control.reset());
afterEach(() => phone.closeApp());
afterAll(() => sandbox.close());

/** Starts the app with new modules; only what is stored on the phone remains. */
function startApp() {
  jest.resetModules();
  phone = jest.requireActual<typeof JourneyFixture>('./journeyFixture');
  // The new modules have replaced `fetch` by the phone's.
  connectToNetwork();
  return phone.openApp();
}

async function restartApp() {
  await phone.closeApp();
  return startApp();
}

/** Opens the app for Robin, who has rewards, a discount and an order to collect. */
async function startAsMember() {
  const app = await startApp();
  const [robin] = sandbox.control.world().members;
  await app.signIn(robin);
  await phone.waitFor(() => {
    const { discounts, promotions, orders } = app.screen.current;
    expect(discounts.discountInstances).toHaveLength(1);
    expect(promotions.activeRewards).toHaveLength(3);
    expect(orders.activeOrders).toHaveLength(1);
  });
  return app;
}

const goOffline = () => sandbox.control.addFault({ path: '/dev', drop: 'request', times: 1000 });

const numbers = (entries: { webordernumber: string }[]) =>
  entries.map(({ webordernumber }) => webordernumber);

describe.each([
  ['with a menu for each order mode', 'true'],
  ['with one menu for all', 'false'],
])('%s', (_, enableMenuStateSaving) => {
  beforeEach(() => Object.assign(sandbox.control.world().features, { enableMenuStateSaving }));

  test('the customer sees the same total as the till gets and the card is charged', async () => {
    const { screen, ...app } = await startAsMember();
    const { act } = phone;
    await app.collectFrom('R101');

    const meal = app.openProduct({ posItemId: BURGER_MEAL });
    meal.goLarge();
    meal.toggle(ON_THE_BURGER, 'Bacon', 'Onion');
    meal.setQuantity(2);
    app.addToBasket(meal);
    app.addToBasket(app.openProduct({ posItemId: KIDS_MEAL }));
    const fries = screen.current.promotions.activeRewards.find(({ name }) => name === 'Free Fries');
    app.addToBasket(app.openProduct({ posItemId: fries?.posItemId, isReward: true }));

    // Two large meals with bacon, and a kids' meal for 1.00. The discount is 10 %, and there are
    // two deposits of 0.20.
    const { total, basket } = screen.current;
    expect(total).toMatchObject({ subTotal: '£19.27', _currencyTotal: '£15.25' });

    const order = await app.buildOrder();
    const lines = order.items.map(({ price, quantity }) => Number(price) * quantity);
    const sum = lines.reduce((all, line) => all + line, 0);
    expect(sum - Number(order.payment.discountedPrice)).toBeCloseTo(15.25, 10);

    expect(basket.isBasketValid('payment')).toBe(true);
    expect(await act(() => basket.validateCollectBasket(order))).toBe(true);
    const placed = await act(() => basket.checkoutCollectBasket(order));
    expect(placed.amount).toBe('15.25');
    expect(sandbox.control.world().orders[0].payment.total).toBe('15.25');
  });

  test('a paid order is still there after a restart without a network, but not after a sign-out', async () => {
    const { screen, ...app } = await startAsMember();
    await app.collectFrom('R101');
    app.addToBasket(app.openProduct({ posItemId: BURGER_MEAL }));
    const order = await app.buildOrder();
    const { webOrderNumber, amount } = await phone.act(() =>
      screen.current.basket.checkoutCollectBasket(order),
    );
    await app.pay(webOrderNumber, amount);
    await phone.act(() => screen.current.orders.setNewOrder(webOrderNumber, 'TakeAway'));

    goOffline();
    const { screen: offline, ...restarted } = await restartApp();
    const live = () => numbers(offline.current.orders.activeOrders);
    await phone.waitFor(() => expect(live()).toEqual(['W100234', webOrderNumber]));
    expect(offline.current.restaurant?.name).toBe('High Street');
    restarted.addToBasket(restarted.openProduct({ posItemId: BURGER_MEAL }));
    await restarted.signOut();

    sandbox.control.reset();
    const [, orla] = sandbox.control.world().members;
    await restarted.signIn(orla);
    await phone.waitFor(() =>
      expect(numbers(offline.current.orders.pastOrders)).toEqual(['W100142']),
    );
    const { orders, discounts, promotions, basket } = offline.current;
    expect(orders.activeOrders).toEqual([]);
    expect(discounts.discountInstances).toEqual([]);
    expect(promotions.activeRewards).toEqual([]);
    expect(basket).toMatchObject({ items: [], basketDiscounts: [] });
    await restarted.signOut();
  });

  test('a typed address leads to a delivery with its fees, and that to an order', async () => {
    Object.assign(sandbox.control.world().settings, { orderStatus: { interval: '50' } });
    const { screen, ...app } = await startAsMember();
    const { act } = phone;

    const { address, restaurant } = await app.deliverTo('SA1 1AA');
    const meal = app.openProduct({ posItemId: BURGER_MEAL });
    meal.setQuantity(4);
    app.addToBasket(meal);

    // Four meals for 6.99 with a deposit of 0.20 each, half of a delivery fee of 2.99, and a
    // service fee of 0.99.
    expect(screen.current.delivery.deliveryTime).toBe('20 – 35 mins');
    expect(screen.current.total).toMatchObject({ subTotal: '£27.96', _currencyTotal: '£31.25' });
    expect(screen.current.basket.isBasketValid('payment')).toBe(true);

    const { buildOrderRequestObject, createOrder, waitForSuccessfulOrderCreationStatus } =
      screen.current.deliveryOrder;
    const customer = { firstName: 'Robin', lastName: 'Ashdown', contactNumber: '07700 900123' };
    const request = await buildOrderRequestObject({ ...customer, paymentMethod: { type: 'Card' } });
    const placed = await createOrder(request);
    expect(placed).toEqual({ id: 'W100235', vexaDeliveryId: 'V100235', total: '31.25' });
    const [order] = sandbox.control.world().orders;
    expect(order.customer).toMatchObject({ phone: '+447700900123', address: address.summaryline });

    await app.pay(placed.id, placed.total);
    // The account of the restaurant that delivers, which may not be the one for collection.
    const { judopayid: judoId } = restaurant ?? {};
    const payment = { webOrderNumber: placed.id, amount: '31.25', currency: 'GBP', judoId };
    expect(sandbox.control.world().payments).toMatchObject([payment]);
    await waitForSuccessfulOrderCreationStatus(placed);
    await act(() => screen.current.orders.setNewOrder(placed.id, 'TakeAway'));
    expect(numbers(screen.current.orders.activeOrders)).toEqual(['W100234', placed.id]);
  });

  test('a basket survives a change of `enableMenuStateSaving`', async () => {
    const { screen, ...app } = await startApp();
    const { act, waitFor } = phone;
    const { features } = sandbox.control.world();
    const { keepsBothMenus } = jest.requireActual<typeof KeepsBothMenus>(
      '#/orderState/keepsBothMenus',
    );

    async function change() {
      const isSaving = features.enableMenuStateSaving !== 'true';
      features.enableMenuStateSaving = `${isSaving}`;
      await app.leaveAndReturn();
      await waitFor(() => expect(keepsBothMenus()).toBe(isSaving));
    }
    const order = () => ({
      restaurant: screen.current.restaurant?.name,
      orderType: screen.current.orderType.getOrderTypeEventParams(),
      onSale: screen.current.menu.products.length,
      isValid: screen.current.basket.isBasketValid('basket'),
      inBasket: screen.current.basket.getItemCount(),
    });

    await app.collectFrom('R101');
    app.addToBasket(app.openProduct({ posItemId: BURGER_MEAL }));
    const collected = order();
    expect(collected).toMatchObject({ restaurant: 'High Street', isValid: true, inBasket: 1 });
    await change();
    expect(order()).toEqual(collected);

    await act(() => screen.current.restaurants.setRestaurantMenu('R102', 'Delivery'));
    act(() => void screen.current.orderType.setOrderType('Delivery'));
    app.addToBasket(app.openProduct({ posItemId: BURGER_MEAL }));
    const delivered = order();
    expect(delivered).toMatchObject({ restaurant: 'Marina Quay', inBasket: 1 });
    await change();
    expect(order()).toEqual(delivered);
  });

  test('late answers, a new menu, a lost answer and a closed restaurant cost nobody an order', async () => {
    const first = await startAsMember();
    await first.collectFrom('R101');
    const sendMenu = sandbox.control.holdAnswer({ path: '/dev/menus' });
    const { screen, ...app } = await restartApp();
    const { act, waitFor } = phone;
    act(() => void screen.current.orderType.setOrderType('ClickAndCollect', 'TakeAway'));

    const { products: stored } = screen.current.menu;
    const meal = app.openProduct({ posItemId: BURGER_MEAL });
    meal.choose(MEAL_DRINK, 'Strawberry Shake');
    sendMenu();
    await waitFor(() => expect(screen.current.menu.products).not.toBe(stored));
    expect(meal.page.current.price).toBe(6.99);
    app.addToBasket(meal);
    app.addToBasket(app.openProduct({ posItemId: SMOKESTACK_BURGER }));

    const { menus, restaurants, orders } = sandbox.control.world();
    const { file } = menus.R101.ClickAndCollect;
    menus.R101.ClickAndCollect = {
      lastModified: new Date(),
      file: { ...file, items: file.items.filter((item) => item.posItemId !== SMOKESTACK_BURGER) },
    };
    await app.leaveAndReturn();
    await waitFor(() => expect(screen.current.basket.isBasketValid('basket')).toBe(false));
    const gone = screen.current.basket.items.find(({ item }) => item.isInvalid);
    act(() => screen.current.basket.remove(gone?.basketItemKey ?? ''));
    expect(screen.current.basket.isBasketValid('payment')).toBe(true);

    const order = await app.buildOrder();
    const checkout = async () => act(() => screen.current.basket.checkoutCollectBasket(order));
    sandbox.control.addFault({ path: '/dev/graphql/basket', drop: 'answer' });
    const known = orders.length;
    await expect(checkout()).rejects.toMatchObject({ name: 'OrderError' });
    expect(orders).toHaveLength(known + 1);

    Object.assign(restaurants.find(({ refid }) => refid === 'R101') ?? {}, {
      status: 'unavailable',
    });
    await expect(checkout()).rejects.toMatchObject({ code: 'RestaurantClosed' });
    await waitFor(() => expect(screen.current.restaurant?.status).toBe('unavailable'));
    expect(orders).toHaveLength(known + 1);
    expect(screen.current.basket.items).toHaveLength(1);
  });
});
