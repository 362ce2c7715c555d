import { inSheet } from '../harness/checkoutSteps';
import { press } from '../harness/customerSteps';
import { PAY, payingTest } from '../harness/payingTest';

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
