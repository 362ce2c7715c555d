import { beSilent, PAY, payingTest } from '../harness/payingTest';

payingTest(
  'an answer that is lost after the money has moved',
  async ({ pay, services }) => {
    services.addFault({ path: PAY, drop: 'answer' });
    await pay();
  },
  ['Got it! Order successful'],
);

payingTest(
  'an order that can’t be loaded once it is there',
  async ({ pay, services }) => {
    beSilent(services, { path: '/dev/api/v3/baskets/M1001' });
    await pay();
  },
  ['Got it! Order successful'],
);
