import type { Browser, BrowserContextOptions, Disposable, Page } from 'playwright-core';

import { phone } from '../../scripts/helpers/chromium';

type Tab = { page: Page; device: BrowserContextOptions; scripts: Disposable[] };

let cleanTab: Tab | undefined;

/**
 * Opens a phone that has never seen the app. The tests of a file follow one another in one tab: a
 * new one has to read the whole app again, which is a quarter of an average test's work.
 */
export async function openTab(browser: Browser, baseURL: string, device: BrowserContextOptions) {
  if (cleanTab?.device === device) return cleanTab;
  await cleanTab?.page.context().close();
  const context = await browser.newContext({ ...phone, ...device, baseURL });
  context.setDefaultTimeout(20_000);
  const page = await context.newPage();
  const scripts: Disposable[] = [];
  const addInitScript = page.addInitScript.bind(page);
  page.addInitScript = async (...script) => {
    const added = await addInitScript(...script);
    scripts.push(added);
    return added;
  };
  return { page, device, scripts };
}

/** Has the tab forget all that a test did there, for the next one. */
export async function clean(tab: Tab) {
  const { page, scripts } = tab;
  const context = page.context();
  cleanTab = undefined;
  const isClockReal = await page.evaluate(() => {
    sessionStorage.clear();
    return setTimeout.toString().includes('[native code]');
  });
  // Nothing takes back a clock that was installed.
  if (!isClockReal) return context.close();

  for (const other of context.pages()) if (other !== page) await other.close();
  await Promise.all(scripts.splice(0).map((script) => script.dispose()));
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await context.setOffline(false);
  const { origin } = new URL(page.url());
  await page.goto('about:blank');
  const devTools = await context.newCDPSession(page);
  await devTools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
  await devTools.detach();
  cleanTab = tab;
}
