import { isDeepStrictEqual } from 'node:util';

import type { Browser, BrowserContextOptions, Disposable, Page } from 'playwright-core';

import { phone } from '../../scripts/helpers/chromium';
import { closeApp } from './customerSteps';

type Tab = { page: Page; device: BrowserContextOptions; scripts: Disposable[] };

let cleanTab: Tab | undefined;

/**
 * Opens a phone that has never seen the app, with a clock that tests can move. The tests of a file
 * follow one another in one tab: a new one has to read the whole app again, which is a quarter of
 * an average test's work.
 */
export async function openTab(browser: Browser, baseURL: string, device: BrowserContextOptions) {
  const last = cleanTab;
  cleanTab = undefined;
  const isReusable = last && isDeepStrictEqual(last.device, device);
  if (!isReusable) await last?.page.context().close();
  const tab = isReusable ? last : await openNewTab(browser, baseURL, device);
  // Also sets a clock right that was moved.
  await tab.page.clock.install();
  return tab;
}

async function openNewTab(browser: Browser, baseURL: string, device: BrowserContextOptions) {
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
  for (const other of context.pages()) if (other !== page) await other.close();
  await Promise.all(scripts.splice(0).map((script) => script.dispose()));
  page.removeAllListeners('pageerror').removeAllListeners('console');
  await page.unrouteAll({ behavior: 'ignoreErrors' });
  await context.setOffline(false);
  // An open app would store things again.
  await closeApp(page);
  await page.evaluate(() => sessionStorage.clear());
  const { origin } = new URL(page.url());
  const devTools = await context.newCDPSession(page);
  await devTools.send('Storage.clearDataForOrigin', { origin, storageTypes: 'all' });
  await devTools.detach();
  cleanTab = tab;
}
