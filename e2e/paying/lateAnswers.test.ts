import type { Clock, Page } from '@playwright/test';

import type { Control } from '../../sandbox/control';
import { payInSheet, pressPayNow, returnToCheckout } from '../harness/checkoutSteps';
import { press } from '../harness/customerSteps';
import { beSilent, checkouts, decide, ORDER_LIST, waitInVain } from '../harness/payingTest';
import { expect, test } from '../harness/test';

type Mode = keyof typeof checkouts;

/** Pays, and is back at the checkout after these minutes without a word of the order. */
async function payInSilence(
  { page, services, clock }: { page: Page; services: Control; clock: Clock },
  mode: Mode,
  minutes: number,
) {
  const { goToCheckout, status } = checkouts[mode];
  await goToCheckout(page, services);
  beSilent(services, status);
  await pressPayNow(page);
  await payInSheet(page);
  await waitInVain(page, clock);
  await press(page, 'Go to Orders');
  await page.getByText('Being placed').waitFor();
  services.world().minutesAhead = minutes;
  await returnToCheckout(page);
}

const fates = [
  ['collect', 16, 'taken', 'Your last order went through'],
  ['delivery', 16, 'taken', 'Your last order went through'],
  ['delivery', 16, 'handed over', 'Your last order went through'],
  ['collect', 16, 'refused', 'Order failed'],
  ['delivery', 3, 'refused', 'Order failed'],
  ['collect', 16, 'unheard', 'Your last order hasn’t been placed'],
] as const;

for (const [mode, minutes, fate, told] of fates) {
  test(`the next press tells of an order that was ${fate} in ${minutes} minutes (${mode})`, async ({
    page,
    services,
    clock,
  }) => {
    await payInSilence({ page, services, clock }, mode, minutes);
    // The press is the first to hear of it.
    services.endFaults();
    const sendAnswers = [checkouts[mode].status, ORDER_LIST].map((asked) =>
      services.holdAnswer({ ...asked, times: 999 }),
    );
    await pressPayNow(page);
    decide(services, fate);
    sendAnswers.forEach((send) => send());
    await page.getByText(told).waitFor();
    expect(services.world().payments).toHaveLength(1);
    if (fate === 'taken' || fate === 'handed over') return;

    await press(page, 'Return to Checkout');
    await press(page, 'Pay now');
    await payInSheet(page);
    await page.getByText('Got it! Order successful').waitFor();
  });
}

test('the list of orders tells what the status can’t', async ({ page, services }) => {
  Object.assign(services.world().settings, { orderStatus: { timeout: '2000' } });
  await checkouts.collect.goToCheckout(page, services);
  services.addFault({ ...checkouts.collect.status, times: 999, answer: { status: 500 } });
  await pressPayNow(page);
  await payInSheet(page);
  await page.getByText('Got it! Order successful').waitFor();
});
