import { type Figure, type Measure, median } from './harness/figures';
import { serveBundle } from '../scripts/helpers/serveBundle';

const runs = 7;

/** The app's rules by themselves, with no screen around them and the processor at full speed. */
export const measureRules: Measure = async ({ browser }) => {
  const page = await serveBundle('bench/rulesPage.ts');
  const results: Pick<Figure, 'name' | 'value'>[] = [];
  for (let run = 0; run < runs; run++) {
    const tab = await browser.newPage();
    await tab.goto(page.address);
    const times = await tab.waitForFunction(() => Reflect.get(globalThis, 'times'));
    results.push(...(await times.jsonValue()));
    await tab.close();
  }
  page.close();

  return [...new Set(results.map(({ name }) => name))].map((name) => ({
    name,
    value: median(results.filter((result) => result.name === name).map(({ value }) => value)),
    unit: 'ms',
  }));
};
