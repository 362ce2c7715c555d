import type { Page } from 'playwright-core';

import type { Control, Fault } from '../sandbox/control';
import { signInAddress } from '../scripts/helpers/signInAddress';
import {
  goToCollectCheckout,
  goToDeliveryCheckout,
  inSheet,
  signIn,
} from './harness/checkoutSteps';
import { press } from './harness/customerSteps';
import { customerTest } from './harness/customerTest';

/** All that the app says of what became of an order or its money. */
const verdicts = [
  'Got it! Order successful',
  'Your last order went through',
  'We’re still placing your last order',
  'Payment failed',
  'Order failed',
  'No Connection',
  'Session Expired',
];

/** Notes which verdicts come up, also across restarts of the app. */
const listenForVerdicts = (page: Page) =>
  page.addInitScript((texts) => {
    const shown = new Set<string>();
    new MutationObserver(() => {
      for (const text of texts) {
        const isShown = document.body?.textContent?.includes(text) ?? false;
        if (isShown && !shown.has(text)) {
          const heard: string[] = JSON.parse(sessionStorage.getItem('heard') ?? '[]');
          sessionStorage.setItem('heard', JSON.stringify([...heard, text]));
        }
        if (isShown) shown.add(text);
        else shown.delete(text);
      }
    }).observe(document, { childList: true, subtree: true, characterData: true });
  }, verdicts);

const readVerdicts = (page: Page): Promise<string[]> =>
  page.evaluate(() => JSON.parse(sessionStorage.getItem('heard') ?? '[]'));

const PAY = '/dev/gateway/pay';

const roads = {
  collect: {
    goToCheckout: goToCollectCheckout,
    status: { path: '/dev/api/v3/baskets/W100235/status' },
  },
  delivery: {
    goToCheckout: goToDeliveryCheckout,
    status: { path: '/dev/graphql/delivery', operation: 'GetOrder' },
  },
};

type Scene = {
  page: Page;
  services: Control;
  /** In the gateway's sheet. */
  pay: () => Promise<void>;
  /** Makes requests for the order's status fail. */
  status: Fault;
};

function endTrouble(services: Control) {
  for (const request of services.requests()) while (services.takeFault(request));
}

/** What the restaurant makes of the newest order, once the services answer again. */
function decide(services: Control, customerStatus: string, orderStatus: string) {
  endTrouble(services);
  const { orders, deliveries } = services.world();
  orders[0].customerStatus = customerStatus;
  const { [orders[0].webordernumber]: delivery } = deliveries;
  if (delivery) delivery.orderStatus = orderStatus;
}

async function waitInOrders({ page, pay, services, status }: Scene) {
  services.addFault({ ...status, times: 999, answer: { status: 500 } });
  await pay();
  await page.getByText('We’re still placing your last order').waitFor();
  await press(page, 'Go to Orders');
  await page.getByText('Being placed').waitFor();
}

const troubles: [string, (scene: Scene) => Promise<void>, string[]][] = [
  ['no trouble', ({ pay }) => pay(), ['Got it! Order successful']],
  [
    'a slow sheet that is closed',
    async ({ page, pay, services }) => {
      services.addFault({ path: PAY, delay: 2000 });
      await pay();
      await inSheet(page).getByText('Your bank is at work').waitFor();
      await press(page, 'Close');
    },
    ['Got it! Order successful'],
  ],
  [
    'an app that is killed while the bank is at work',
    async ({ page, pay, services }) => {
      services.addFault({ path: PAY, delay: 2000 });
      await pay();
      await inSheet(page).getByText('Your bank is at work').waitFor();
      await page.reload();
      await page.getByText('Your last order went through').waitFor();
    },
    ['Your last order went through'],
  ],
  [
    'an answer that is lost after the money has moved',
    async ({ pay, services }) => {
      services.addFault({ path: PAY, drop: 'answer' });
      await pay();
    },
    ['Got it! Order successful'],
  ],
  [
    'a request that never reaches the bank',
    async ({ page, pay, services }) => {
      // Browsers repeat such a request by themselves.
      services.addFault({ path: PAY, drop: 'request', times: 99 });
      await pay();
      await page.getByText('Payment failed').waitFor();
      endTrouble(services);
      await press(page, 'Return to Checkout');
      await press(page, 'Pay now');
      await pay();
    },
    ['Payment failed', 'Got it! Order successful'],
  ],
  [
    'a session that ends while money moves',
    async ({ page, pay, services, status }) => {
      const [member] = services.world().members;
      const { permanentToken } = member;
      services.addFault({ ...status, times: 999, answer: { status: 500 } });
      await pay();
      member.permanentToken = 'another';
      await press(page, 'Go to Orders');
      await page.getByText('Session Expired').waitFor();
      await page.getByRole('button', { name: 'OK', exact: true }).click();
      await page.getByText('Session Expired').waitFor({ state: 'hidden' });

      endTrouble(services);
      member.permanentToken = permanentToken;
      await page.goto(signInAddress(member));
    },
    ['We’re still placing your last order', 'Session Expired', 'Your last order went through'],
  ],
  [
    'a restaurant that is silent, and then takes the order',
    async (scene) => {
      await waitInOrders(scene);
      decide(scene.services, 'Injected', 'Accepted');
    },
    ['We’re still placing your last order', 'Your last order went through'],
  ],
  [
    'a restaurant that is silent, and then refuses the order',
    async (scene) => {
      await waitInOrders(scene);
      decide(scene.services, 'Failed', 'Failed');
    },
    ['We’re still placing your last order', 'Order failed'],
  ],
];

for (const [road, { goToCheckout, status }] of Object.entries(roads)) {
  for (const [trouble, begin, expected] of troubles) {
    customerTest(`${trouble}: one meal, one payment (${road})`, async ({ page, services }) => {
      const orderStatus = { interval: '200', timeout: '6000' };
      Object.assign(services.world().settings, { orderStatus });
      await listenForVerdicts(page);
      await signIn(page, services);

      async function openSheet() {
        await goToCheckout(page);
        await page.getByText('Pay by Google Pay').click();
        await page.getByRole('button', { name: 'Pay now' }).dblclick();
      }
      const pay = () => inSheet(page).getByRole('button', { name: 'Pay', exact: true }).click();

      await openSheet();
      await begin({ page, services, pay, status });
      // The order's card may say it, too.
      await page
        .getByText(expected.at(-1) ?? '')
        .last()
        .waitFor();
      const { payments, orders } = services.world();
      const isLive = !expected.includes('Order failed');
      expect(payments).toMatchObject([{ webOrderNumber: orders[0].webordernumber }]);
      await page.getByRole('tab', { name: isLive ? '2 Orders' : '1 Orders' }).waitFor();
      expect(await readVerdicts(page)).toEqual(expected);
    });
  }
}

customerTest('a second tab of the browser knows what the first has paid for', async (visit) => {
  const { page, services } = visit;
  await signIn(page, services);
  const otherTab = await page.context().newPage();
  for (const tab of [page, otherTab]) {
    await goToCollectCheckout(tab);
    await tab.getByText('Pay by Google Pay').click();
  }
  services.addFault({ ...roads.collect.status, times: 999, answer: { status: 500 } });
  await press(page, 'Pay now');
  await inSheet(page).getByRole('button', { name: 'Pay', exact: true }).click();
  await page.getByText('Reserving your payment').waitFor();

  await press(otherTab, 'Pay now');
  await otherTab.getByText('We’re still placing your last order').waitFor();
  expect(services.world().payments).toHaveLength(1);
});

customerTest(
  'of two sheets in two tabs of the browser, only the later can be paid',
  async (visit) => {
    const { page, services } = visit;
    const orderStatus = { interval: '200', timeout: '1000' };
    Object.assign(services.world().settings, { orderStatus });
    await signIn(page, services);
    const otherTab = await page.context().newPage();
    for (const tab of [page, otherTab]) {
      await goToCollectCheckout(tab);
      await tab.getByText('Pay by Google Pay').click();
    }
    for (const tab of [page, otherTab]) {
      await press(tab, 'Pay now');
      await inSheet(tab).getByRole('button', { name: 'Pay', exact: true }).waitFor();
    }
    await page.locator('iframe').waitFor({ state: 'detached' });
    // Long enough for the services to call the other tab's order unpaid.
    await page.waitForTimeout(2500);
    expect(await page.getByText('Your last order wasn’t paid for').count()).toBe(0);
    await inSheet(otherTab).getByRole('button', { name: 'Pay', exact: true }).click();
    await otherTab.getByText('Got it! Order successful').waitFor();
    expect(services.world().payments).toHaveLength(1);
  },
);
