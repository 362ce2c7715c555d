import { median, type Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';

const runs = 7;

/** How long the splash stays once the app has started. */
const splashTime = 1000;

/** Runs in the page: whether a customer can begin, which a tab in sight tells. */
const isUsable = () => Boolean(document.querySelector('[role="tab"]')?.checkVisibility());

/** Runs in the page: how long it took until now, and all that was transferred for it. */
function readOpening() {
  const files = ['navigation', 'resource'].flatMap(
    (type) => performance.getEntriesByType(type) as PerformanceResourceTiming[],
  );
  const bytes = files.reduce((sum, { transferSize }) => sum + transferSize, 0);
  return { time: performance.now(), size: bytes / 1000 };
}

export const measureOpening: Measure = async ({ browser, app, emptyApp }) => {
  async function open(address: string) {
    const openings = [];
    for (let run = 0; run < runs; run++) {
      const page = await openSlowPage(browser, address);
      await page.waitForFunction(isUsable);
      openings.push(await page.evaluate(readOpening));
      await page.context().close();
    }
    return {
      time: median(openings.map(({ time }) => time)),
      size: median(openings.map(({ size }) => size)),
    };
  }

  const ofApp = await open(app);
  const ofEmptyApp = await open(emptyApp);
  return [
    {
      name: 'transferred until the first tab',
      value: ofApp.size,
      emptyApp: ofEmptyApp.size,
      unit: 'kB',
    },
    {
      name: 'opening to the first tab, less splash',
      value: ofApp.time - splashTime,
      emptyApp: ofEmptyApp.time,
      unit: 'ms',
    },
  ];
};
