import { countWhileScrolling } from './harness/countWhileScrolling';
import { median, type Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';
import { signInAddress } from '../scripts/helpers/signInAddress';

const runs = 5;

/** How smoothly twenty orders pass by, eight of them live. */
export const measureOrders: Measure = async ({ browser, app, services }) => {
  const pat = services.world().members.find(({ user }) => user.firstName === 'Pat');
  if (!pat) throw new Error('Pat is no sample member');
  const counts: number[] = [];
  for (let run = 0; run < runs; run++) {
    const page = await openSlowPage(browser, app + signInAddress(pat));
    await page.getByRole('tab', { name: 'Orders' }).click();
    const list = page.getByTestId('RecentOrders:List');
    await list.getByText('#W100022').waitFor();
    await page.waitForLoadState('networkidle');
    counts.push(await list.evaluate(countWhileScrolling));
    await page.context().close();
  }
  return [{ name: 'scrolling 20 orders: tasks over 50 ms', value: median(counts), unit: 'tasks' }];
};
