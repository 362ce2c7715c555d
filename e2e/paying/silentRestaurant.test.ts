import type { Control } from '../../sandbox/control';
import { press } from '../harness/customerSteps';
import { endTrouble, payingTest, type Scene } from '../harness/payingTest';

/** What the restaurant makes of the newest order, once the services answer again. */
function decide(services: Control, customerStatus: string, orderStatus: string) {
  endTrouble(services);
  const { orders, deliveries } = services.world();
  orders[0].customerStatus = customerStatus;
  const { [orders[0].webordernumber]: delivery } = deliveries;
  if (delivery) delivery.orderStatus = orderStatus;
}

async function waitInOrders({ page, pay, services, status }: Scene) {
  services.addFault({ ...status, times: 999, answer: { status: 500 } });
  await pay();
  await page.getByText('We’re still placing your last order').waitFor();
  await press(page, 'Go to Orders');
  await page.getByText('Being placed').waitFor();
}

payingTest(
  'a restaurant that is silent, and then takes the order',
  async (scene) => {
    await waitInOrders(scene);
    decide(scene.services, 'Injected', 'Accepted');
  },
  ['We’re still placing your last order', 'Your last order went through'],
);

payingTest(
  'a restaurant that is silent, and then refuses the order',
  async (scene) => {
    await waitInOrders(scene);
    decide(scene.services, 'Failed', 'Failed');
  },
  ['We’re still placing your last order', 'Order failed'],
);
