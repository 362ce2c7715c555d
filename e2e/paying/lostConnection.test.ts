import { PAY, payingTest } from '../harness/payingTest';

payingTest(
  'an answer that is lost after the money has moved',
  async ({ pay, services }) => {
    services.addFault({ path: PAY, drop: 'answer' });
    await pay();
  },
  ['Got it! Order successful'],
);
