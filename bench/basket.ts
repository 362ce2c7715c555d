import { countLongTasks } from './harness/countLongTasks';
import { median, type Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';

const presses = 9;

const products = [
  ...[1501, 1502, 1503, 1504, 1505, 1506, 1507, 1508, 1601, 1602],
  ...[1603, 1604, 1001, 1002, 1003, 1004, 1005, 1006, 1007, 1008],
];

/** How soon a full basket answers a press. */
export const measureBasket: Measure = async ({ browser, app }) => {
  const toLink = (link: string) => `${app}/?link=${encodeURIComponent(link)}`;
  const menu = toLink('doduzar://menu?modeType=ClickAndCollect&refid=R101');
  const page = await openSlowPage(browser, menu);
  await page.getByText('House Burger').first().waitFor();
  await page.goto(toLink(`doduzar://menu/product/?posItemIds=[${products}]&add`));
  // Not found by role: the page itself would look through all its elements, which takes long.
  const plus = page.getByTestId('Counter:CounterIncrease');
  await plus.nth(products.length - 1).waitFor();
  await page.waitForLoadState('networkidle');

  const counts: number[] = [];
  for (let press = 0; press < presses; press++) {
    const longTasks = await countLongTasks(page, async () => {
      await plus.nth(press).dispatchEvent('click');
      await page.waitForTimeout(1000);
    });
    counts.push(longTasks);
  }
  await page.context().close();

  const name = `a plus in a basket of ${products.length} lines: tasks over 50 ms`;
  return [{ name, value: median(counts), unit: 'tasks' }];
};
