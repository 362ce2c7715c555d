import { PAY, payingTest } from '../harness/payingTest';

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
    for (const path of ['/dev/api/v3/orders', '/dev/api/v3/baskets/M1001']) {
      services.addFault({ path, times: 999, answer: { status: 500 } });
    }
    await pay();
  },
  ['Got it! Order successful'],
);
