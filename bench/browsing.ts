import type { Page } from '@playwright/test';

import type { Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';

const rounds = 10;

/** The menu is left out: without a restaurant it asks for one first. */
const tabs = ['Rewards', 'Orders', 'More', 'Home'];

/** What the app holds on to after a customer has gone through its tabs again and again. */
export const measureBrowsing: Measure = async ({ browser, app, emptyApp }) => {
  const empty = await openSlowPage(browser, emptyApp);
  await empty.getByText('Empty').waitFor();

  const page = await openSlowPage(browser, app);
  for (let round = 0; round < rounds; round++) {
    for (const name of tabs) await page.getByRole('tab', { name }).click();
  }

  const figure = {
    name: 'memory after a session of browsing',
    value: await memoryInUse(page),
    emptyApp: await memoryInUse(empty),
    unit: 'MB' as const,
  };
  await Promise.all([page, empty].map((each) => each.context().close()));
  return [figure];
};

async function memoryInUse(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  await devTools.send('HeapProfiler.collectGarbage');
  const { usedSize } = await devTools.send('Runtime.getHeapUsage');
  return usedSize / 1e6;
}
