import type { Clock, Page } from '@playwright/test';

import type { Control } from '../../sandbox/control';
import {
  goToCollectCheckout,
  inSheet,
  payInSheet,
  pressPayNow,
  returnToCheckout,
} from '../harness/checkoutSteps';
import { closeApp, press } from '../harness/customerSteps';
import { expect, test } from '../harness/test';
import { beSilent, checkouts, decide, PAY, waitInVain } from '../harness/payingTest';

type Customer = { page: Page; services: Control; clock: Clock };

/** Presses "Pay" on the gateway's sheet while the bank takes its time; the result lets it pay. */
async function payAtSlowBank(page: Page) {
  await page.route(`**${PAY}`, () => {}, { times: 1 });
  const asked = page.waitForRequest(`**${PAY}`);
  await payInSheet(page);
  const data = (await asked).postDataJSON();
  return () => page.request.post(PAY, { data });
}

/** Pays at a bank that takes its time, and goes to the orders; the result lets it pay. */
async function payInDoubt({ page, services, clock }: Customer, mode: keyof typeof checkouts) {
  await checkouts[mode].goToCheckout(page, services);
  await pressPayNow(page);
  const payAtLast = await payAtSlowBank(page);
  await press(page, 'Close');
  await waitInVain(page, clock);
  await press(page, 'Go to Orders');
  await page.getByText('Being placed').waitFor();
  return payAtLast;
}

async function payAgain(page: Page, beforePaying = () => {}) {
  await returnToCheckout(page);
  await pressPayNow(page);
  // Twice before the next drawing, which must count once.
  await page.getByRole('button', { name: 'Pay again' }).evaluate((button: HTMLElement) => {
    button.click();
    button.click();
  });
  await inSheet(page).getByRole('button', { name: 'Pay', exact: true }).waitFor();
  beforePaying();
  await payInSheet(page);
}

/** Has a second order succeed while the first one's bank takes its time; the result lets it pay. */
async function orderDespiteDoubt(customer: Customer) {
  const payAtLast = await payInDoubt(customer, 'collect');
  const { page } = customer;
  await payAgain(page);
  await page.getByText(success).waitFor();
  await page.getByRole('tab', { name: '3 Orders' }).waitFor();
  return payAtLast;
}

const listPaid = (services: Control) =>
  services.world().payments.map(({ webOrderNumber }) => webOrderNumber);

const success = 'Got it! Order successful';
const question = 'If you pay again, you may pay twice';

for (const mode of ['collect', 'delivery'] as const) {
  test(`customers decide whether to pay again while a slow bank may still pay (${mode})`, async ({
    page,
    services,
    clock,
  }) => {
    const payAtLast = await payInDoubt({ page, services, clock }, mode);
    await returnToCheckout(page);
    await pressPayNow(page);
    await page.getByText(question).waitFor();
    await press(page, 'Keep waiting');
    await page.getByText('Being placed').waitFor();

    await payAgain(page);
    await page.getByText(success).waitFor();
    expect(listPaid(services)).toEqual(['W100236']);

    await page.reload();
    await page.getByRole('tab', { name: '3 Orders' }).waitFor();
    await payAtLast();
    await page.getByText('You have an extra order').waitFor();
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
  await page.getByText('Your last order went through').waitFor();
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
  services.endFaults();

  await payAgain(page);
  await page.getByText(success).waitFor();
  expect(listPaid(services)).toEqual(['W100236']);
});

test('a second order that fails is told once the first can’t come any more', async ({
  page,
  services,
  clock,
}) => {
  await payInDoubt({ page, services, clock }, 'delivery');
  let sendAnswer = () => {};
  await payAgain(page, () => {
    sendAnswer = services.holdAnswer({ ...checkouts.delivery.status, times: 999 });
  });
  await page.getByText('Reserving your payment').waitFor();
  decide(services, 'refused');
  sendAnswer();
  await page.getByText('We’re still placing your last order').waitFor();
  services.world().minutesAhead = 16;
  await page.getByText('Order failed').waitFor();
});

for (const [first, second] of [
  ['collect', 'delivery'],
  ['delivery', 'collect'],
] as const) {
  test(`a refused ${second} is told at once, whatever becomes of a ${first}`, async ({
    page,
    services,
    clock,
  }) => {
    const payAtLast = await payInDoubt({ page, services, clock }, first);
    await checkouts[second].goToCheckout(page, services);
    await pressPayNow(page);
    await press(page, 'Pay again');
    // The order's number is the next one.
    const { path, ...operation } = checkouts[second].status;
    const status = { path: path.replace('W100235', 'W100236'), ...operation };
    const sendAnswer = services.holdAnswer({ ...status, times: 999 });
    await payInSheet(page);
    await page.getByText('Reserving your payment').waitFor();
    decide(services, 'refused');
    sendAnswer();
    await page.getByText('Order failed').waitFor();
    await press(page, 'Return to Checkout');
    await payAtLast();
    await page.getByText('Your last order went through').waitFor();
  });
}

for (const mode of ['collect', 'delivery'] as const) {
  test(`a meal that was handed over before the app knew of it leaves the basket (${mode})`, async ({
    page,
    services,
    clock,
  }) => {
    const payAtLast = await payInDoubt({ page, services, clock }, mode);
    const sendAnswer = services.holdAnswer({ ...checkouts[mode].status, times: 999 });
    await payAtLast();
    decide(services, 'handed over');
    sendAnswer();
    await page.getByText('Your last order went through').waitFor();
    await page.getByRole('button', { name: 'Ok', exact: true }).click();
    await page.getByRole('tab', { name: 'Menu' }).click();
    expect(await page.getByText('View Basket').count()).toBe(0);
  });
}

test('a first order that is paid late, and fails, is told beside the second', async ({
  page,
  services,
  clock,
}) => {
  const payAtLast = await orderDespiteDoubt({ page, services, clock });
  const sendAnswer = services.holdAnswer({ ...checkouts.collect.status, times: 999 });
  await payAtLast();
  decide(services, 'refused', 'W100235');
  sendAnswer();
  await page.getByText('Your other order hasn’t been placed').waitFor();
  await page.getByRole('tab', { name: '2 Orders' }).waitFor();
});

test('a late payment for the last meal says nothing of the next one', async ({
  page,
  services,
  clock,
}) => {
  const payAtLast = await orderDespiteDoubt({ page, services, clock });

  beSilent(services, { path: '/dev/api/v3/baskets/W100237/status' });
  await goToCollectCheckout(page);
  await pressPayNow(page);
  await press(page, 'Pay again');
  await payInSheet(page);
  await waitInVain(page, clock);
  await payAtLast();
  await page.getByText('You have an extra order').waitFor();
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await page.getByText('Being placed').waitFor();
  decide(services, 'refused');
  await page.getByText('Order failed').waitFor();
});

for (const [change, hours] of [
  ['hours late', -3],
  ['eight days ahead', 8 * 24],
] as const) {
  test(`a clock that is ${change} doesn’t shorten the wait for the bank`, async ({
    page,
    services,
    clock,
  }) => {
    await payInDoubt({ page, services, clock }, 'collect');
    // No look of the app may be under way while the clock changes.
    await closeApp(page);
    await clock.setSystemTime(Date.now() + hours * 60 * 60_000);
    // Without an answer, a restarted app knows no other time.
    await page.route('**/dev/**', (route) => route.abort());
    await page.goto('/');
    await page.getByRole('tab', { name: 'Home' }).waitFor();
    await page.waitForTimeout(2000);
    await page.unroute('**/dev/**');
    services.endFaults();
    const answer = page.waitForResponse(/status$/);
    await page.reload();
    await (await answer).finished();
    await page.waitForTimeout(500);
    expect(await page.getByText('Your last order hasn’t been placed').count()).toBe(0);
  });
}

test('an order that was collected meanwhile isn’t taken for the next basket', async ({
  page,
  services,
  clock,
}) => {
  const payAtLast = await payInDoubt({ page, services, clock }, 'collect');
  // So that the basket is a new one, with the same food.
  await goToCollectCheckout(page);
  await pressPayNow(page);
  await page.getByText(question).waitFor();
  const sendAnswer = services.holdAnswer({ ...checkouts.collect.status, times: 999 });
  await payAtLast();
  decide(services, 'handed over');
  sendAnswer();
  await page.getByText(question).waitFor({ state: 'hidden' });
  await press(page, 'Pay now');
  await payInSheet(page);
  await page.getByText(success).waitFor();
  expect(listPaid(services)).toEqual(['W100235', 'W100236']);
});
