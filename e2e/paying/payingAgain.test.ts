import type { Page } from '@playwright/test';

import type { Control } from '../../sandbox/control';
import { payInSheet } from '../harness/checkoutSteps';
import { press } from '../harness/customerSteps';
import { expect, test } from '../harness/test';
import { checkouts, endTrouble, PAY } from '../harness/payingTest';

/** Presses "Pay" on the gateway's sheet while the bank takes its time; the result lets it pay. */
async function payAtSlowBank(page: Page) {
  await page.route(`**${PAY}`, () => {}, { times: 1 });
  const asked = page.waitForRequest(`**${PAY}`);
  await payInSheet(page);
  const data = (await asked).postDataJSON();
  return () => page.request.post(PAY, { data });
}

async function pressPayNow(page: Page) {
  await page.getByText('Pay by Google Pay').filter({ visible: true }).click();
  await press(page, 'Pay now');
}

/** Opens the gateway's sheet, in an app that gives the bank a second. */
async function openSheet(page: Page, services: Control, mode: keyof typeof checkouts = 'collect') {
  const orderStatus = { interval: '200', timeout: '1000' };
  Object.assign(services.world().settings, { orderStatus });
  await checkouts[mode].goToCheckout(page, services);
  await pressPayNow(page);
}

async function returnToCheckout(page: Page) {
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press(page, /View Basket/);
  await press(page, /Go to checkout/);
  const bagOrForm = page.getByText(/Need a bag\?|Pay by Google Pay/).filter({ visible: true });
  await bagOrForm.first().waitFor();
  if (await page.getByText('Need a bag?').isVisible()) await press(page, 'No, thanks');
}

async function payAgain(page: Page) {
  await returnToCheckout(page);
  await pressPayNow(page);
  await press(page, 'Pay again');
  await payInSheet(page);
  await page.getByText('Got it! Order successful').waitFor();
}

const listPaid = (services: Control) =>
  services.world().payments.map(({ webOrderNumber }) => webOrderNumber);

const question = 'If you pay again, you may pay twice';

for (const mode of ['collect', 'delivery'] as const) {
  test(`customers decide whether to pay again while a slow bank may still pay (${mode})`, async ({
    page,
    services,
  }) => {
    await openSheet(page, services, mode);
    const payAtLast = await payAtSlowBank(page);
    await press(page, 'Close');
    await page.getByText('We’re still placing your last order').waitFor();
    await press(page, 'Go to Orders');
    await page.getByText('Being placed').waitFor();

    await returnToCheckout(page);
    await pressPayNow(page);
    await page.getByText(question).waitFor();
    await press(page, 'Keep waiting');
    await page.getByText('Being placed').waitFor();

    await payAgain(page);
    expect(listPaid(services)).toEqual(['W100236']);

    await page.reload();
    await page.getByRole('tab', { name: '3 Orders' }).waitFor();
    await payAtLast();
    await page.getByText('You have two orders').waitFor();
    expect(listPaid(services)).toEqual(['W100236', 'W100235']);
  });
}

test('a notice about the last order changes with the truth', async ({ page, services }) => {
  await openSheet(page, services);
  const payAtLast = await payAtSlowBank(page);
  await press(page, 'Close');
  await page.getByText('We’re still placing your last order').waitFor();
  await payAtLast();
  await page.getByText('Got it! Order successful').waitFor();
  expect(listPaid(services)).toEqual(['W100235']);
});

test('a payment that never reached the bank can be made again', async ({ page, services }) => {
  await openSheet(page, services);
  // Browsers repeat such a request by themselves.
  services.addFault({ path: PAY, drop: 'request', times: 99 });
  await payInSheet(page);
  await press(page, 'Go to Orders');
  endTrouble(services);

  await payAgain(page);
  expect(listPaid(services)).toEqual(['W100236']);
});
