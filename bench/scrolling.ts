import { median, type Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';
import { serveBundle } from '../scripts/helpers/serveBundle';

const runs = 5;

/** Runs in the page: scrolls the list to its end and counts what held up the scrolling. */
async function countLongTasks(list: Element) {
  let longTasks = 0;
  // The browser reports only tasks of more than 50 ms.
  const observer = new PerformanceObserver((tasks) => (longTasks += tasks.getEntries().length));
  observer.observe({ type: 'longtask' });
  while (list.scrollTop + list.clientHeight < list.scrollHeight) {
    list.scrollTop += 50;
    await new Promise(requestAnimationFrame);
  }
  return longTasks;
}

/** How smoothly 300 of the kit's cards pass by, three screens of them a second. */
export const measureScrolling: Measure = async ({ browser }) => {
  const gallery = await serveBundle('app/stories/entry.tsx');
  const counts = [];
  for (let run = 0; run < runs; run++) {
    const page = await openSlowPage(browser, `${gallery.address}/?300 rows`);
    const list = page.getByTestId('longList');
    await list.getByText('Meal 10').waitFor();
    counts.push(await list.evaluate(countLongTasks));
    await page.context().close();
  }
  gallery.close();

  return [{ name: 'scrolling 300 rows: tasks over 50 ms', value: median(counts), unit: 'tasks' }];
};
