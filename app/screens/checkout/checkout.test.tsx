import { ScreenNames } from '#/core/ScreenNames';
import { isBeingPlaced } from '#/orders/recent/liveOrderRules';
import type * as CheckoutFixture from '#/screens/checkout/checkoutFixture';

import type { Fault } from '../../../sandbox/control';
import type { Sandbox } from '../../../sandbox/sandbox';
import { connectToNetwork, startSandbox } from '../../../sandbox/testServer';

let sandbox: Sandbox;
let fixture: typeof CheckoutFixture;
let app: Awaited<ReturnType<typeof CheckoutFixture.openCheckout>>;

beforeAll(async () => {
  sandbox = await startSandbox();
  // The build setting that says where the services are.
  process.env.SANDBOX_ORIGIN = sandbox.origin;
  jest.resetModules();
  fixture = jest.requireActual<typeof CheckoutFixture>('./checkoutFixture');
  // Importing the app has replaced `fetch` by the phone's.
  connectToNetwork();
});
beforeEach(() => {
  sandbox.control.reset();
  const orderStatus = { interval: '200', timeout: '600' };
  Object.assign(sandbox.control.world().settings, { orderStatus });
});
afterEach(async () => {
  await app.signOut();
  await fixture.closeApp();
});
afterAll(() => sandbox.close());

const press = (text: string | RegExp) =>
  fixture.act(async () => fixture.fireEvent.press(fixture.screen.getByText(text)));

const payWithTwoPresses = () =>
  fixture.act(async () => {
    const button = fixture.screen.getByText('Pay now');
    fixture.fireEvent.press(button);
    fixture.fireEvent.press(button);
  });

async function loseConnectionOncePaid() {
  await fixture.waitFor(() => expect(sandbox.control.world().payments).toHaveLength(1));
  fixture.setConnected(false);
}

/** Has the restaurant accept the paid order before the customer tries again. */
function acceptPaidOrder() {
  const { orders, deliveries } = sandbox.control.world();
  const [order] = orders;
  if (order.customerStatus !== 'Pending') return;
  order.customerStatus = 'Injected';
  const delivery = deliveries[order.webordernumber];
  if (delivery) delivery.orderStatus = 'Accepted';
}

/** Whatever went wrong: there is exactly one order, and it is paid for once. */
async function expectOneMeal() {
  await fixture.waitFor(() => expect(fixture.getRoute()).toBe(ScreenNames.tabRecents));
  const { payments, orders } = sandbox.control.world();
  expect(payments).toMatchObject([
    { webOrderNumber: orders[0].webordernumber, amount: orders[0].payment.total },
  ]);
  const readNumbers = () =>
    app.screen.current.orders.activeOrders
      .filter((order) => !isBeingPlaced(order))
      .map(({ webordernumber }) => webordernumber)
      .sort();
  const expected = ['W100234', payments[0].webOrderNumber];
  await fixture.waitFor(() => expect(readNumbers()).toEqual(expected));
  await fixture.waitFor(() => expect(app.screen.current.basket.items).toEqual([]));
}

describe.each([
  {
    mode: 'collect' as const,
    features: { enableMenuStateSaving: 'false', enableBasketServiceCollectCheckout: 'false' },
    status: { path: '/dev/api/v3', method: 'GET' },
    pending: { customerStatus: 'Pending' },
  },
  {
    mode: 'delivery' as const,
    features: { enableMenuStateSaving: 'true' },
    status: { path: '/dev/graphql/delivery', operation: 'GetOrder' },
    pending: { data: { getOrder: { id: 'W100235', orderStatus: 'Draft' } } },
  },
])('one meal is paid for once: $mode', ({ mode, features, status, pending }) => {
  const gateway = '/dev/gateway/pay';
  const always = { ...status, times: 999 };
  const answer = (body: object) => ({ answer: { status: 200, body } });

  test.each<[string, Fault | undefined, string[]]>([
    ['no trouble', undefined, []],
    ['money reserved, and the answer lost', { path: gateway, drop: 'answer' }, []],
    [
      'a refused card',
      { path: gateway, ...answer({ result: 'Declined', message: 'Card cancelled by issuer' }) },
      ['Payment failed'],
    ],
    [
      'a closed sheet',
      { path: gateway, ...answer({ failure: 'The payment was cancelled' }) },
      ['Pay now'],
    ],
    [
      'an order that is accepted late',
      { ...always, ...answer(pending) },
      ['We’re still placing your last order'],
    ],
    ['a lost connection', { ...always, drop: 'request' }, ['No Connection']],
    [
      'a service that fails',
      { ...always, answer: { status: 500 } },
      ['We’re still placing your last order'],
    ],
  ])('%s', async (_, fault, seen) => {
    Object.assign(sandbox.control.world().features, features);
    app = await fixture.openCheckout(sandbox, mode);
    if (fault) sandbox.control.addFault(fault);
    await press('Pay by Apple Pay');
    await payWithTwoPresses();

    // Press after press, until the trouble is over.
    for (const text of seen) {
      if (text === 'No Connection') await loseConnectionOncePaid();
      await fixture.screen.findByText(text);
      if (text === seen.at(-1)) {
        sandbox.control.endFaults();
        acceptPaidOrder();
        fixture.setConnected(true);
      }
      // These notices change by themselves once the truth is known.
      if (/No Connection|still placing/.test(text)) continue;
      if (text !== 'Pay now') await press('Return to Checkout');
      await payWithTwoPresses();
    }
    await expectOneMeal();
    expect(app.screen.current.orderType.modeType).not.toBe('Delivery');
  });
});

test('a payment isn’t over by an answer that the phone slept with', async () => {
  app = await fixture.openCheckout(sandbox, 'collect');
  const path = '/dev/api/v3/baskets/W100235/status';
  const draft = { path, answer: { body: { customerStatus: 'Draft' } } };
  sandbox.control.addFault({ ...draft, times: 999 });
  sandbox.control.addFault({ path: '/dev/gateway/pay', drop: 'answer' });
  await press('Pay by Apple Pay');
  await payWithTwoPresses();
  await fixture.screen.findByText('We’re still placing your last order');

  sandbox.control.endFaults();
  const wakeUp = sandbox.control.holdAnswer(draft);
  const { length } = sandbox.control.requests(path);
  await fixture.waitFor(() =>
    expect(sandbox.control.requests(path).length).toBeGreaterThan(length),
  );
  acceptPaidOrder();
  const later = Date.now() + 16 * 60_000;
  const clock = jest.spyOn(Date, 'now').mockReturnValue(later);
  wakeUp();
  await expectOneMeal();
  clock.mockRestore();
});

test('a restaurant that closes while the customer looks for a card gets no order', async () => {
  app = await fixture.openCheckout(sandbox, 'collect');
  await fixture.screen.findByText('Add or change card');
  await press('Add or change card');
  await press('Continue');
  await fixture.screen.findByText('Your cards');

  const restaurant = sandbox.control.world().restaurants.find(({ refid }) => refid === 'R101');
  Object.assign(restaurant ?? {}, { status: 'unavailable' });
  await fixture.act(() => app.screen.current.restaurants.updateActiveRestaurant());
  // The checkout beneath shows the same card; the last one is that of the list.
  const card = fixture.screen.getAllByText('**** 4242').at(-1);
  await fixture.act(async () => card && fixture.fireEvent.press(card));
  await fixture.screen.findByText(/is closed right now/);
  expect(sandbox.control.requests('/dev/api/v3/baskets')).toEqual([]);
});

test.each([
  ['collect', /is closed right now/],
  ['delivery', 'Restaurants are closed.'],
] as const)('a restaurant that is closed for a moment: %s', async (mode, reason) => {
  app = await fixture.openCheckout(sandbox, mode);
  await press('Pay by Apple Pay');
  const { restaurants, payments } = sandbox.control.world();
  for (const restaurant of restaurants) restaurant.status = 'unavailable';
  await fixture.act(() => app.screen.current.restaurants.updateActiveRestaurant());
  await press('Pay now');
  await fixture.screen.findByText(reason);
  await fixture.screen.findByText('Pay now');
  expect(payments).toEqual([]);

  for (const restaurant of restaurants) restaurant.status = 'available';
  await press('Pay now');
  await expectOneMeal();
});

test('a driver who is found late comes for a fee that the customer has seen', async () => {
  app = await fixture.openCheckout(sandbox, 'delivery');
  fixture.goBack();
  const terms = Object.values(sandbox.control.world().deliveryTerms);
  for (const each of terms) each.failure = { code: 'NO_DRIVER', message: 'No driver is free' };
  fixture.loseQuote();
  await fixture.goToCheckout('delivery');
  await press('Pay by Apple Pay');
  await press('Pay now');
  await fixture.screen.findByText('No drivers are available');
  await fixture.screen.findByText('Pay now');

  for (const each of terms) delete each.failure;
  await press('Pay now');
  await fixture.screen.findByText('Pay now');
  expect(app.screen.current.total._currencyTotal).toMatch('£');
  expect(sandbox.control.requests('/dev/gateway')).toEqual([]);
  await press('Pay now');
  await expectOneMeal();
});

test('a menu that can’t leave the cheddar out any more keeps a delivery from being paid', async () => {
  app = await fixture.openCheckout(sandbox, 'delivery');
  await press('Pay by Apple Pay');
  const { items, addToBasket } = app.screen.current.basket;
  const [{ item, config }] = items;
  const lostChoices = ['No Cheddar'];
  await fixture.act(async () =>
    addToBasket(item.copyWith({ isInvalid: true, lostChoices }), config),
  );
  await press('Pay now');
  await fixture.screen.findByText(/Some items in your basket can’t be ordered right now/);
  expect(sandbox.control.requests('/dev/gateway')).toEqual([]);
});

test('clearing the order to change the address closes the checkout', async () => {
  app = await fixture.openCheckout(sandbox, 'delivery');
  await press('Change');
  await press('Yes clear my order');
  expect(fixture.getRoute()).toBe(ScreenNames.deliveryAddress);
  fixture.goBack();
  expect(fixture.getRoute()).toBe('TabMenu');
});

test('what was chosen for an order stays until it is placed, for its member alone', async () => {
  app = await fixture.openCheckout(sandbox, 'delivery');
  const findNote = () => fixture.screen.getByLabelText('Any instructions for your rider?');
  const tellRider = () => fixture.fireEvent.changeText(findNote(), 'The green door');
  tellRider();
  await press('Pay by Apple Pay');
  fixture.goBack();
  await fixture.goToCheckout('delivery');
  expect(findNote().props.value).toBe('The green door');
  await press('Pay now');
  await expectOneMeal();

  await app.deliverTo('SA1 1AA');
  fixture.addBurgers();
  await fixture.goToCheckout('delivery');
  expect(findNote().props.value).toBe('');

  tellRider();
  fixture.goBack();
  // A session that ends by itself leaves the basket to the next member.
  await app.signIn(sandbox.control.world().members[1]);
  await fixture.goToCheckout('delivery');
  expect(findNote().props.value).toBe('');
});

test('a payment withdraws the question of a link that came in just before', async () => {
  app = await fixture.openCheckout(sandbox, 'collect');
  await press('Pay by Apple Pay');
  await fixture.receiveLink();
  await fixture.screen.findByText('Yes clear my order');
  await payWithTwoPresses();
  await fixture.waitFor(() => expect(fixture.screen.queryByText('Yes clear my order')).toBeNull());
  await expectOneMeal();
});

test('a link that comes in while money moves waits until the order is there', async () => {
  app = await fixture.openCheckout(sandbox, 'collect');
  await press('Pay by Apple Pay');
  await payWithTwoPresses();
  const opened = await fixture.receiveLink();
  await fixture.screen.findByText('Got it! Order successful');
  expect(opened).toEqual([]);
  expect(app.screen.current.basket.items).toHaveLength(1);
  await fixture.waitFor(() => expect(opened).toHaveLength(1));
  expect(fixture.getRoute()).toBe(ScreenNames.tabRecents);
  expect(sandbox.control.world().payments).toHaveLength(1);
});

test('a link that comes in while money moves leaves the news of a refused order to be read', async () => {
  app = await fixture.openCheckout(sandbox, 'collect');
  await press('Pay by Apple Pay');
  const status = { path: '/dev/api/v3/baskets/W100235/status', times: 999 };
  sandbox.control.addFault({ ...status, answer: { body: { customerStatus: 'Failed' } } });
  await payWithTwoPresses();
  const opened = await fixture.receiveLink('more/help');
  await fixture.screen.findByText('Order failed');
  expect(opened).toEqual([]);
  await press('Return to Checkout');
  expect(opened).toHaveLength(1);
});

test.each([
  ['collect', 'true'],
  ['collect', 'false'],
  ['delivery', 'true'],
] as const)(
  'a discount that ends at the checkout: %s, by the basket service: %s',
  async (mode, enableBasketServiceCollectCheckout) => {
    const { features, discountRules, discountInstances } = sandbox.control.world();
    Object.assign(features, { enableBasketServiceCollectCheckout });
    const halfPriceDelivery = discountRules.find(({ discountType }) => discountType === 'SHIPPING');
    Object.assign(halfPriceDelivery?.conditions[0] ?? {}, { value: 10 });
    app = await fixture.openCheckout(sandbox, mode);
    await press('Pay by Apple Pay');

    for (const rule of discountRules) rule.status = 'EXPIRED';
    for (const instance of discountInstances) instance.customerDiscountStatus = 'EXPIRED';
    await press('Pay now');
    await fixture.screen.findByText('Your total has changed');
    await press('Return to Checkout');
    await press('Pay now');
    await expectOneMeal();
  },
);
