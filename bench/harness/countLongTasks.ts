import type { Page } from '@playwright/test';

/** How often a page holds up its customer during a visit. */
export async function countLongTasks(page: Page, visit: () => Promise<void>): Promise<number> {
  const counter = await page.evaluateHandle(() => {
    const counted = { longTasks: 0 };
    // The browser reports only tasks of more than 50 ms.
    const observer = new PerformanceObserver(
      (tasks) => (counted.longTasks += tasks.getEntries().length),
    );
    observer.observe({ type: 'longtask' });
    return counted;
  });
  await visit();
  return counter.evaluate(({ longTasks }) => longTasks);
}
