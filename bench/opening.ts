import { gzipSync } from 'node:zlib';

import { median, type Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';

const runs = 7;

/** How long the splash stays once the app has started. */
const splashTime = 1000;

/** Runs in the page: whether a customer can begin, which any text that is seen tells. */
const isUsable = () => Boolean(document.querySelector<HTMLElement>('#root')?.innerText);

export const measureOpening: Measure = async ({ browser, app, emptyApp }) => {
  async function timeToUsable(address: string) {
    const times = [];
    for (let run = 0; run < runs; run++) {
      const page = await openSlowPage(browser, address);
      await page.waitForFunction(isUsable);
      times.push(await page.evaluate(() => performance.now()));
      await page.context().close();
    }
    return median(times);
  }

  return [
    {
      name: 'script of the browser app, compressed',
      value: await scriptSize(app),
      emptyApp: await scriptSize(emptyApp),
      unit: 'kB',
    },
    {
      name: 'opening to the first tab, less splash',
      value: (await timeToUsable(app)) - splashTime,
      emptyApp: await timeToUsable(emptyApp),
      unit: 'ms',
    },
  ];
};

async function scriptSize(address: string) {
  const page = await (await fetch(address)).text();
  const scripts = [...page.matchAll(/<script src="([^"]+)"/g)].map(([, path]) => path);
  const sizes = scripts.map(async (path) => {
    const script = await fetch(new URL(path, address));
    return gzipSync(await script.arrayBuffer()).length / 1000;
  });
  return (await Promise.all(sizes)).reduce((sum, size) => sum + size, 0);
}
