import { goToCollectCheckout, inSheet, payInSheet, signIn } from '../harness/checkoutSteps';
import { closeApp, press } from '../harness/customerSteps';
import { customerTest } from '../harness/customerTest';
import { checkouts } from '../harness/payingTest';

customerTest('a second tab of the browser knows what the first has paid for', async (visit) => {
  const { page, services } = visit;
  await signIn(page, services);
  const otherTab = await page.context().newPage();
  for (const tab of [page, otherTab]) {
    await goToCollectCheckout(tab);
    await tab.getByText('Pay by Google Pay').click();
  }
  services.addFault({ ...checkouts.collect.status, times: 999, answer: { status: 500 } });
  await press(page, 'Pay now');
  await payInSheet(page);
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
    await press(page, 'Pay now');
    await inSheet(page).getByRole('button', { name: 'Pay', exact: true }).waitFor();
    await press(otherTab, 'Pay now');
    await press(otherTab, 'Pay again');
    await inSheet(otherTab).getByRole('button', { name: 'Pay', exact: true }).waitFor();
    await page.locator('iframe').waitFor({ state: 'detached' });
    // Closed for long enough to call the other tab's order unpaid.
    await closeApp(page);
    await page.clock.fastForward('16:00');
    const answer = page.waitForResponse(/status$/);
    await page.goto('/');
    await (await answer).finished();
    await page.waitForTimeout(200);
    expect(await page.getByText('Your last order wasn’t paid for').count()).toBe(0);
    await payInSheet(otherTab);
    await otherTab.getByText('Got it! Order successful').waitFor();
    expect(services.world().payments).toHaveLength(1);
  },
);
