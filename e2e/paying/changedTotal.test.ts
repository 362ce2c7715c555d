import type { Clock, Page } from '@playwright/test';

import type { Control } from '../../sandbox/control';
import {
  goToCollectCheckout,
  goToDeliveryCheckout,
  payInSheet,
  payNow,
} from '../harness/checkoutSteps';
import { press } from '../harness/customerSteps';
import { expect, test } from '../harness/test';
import { checkouts } from '../harness/payingTest';

function raisePrices(services: Control) {
  for (const menu of Object.values(services.world().menus).flatMap((modes) =>
    Object.values(modes),
  )) {
    menu.lastModified = new Date();
    menu.file.items = menu.file.items.map((item) => ({ ...item, price: Number(item.price) + 1 }));
  }
}

const comeBack = (page: Page) =>
  page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

/** Has the customer come back to the app after hours. */
async function comeBackLater(page: Page, clock: Clock) {
  await clock.fastForward('03:00:00');
  await comeBack(page);
}

const dearerMenus = [
  // A burger of 6.80, less the tenth that the member is given.
  { mode: 'collect', enableMenuStateSaving: 'true', total: '6.12' },
  { mode: 'delivery', enableMenuStateSaving: 'false', total: '19.33' },
] as const;

for (const { mode, enableMenuStateSaving, total } of dearerMenus) {
  test(`a menu that got dearer meanwhile (${mode})`, async ({ page, services, clock }) => {
    Object.assign(services.world().features, { enableMenuStateSaving });
    await checkouts[mode].goToCheckout(page, services);
    await page.getByText('Pay by Google Pay').click();
    raisePrices(services);
    await comeBackLater(page, clock);
    await page
      .getByText(`Prices on the menu have changed, so your order now costs £${total}`)
      .waitFor();
    await press(page, 'Return to Checkout');
    await payNow(page);
    expect(services.world().payments).toMatchObject([{ amount: total }]);
  });
}

test('a menu that got dearer while the customer chose to dine in', async ({
  page,
  services,
  clock,
}) => {
  await goToCollectCheckout(page, services);
  await page.getByText('Pay by Google Pay').waitFor();
  await page.getByText('Change', { exact: true }).filter({ visible: true }).last().click();
  await page.getByRole('radio', { name: 'Dine in' }).click();
  raisePrices(services);
  await comeBackLater(page, clock);
  await page.getByText('£6.12').last().waitFor({ state: 'attached' });
  await press(page, 'Select');
  await page.getByText('Prices on the menu have changed, so your order now costs £6.12').waitFor();
});

for (const { fee, total } of [
  { fee: 2.99, total: '17.33' },
  { fee: 3.99, total: '18.33' },
]) {
  test(`a delivery that is paid for right after the phone slept, for a fee of £${fee}`, async ({
    page,
    services,
    clock,
  }) => {
    await goToDeliveryCheckout(page, services);
    await page.getByText('Pay by Google Pay').click();
    await page.getByText('£17.33').last().waitFor();
    const { quotes, deliveryTerms } = services.world();
    for (const quote of Object.values(quotes)) quote.validUntil = new Date().toISOString();
    for (const terms of Object.values(deliveryTerms)) terms.fee = { ...terms.fee, amount: fee };
    const search = { path: '/dev/graphql/delivery', operation: 'searchRestaurants' };
    const answer = services.holdAnswer({ ...search, times: 2 });

    // Its timers stood still.
    await clock.setSystemTime(await page.evaluate(() => Date.now() + 25 * 60_000));
    await comeBack(page);
    await press(page, 'Pay now');
    answer();
    if (fee !== 2.99) {
      await page
        .getByText('The delivery fee has changed, so your order now costs £18.33')
        .waitFor();
      await press(page, 'Return to Checkout');
      await press(page, 'Pay now');
    }
    await payInSheet(page);
    await page.getByText('Got it! Order successful').waitFor();
    expect(services.world().payments).toMatchObject([{ amount: total }]);
  });
}

test('a delivery has no total while its fee is unknown', async ({ page, services, clock }) => {
  await goToDeliveryCheckout(page, services);
  await page.getByText('Pay by Google Pay').waitFor();
  await page.getByText('£17.33').last().waitFor();
  for (const terms of Object.values(services.world().deliveryTerms)) {
    terms.fee = { ...terms.fee, amount: 3.99 };
  }
  const search = { path: '/dev/graphql/delivery', operation: 'searchRestaurants' };
  services.addFault({ ...search, drop: 'request', times: 99 });
  await comeBackLater(page, clock);
  await page.getByText('–', { exact: true }).last().waitFor();
  await page.getByRole('button', { name: 'Try again' }).waitFor();

  services.endFaults();
  await press(page, 'Try again');
  await page.getByText('The delivery fee has changed, so your order now costs £18.33').waitFor();
});
