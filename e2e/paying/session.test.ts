import { signInAddress } from '../../scripts/helpers/signInAddress';
import { press } from '../harness/customerSteps';
import { endTrouble, payingTest } from '../harness/payingTest';

payingTest(
  'a session that ends while money moves',
  async ({ page, pay, services, status }) => {
    const [member] = services.world().members;
    services.addFault({ ...status, times: 999, answer: { status: 500 } });
    await pay();
    member.permanentToken = 'another';
    await press(page, 'Go to Orders');
    await page.getByText('Session Expired').waitFor();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await page.getByText('Session Expired').waitFor({ state: 'hidden' });

    endTrouble(services);
    await page.goto(signInAddress(member));
  },
  ['We’re still placing your last order', 'Session Expired', 'Your last order went through'],
);
