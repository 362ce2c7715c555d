import { countWhileScrolling } from './harness/countWhileScrolling';
import { median, type Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';
import { serveBundle } from '../scripts/helpers/serveBundle';

const runs = 5;

/** Lists of the gallery. The second has an empty box for each picture, to see what those cost. */
const lists = ['400 MenuListItems', '400 empty boxes'];

/** How smoothly long lists pass by, three screens of them a second. */
export const measureScrolling: Measure = async ({ browser }) => {
  const gallery = await serveBundle('app/stories/entry.tsx');
  const counts: Record<string, number[]> = {};
  for (let run = 0; run < runs; run++) {
    for (const name of lists) {
      const page = await openSlowPage(browser, `${gallery.address}/?${name}`);
      const list = page.getByTestId('longList');
      await list.getByText('Meal 10').waitFor();
      (counts[name] ??= []).push(await list.evaluate(countWhileScrolling));
      await page.context().close();
    }
  }
  await gallery.close();

  return lists.map((name) => ({
    name: `scrolling ${name}: tasks over 50 ms`,
    value: median(counts[name] ?? []),
    unit: 'tasks',
  }));
};
