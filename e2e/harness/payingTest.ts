import type { Clock, Page } from '@playwright/test';

import type { Control, Fault } from '../../sandbox/control';
import { goToCollectCheckout, goToDeliveryCheckout, payInSheet } from './checkoutSteps';
import { expect, test } from './test';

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

/** Lets a minute pass in which the checkout learns nothing of an order. */
export async function waitInVain(page: Page, clock: Clock) {
  await page.getByText('Reserving your payment').waitFor();
  await clock.fastForward('01:05');
  await page.getByText('We’re still placing your last order').waitFor();
}

/** Where the gateway takes the money. */
export const PAY = '/dev/gateway/pay';

export const checkouts = {
  collect: {
    goToCheckout: goToCollectCheckout,
    status: { path: '/dev/api/v3/baskets/W100235/status' },
  },
  delivery: {
    goToCheckout: goToDeliveryCheckout,
    status: { path: '/dev/graphql/delivery', operation: 'GetOrder' },
  },
};

export type Scene = {
  page: Page;
  services: Control;
  /** In the gateway's sheet. */
  pay: () => Promise<void>;
  /** Makes requests for the order's status fail. */
  status: Fault;
};

export const ORDER_LIST = { path: '/dev/api/v3/orders' };

/** Nobody says any more what became of an order: neither its status nor the list can be had. */
export function beSilent(services: Control, status: Fault) {
  for (const fault of [status, ORDER_LIST]) {
    services.addFault({ ...fault, times: 999, answer: { status: 500 } });
  }
}

/** At the till, at the delivery service, and as the list of orders has a delivery. */
const statuses = {
  taken: ['Injected', 'Accepted', 'Pending'],
  refused: ['Failed', 'Failed', 'Failed'],
  'handed over': ['Collected', 'Delivered', 'Delivered'],
  /** The services have never heard of the payment. */
  unheard: ['Draft', 'Draft', null],
} as const;

/** What becomes of an order, by default the newest, once the services answer again. */
export function decide(
  services: Control,
  fate: keyof typeof statuses,
  number = services.world().orders[0].webordernumber,
) {
  const [customerStatus, orderStatus, deliveryStatus] = statuses[fate];
  const { orders, deliveries } = services.world();
  const order = orders.find(({ webordernumber }) => webordernumber === number);
  const { [number]: delivery } = deliveries;
  Object.assign(order ?? {}, { customerStatus, ...(delivery && { deliveryStatus }) });
  if (delivery) delivery.orderStatus = orderStatus;
  services.endFaults();
}

/**
 * Tests for both checkouts that a trouble while paying ends with one meal and one payment, and that
 * the customer reads these verdicts, in this order.
 */
export function payingTest(
  trouble: string,
  begin: (scene: Scene) => Promise<void>,
  expected: string[],
) {
  for (const [mode, { goToCheckout, status }] of Object.entries(checkouts)) {
    test(`${trouble}: one meal, one payment (${mode})`, async ({ page, services }) => {
      // Only where nobody answers can the wait be short: no answer can be late then.
      const isSilent = expected[0] === 'We’re still placing your last order';
      const orderStatus = { interval: '200', ...(isSilent && { timeout: '2000' }) };
      Object.assign(services.world().settings, { orderStatus });
      await listenForVerdicts(page);
      await goToCheckout(page, services);
      await page.getByText('Pay by Google Pay').click();
      await page.getByRole('button', { name: 'Pay now' }).dblclick();
      await begin({ page, services, pay: () => payInSheet(page), status });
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
