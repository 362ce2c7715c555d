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
  // The app came with the phone's `fetch`.
  connectToNetwork();
});
beforeEach(async () => {
  sandbox.control.reset();
  const orderStatus = { interval: '30', timeout: '300' };
  Object.assign(sandbox.control.world().settings, { orderStatus });
  app = await fixture.openCheckout(sandbox);
});
afterEach(async () => {
  await app.signOut();
  await fixture.closeApp();
});
afterAll(() => sandbox.close());

const gateway = '/dev/gateway/pay';
const status = { path: '/dev/api/v3/baskets', method: 'GET', times: 999 };
const answer = (body: object) => ({ answer: { status: 200, body } });

const press = (text: string) =>
  fixture.act(async () => fixture.fireEvent.press(fixture.screen.getByText(text)));

/** By the time that the customer tries again, the restaurant has taken what was paid. */
function acceptPaidOrder() {
  const [order] = sandbox.control.world().orders;
  if (order.customerStatus === 'Pending') order.customerStatus = 'Injected';
}

/** Whatever happened: the customer has the orders that were paid for, each once, and no others. */
async function expectOneMeal() {
  await fixture.waitFor(() => expect(fixture.getRoute()).toBe('TabRecents'), { timeout: 4000 });
  const [payment, ...others] = sandbox.control.world().payments;
  expect(others).toEqual([]);
  const { orders, basket } = app.screen.current;
  expect(orders.activeOrders.map(({ webordernumber }) => webordernumber)).toEqual([
    'W100234',
    payment.webOrderNumber,
  ]);
  expect(basket.items).toEqual([]);
}

test.each<[string, Fault[], string | undefined]>([
  ['no trouble', [], undefined],
  ['money reserved, and the answer lost', [{ path: gateway, drop: 'answer' }], undefined],
  [
    'a refused card',
    [{ path: gateway, ...answer({ result: 'Declined', message: 'Card cancelled by issuer' }) }],
    'Payment failed',
  ],
  [
    'a closed sheet',
    [{ path: gateway, ...answer({ failure: 'The payment was cancelled' }) }],
    'Pay now',
  ],
  ['no way to the bank', [{ path: gateway, drop: 'request' }], 'Order failed'],
  [
    'an order that is accepted late',
    [{ ...status, ...answer({ customerStatus: 'Pending' }) }],
    'Order failed',
  ],
  ['no word of the order', [{ ...status, drop: 'request' }], 'No Connection'],
])('one meal is paid for once: %s', async (_, faults, seen) => {
  faults.forEach(sandbox.control.addFault);
  await press('Pay by Apple Pay');
  await press('Pay now');
  if (seen) {
    const { screen } = fixture;
    await screen.findByText(seen, {}, { timeout: 3000 });
    sandbox.control.clearFaults();
    acceptPaidOrder();
    const button = screen.queryByText(/Return to Checkout|Go to Orders/);
    if (button) await fixture.act(async () => fixture.fireEvent.press(button));
    if (fixture.getRoute() === 'TabRecents') {
      await fixture.goToCheckout();
      await press('Pay by Apple Pay');
    }
    await press('Pay now');
  }
  await expectOneMeal();
});
