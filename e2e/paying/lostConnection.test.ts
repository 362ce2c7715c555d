import { press } from '../harness/customerSteps';
import { endTrouble, PAY, payingTest } from '../harness/payingTest';

payingTest(
  'an answer that is lost after the money has moved',
  async ({ pay, services }) => {
    services.addFault({ path: PAY, drop: 'answer' });
    await pay();
  },
  ['Got it! Order successful'],
);

payingTest(
  'a request that never reaches the bank',
  async ({ page, pay, services }) => {
    // Browsers repeat such a request by themselves.
    services.addFault({ path: PAY, drop: 'request', times: 99 });
    await pay();
    await page.getByText('Payment failed').waitFor();
    endTrouble(services);
    await press(page, 'Return to Checkout');
    await press(page, 'Pay now');
    await pay();
  },
  ['Payment failed', 'Got it! Order successful'],
);
