import type { Page } from '@playwright/test';

import type { Control } from '../../sandbox/control';
import { payInSheet, pressPayNow, returnToCheckout } from '../harness/checkoutSteps';
import { press } from '../harness/customerSteps';
import { expect, test } from '../harness/test';
import { checkouts, endTrouble, PAY, waitInVain } from '../harness/payingTest';

/** Presses "Pay" on the gateway's sheet while the bank takes its time; the result lets it pay. */
async function payAtSlowBank(page: Page) {
  await page.route(`**${PAY}`, () => {}, { times: 1 });
  const asked = page.waitForRequest(`**${PAY}`);
  await payInSheet(page);
  const data = (await asked).postDataJSON();
  return () => page.request.post(PAY, { data });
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
    clock,
  }) => {
    await checkouts[mode].goToCheckout(page, services);
    await pressPayNow(page);
    const payAtLast = await payAtSlowBank(page);
    await press(page, 'Close');
    await waitInVain(page, clock);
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

test('a notice about the last order changes with the truth', async ({ page, services, clock }) => {
  await checkouts.collect.goToCheckout(page, services);
  await pressPayNow(page);
  const payAtLast = await payAtSlowBank(page);
  await press(page, 'Close');
  await waitInVain(page, clock);
  await payAtLast();
  await page.getByText('Got it! Order successful').waitFor();
  expect(listPaid(services)).toEqual(['W100235']);
});

test('a payment that never reached the bank can be made again', async ({
  page,
  services,
  clock,
}) => {
  await checkouts.collect.goToCheckout(page, services);
  await pressPayNow(page);
  // Browsers repeat such a request by themselves.
  services.addFault({ path: PAY, drop: 'request', times: 99 });
  await payInSheet(page);
  await waitInVain(page, clock);
  await press(page, 'Go to Orders');
  endTrouble(services);

  await payAgain(page);
  expect(listPaid(services)).toEqual(['W100236']);
});
