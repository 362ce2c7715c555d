import type { Page } from '@playwright/test';

import { MODE_TYPE } from '#/orderState/orderTypes';

import { countLongTasks } from './harness/countLongTasks';
import { median, type Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';
import { createLargeMenu } from './largeMenu';

const runs = 5;
const products = 400;
const refid = 'R101';
const link = `doduzar://menu?modeType=${MODE_TYPE.COLLECT}&refid=${refid}`;

/** How the list menu deals with a large menu: at first, on the way to its end, and in a search. */
export const measureMenu: Measure = async ({ browser, app, services }) => {
  services.world().menus[refid][MODE_TYPE.COLLECT].file = createLargeMenu(products);

  const times: number[] = [];
  const longTasks: number[] = [];
  for (let run = 0; run < runs; run++) {
    const page = await openSlowPage(browser, `${app}/?link=${encodeURIComponent(link)}`);
    await page.getByText('House Burger').first().waitFor();
    times.push(await page.evaluate(() => performance.now()));
    longTasks.push(await countLongTasks(page, () => browse(page)));
    await page.context().close();
  }
  services.reset();

  const name = `menu of ${products} products`;
  return [
    { name: `${name}: opening by a link`, value: median(times), unit: 'ms' },
    { name: `${name}: tasks over 50 ms after that`, value: median(longTasks), unit: 'tasks' },
  ];
};

async function browse(page: Page) {
  await page.getByText('Fruit Bag').first().waitFor();
  await page.getByTestId('MenuScroll:VerticalScroll').evaluate(async (list) => {
    while (list.scrollTop + list.clientHeight + 1 < list.scrollHeight) {
      list.scrollTop += 50;
      await new Promise(requestAnimationFrame);
    }
  });
  await page.getByPlaceholder('Search our menu').pressSequentially('chicken', { delay: 100 });
  await page.getByText('Fries').first().waitFor({ state: 'hidden' });
}
