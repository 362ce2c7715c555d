import { countWhileScrolling } from './harness/countWhileScrolling';
import { median, type Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';
import { signInAddress } from '../scripts/helpers/signInAddress';

const runs = 5;

/** How smoothly the home screen passes by, with all that it has for a member. */
export const measureHome: Measure = async ({ browser, app, services }) => {
  const [member] = services.world().members;
  const counts: number[] = [];
  for (let run = 0; run < runs; run++) {
    const page = await openSlowPage(browser, app + signInAddress(member));
    await page.getByTestId('ArcadeRewards:View').waitFor();
    await page.waitForLoadState('networkidle');
    counts.push(await page.getByTestId('HomeScreenV2:ScrollView').evaluate(countWhileScrolling));
    await page.context().close();
  }
  return [
    { name: 'scrolling the home screen: tasks over 50 ms', value: median(counts), unit: 'tasks' },
  ];
};
