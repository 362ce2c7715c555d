import type { Page } from 'playwright-core';

import type { Control } from '../sandbox/control';
import {
  goToCollectCheckout,
  goToDeliveryCheckout,
  inSheet,
  signIn,
} from './harness/checkoutSteps';
import { press } from './harness/customerSteps';
import { customerTest } from './harness/customerTest';

type World = ReturnType<Control['world']>;

const HOUR = 60 * 60_000;

/** What the sample order costs, and what it costs once its burgers are a pound dearer. */
const roads = [
  { road: 'collect', goToCheckout: goToCollectCheckout, total: '5.22', dearer: '6.12' },
  { road: 'delivery', goToCheckout: goToDeliveryCheckout, total: '17.33', dearer: '19.33' },
] as const;

const payInSheet = (page: Page) =>
  inSheet(page).getByRole('button', { name: 'Pay', exact: true }).click();

async function expectPayment(page: Page, services: Control, amount: string) {
  await page.getByText('Got it! Order successful').waitFor();
  expect(services.world().payments).toMatchObject([{ amount }]);
}

/** Has each delivery cost a pound more. */
function raiseFees({ deliveryTerms }: World) {
  for (const terms of Object.values(deliveryTerms)) {
    terms.fee = { ...terms.fee, amount: terms.fee.amount + 1 };
  }
}

function raisePrices({ menus }: World) {
  for (const menu of Object.values(menus).flatMap((each) => Object.values(each))) {
    const items = menu.file.items.map((item) => ({ ...item, price: Number(item.price) + 1 }));
    Object.assign(menu, { lastModified: new Date(), file: { ...menu.file, items } });
  }
}

/** Has the customer come back to the app after hours. */
async function comeBackLater(page: Page) {
  await page.clock.fastForward(3 * HOUR);
  await page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
}

customerTest('a refused quote is replaced, and the next press pays', async (visit) => {
  const { page, services } = visit;
  await signIn(page, services);
  await goToDeliveryCheckout(page);
  await page.getByText('Pay by Google Pay').click();
  services.world().quotes = {};
  await press(page, 'Pay now');
  await page.getByText('You haven’t paid anything yet').waitFor();
  await press(page, 'Return to Checkout');

  services.world().quotes = {};
  raiseFees(services.world());
  await press(page, 'Pay now');
  await page.getByText('The delivery fee has changed, so your order now costs £18.33').waitFor();
  await press(page, 'Return to Checkout');
  await press(page, 'Pay now');
  await payInSheet(page);
  await expectPayment(page, services, '18.33');
});

customerTest('nobody speaks of a reserved payment before the bank’s yes', async (visit) => {
  const { page, services } = visit;
  await signIn(page, services);
  await goToDeliveryCheckout(page);
  await page.getByText('Pay by Google Pay').click();
  // Browsers repeat such a request by themselves.
  services.addFault({ path: '/dev/gateway/pay', drop: 'request', times: 99 });
  await press(page, 'Pay now');
  await payInSheet(page);
  await page.getByText('We’ll collect payment when the restaurant has received it').waitFor();
  expect(await page.getByText('We have pre-authorised your payment').count()).toBe(0);
});

for (const { road, goToCheckout, total, dearer } of roads) {
  customerTest(
    `a saved card that was deleted elsewhere leaves the choice (${road})`,
    async (visit) => {
      const { page, services } = visit;
      await signIn(page, services);
      await goToCheckout(page);
      await page.getByText('**** 4242').click();
      services.world().cards = {};
      await press(page, 'Pay now');
      await page.getByText('Payment failed').waitFor();
      await press(page, 'Return to Checkout');
      await page.getByText('**** 4242').waitFor({ state: 'hidden' });
      await press(page, 'Pay now');
      await page.getByText('Please select a payment method').waitFor();
      await page.getByText('Pay by Google Pay').click();
      await press(page, 'Pay now');
      await payInSheet(page);
      await expectPayment(page, services, total);
    },
  );

  customerTest(
    `a restaurant that has just closed is named as the reason (${road})`,
    async (visit) => {
      const { page, services } = visit;
      await signIn(page, services);
      await goToCheckout(page);
      await page.getByText('Pay by Google Pay').click();
      for (const restaurant of services.world().restaurants) restaurant.status = 'unavailable';
      await press(page, 'Pay now');
      await page.getByText('The order type you’ve chosen is closed right now').waitFor();
      expect(await page.getByText('Order failed').count()).toBe(0);
      expect(services.requests('/dev/gateway/pay')).toEqual([]);
    },
  );

  for (const enableMenuStateSaving of ['true', 'false']) {
    const path = `${road}, both menus kept: ${enableMenuStateSaving}`;
    customerTest(
      `a menu that got dearer meanwhile is told before paying (${path})`,
      async (visit) => {
        const { page, services } = visit;
        Object.assign(services.world().features, { enableMenuStateSaving });
        await page.clock.install();
        await signIn(page, services);
        await goToCheckout(page);
        await page.getByText('Pay by Google Pay').click();
        raisePrices(services.world());
        await comeBackLater(page);
        await page
          .getByText(`Prices on the menu have changed, so your order now costs £${dearer}`)
          .waitFor();
        await press(page, 'Return to Checkout');
        await press(page, 'Pay now');
        await payInSheet(page);
        await expectPayment(page, services, dearer);
      },
    );
  }
}

customerTest('a delivery has no total until its fee is known again', async (visit) => {
  const { page, services } = visit;
  await page.clock.install();
  await signIn(page, services);
  await goToDeliveryCheckout(page);
  const total = page.getByTestId('FeeSection:Amount').filter({ visible: true }).last();
  expect(await total.innerText()).toBe('£17.33');
  raiseFees(services.world());
  const search = { path: '/dev/graphql/delivery', operation: 'searchRestaurants' };
  services.addFault({ ...search, drop: 'request', times: 99 });
  await comeBackLater(page);
  await page.getByText('–', { exact: true }).last().waitFor();
  for (const request of services.requests()) while (services.takeFault(request));
  await comeBackLater(page);
  await page.getByText('The delivery fee has changed, so your order now costs £18.33').waitFor();
});
