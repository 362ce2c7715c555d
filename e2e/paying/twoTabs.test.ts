/*
 * Plays a customer who has the checkout open in two tabs of one browser. The tests let one tab
 * pay, or both open a payment sheet, and then check what the other tab learns and that a single
 * payment reaches the services. Most of them start from the same two checkouts and steer the
 * order's status through the sandbox.
 */
import type { Page } from '@playwright/test';

import type { Control } from '../../sandbox/control';
import {
  goToCollectCheckout,
  inSheet,
  payInSheet,
  payNow,
  pressPayNow,
} from '../harness/checkoutSteps';
import { closeApp, press } from '../harness/customerSteps';
import { expect, test } from '../harness/test';
import { beSilent, checkouts, decide } from '../harness/payingTest';

/** Returns the other tab of the browser. */
async function openTwoCheckouts(page: Page, services: Control) {
  await goToCollectCheckout(page, services);
  // Comes from the same context, so both tabs share cookies and local storage, as two tabs of one
  // browser do.
  const otherTab = await page.context().newPage();
  await goToCollectCheckout(otherTab);
  for (const tab of [page, otherTab]) await tab.getByText('Pay by Google Pay').click();
  return otherTab;
}

test('a second tab of the browser knows what the first has paid for', async ({
  page,
  services,
}) => {
  const otherTab = await openTwoCheckouts(page, services);
  beSilent(services, checkouts.collect.status);
  await press(page, 'Pay now');
  await payInSheet(page);
  await page.getByText('Reserving your payment').waitFor();

  await press(otherTab, 'Pay now');
  await otherTab.getByText('We’re still placing your last order').waitFor();
  // The press in the second tab must not have begun another payment.
  expect(services.world().payments).toHaveLength(1);
});

test('what one tab has ordered leaves the basket of the others, though they lie behind', async ({
  page,
  services,
}) => {
  const otherTab = await openTwoCheckouts(page, services);
  await otherTab.evaluate(() => {
    // An own property shadows the getter that the document inherits. The event that follows makes
    // listeners read the new value.
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
  });
  await payNow(page);
  await otherTab.getByText('There are no items in your basket').waitFor();
});

test('of two sheets in two tabs of the browser, only the later can be paid', async ({
  page,
  services,
}) => {
  const otherTab = await openTwoCheckouts(page, services);
  await press(page, 'Pay now');
  await inSheet(page).getByRole('button', { name: 'Pay', exact: true }).waitFor();
  await press(otherTab, 'Pay now');
  await press(otherTab, 'Pay again');
  await inSheet(otherTab).getByRole('button', { name: 'Pay', exact: true }).waitFor();
  // Paying again in the later tab has to take away the sheet of the earlier one.
  await page.locator('iframe').waitFor({ state: 'detached' });
  // Closed for long enough to say so of the other tab's order.
  await closeApp(page);
  services.world().minutesAhead = 16;
  // Listening starts before the navigation, or a quick answer would be missed.
  const answer = page.waitForResponse(/status$/);
  await page.goto('/');
  await (await answer).finished();
  // A message that should stay away can't be waited for, so the app gets a moment to act on the
  // answer before the count.
  await page.waitForTimeout(200);
  expect(await page.getByText('Your last order hasn’t been placed').count()).toBe(0);
  await payInSheet(otherTab);
  await otherTab.getByText('Got it! Order successful').waitFor();
  expect(services.world().payments).toHaveLength(1);
});

test('the tab that has paid tells of a refusal, too, when another has told it before', async ({
  page,
  services,
}) => {
  await goToCollectCheckout(page, services);
  const otherTab = await page.context().newPage();
  await otherTab.goto('/');
  const status = `**${checkouts.collect.status.path}`;
  // Blocks the status for this page alone. The other tab still gets its answers, and so hears of
  // the refusal first.
  await page.route(status, (route) => route.abort());
  beSilent(services, checkouts.collect.status);
  await pressPayNow(page);
  await payInSheet(page);
  await page.getByText('Reserving your payment').waitFor();
  decide(services, 'refused');
  await otherTab.getByText('Order failed').waitFor();
  await page.unroute(status);
  await page.getByText('Order failed').waitFor();
});
