/*
 * Pays while the order's status is kept silent, waits until the orders show it as being placed,
 * and only then lets the restaurant decide. Both walks share this start and differ in the decision
 * and the last message.
 */
import { press } from '../harness/customerSteps';
import { beSilent, decide, payingTest, type Scene } from '../harness/payingTest';

async function waitInOrders({ page, pay, services, status }: Scene) {
  // Must come before the payment, or an early answer could settle the order.
  beSilent(services, status);
  await pay();
  await page.getByText('We’re still placing your last order').waitFor();
  await press(page, 'Go to Orders');
  await page.getByText('Being placed').waitFor();
}

payingTest(
  'a restaurant that is silent, and then takes the order',
  async (scene) => {
    await waitInOrders(scene);
    decide(scene.services, 'taken');
  },
  ['We’re still placing your last order', 'Your last order went through'],
);

payingTest(
  'a restaurant that is silent, and then refuses the order',
  async (scene) => {
    await waitInOrders(scene);
    decide(scene.services, 'refused');
  },
  ['We’re still placing your last order', 'Order failed'],
);
