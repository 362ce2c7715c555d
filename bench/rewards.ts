import { countWhileScrolling } from './harness/countWhileScrolling';
import { median, type Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';
import { reward } from '../sandbox/data/rewards';
import { signInAddress } from '../scripts/helpers/signInAddress';

const runs = 5;
const rewards = 60;

/** How smoothly the rewards of somebody who never redeems any pass by. */
export const measureRewards: Measure = async ({ browser, app, services }) => {
  const [member] = services.world().members;
  services.world().rewards[member.user.externaluserid] = Array.from(
    { length: rewards },
    (_, index) => reward(`R${index}`, `RW-${index}`, `Free Fries ${index + 1}`, '1190', 'gift'),
  );

  const counts: number[] = [];
  for (let run = 0; run < runs; run++) {
    const page = await openSlowPage(browser, app + signInAddress(member));
    await page.getByRole('tab', { name: 'Rewards' }).click();
    const list = page.getByTestId('Loyalty:List');
    await list.getByText(`Free Fries ${rewards}`).waitFor();
    await page.waitForLoadState('networkidle');
    counts.push(await list.evaluate(countWhileScrolling));
    await page.context().close();
  }
  services.reset();

  const name = `scrolling ${rewards} rewards: tasks over 50 ms`;
  return [{ name, value: median(counts), unit: 'tasks' }];
};
