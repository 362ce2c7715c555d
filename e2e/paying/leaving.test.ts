import { inSheet } from '../harness/checkoutSteps';
import { press } from '../harness/customerSteps';
import { beSilent, decide, PAY, payingTest } from '../harness/payingTest';

payingTest(
  'a slow sheet that is closed',
  async ({ page, pay, services }) => {
    services.addFault({ path: PAY, delay: 2000 });
    await pay();
    await inSheet(page).getByText('Your bank is at work').waitFor();
    await press(page, 'Close');
  },
  ['Got it! Order successful'],
);

payingTest(
  'an app that is killed while the bank is at work',
  async ({ page, pay, services }) => {
    services.addFault({ path: PAY, delay: 2000 });
    await pay();
    await inSheet(page).getByText('Your bank is at work').waitFor();
    await page.reload();
    await page.getByText('Your last order went through').waitFor();
  },
  ['Your last order went through'],
);

payingTest(
  'an app that is closed before it shows the success',
  async ({ page, pay }) => {
    await pay();
    // The steps hurry, as the restaurant has said yes.
    await page.getByText('Creating your order').waitFor({ timeout: 6000 });
    await page.reload();
  },
  ['Your last order went through'],
);

payingTest(
  'a phone that is locked, hears of the refusal, and ends the app',
  async ({ page, pay, services, status }) => {
    beSilent(services, status);
    await pay();
    await page.getByText('Reserving your payment').waitFor();
    await page.evaluate(() => {
      Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
      document.dispatchEvent(new Event('visibilitychange'));
    });
    decide(services, 'refused');
    await page.waitForTimeout(1000);
    await page.reload();
  },
  ['Order failed'],
);
