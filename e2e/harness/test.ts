import {
  test as base,
  type Browser,
  type Clock,
  type Disposable,
  type Page,
} from '@playwright/test';

import type { Control } from '../../sandbox/control';
import { openSandbox, type Sandbox } from '../../sandbox/sandbox';
import { phone } from '../../scripts/helpers/chromium';
import { closeApp } from './customerSteps';

export { expect } from '@playwright/test';

type Visit = {
  /** Controls the services behind the app: their world, their faults and what they were asked. */
  services: Control;
  /** Moves the phone's time. */
  clock: Clock;
};

type Tab = { page: Page; scripts: Disposable[] };

/**
 * Tests follow one another in one tab, which forgets everything in between: a new one has to read
 * the whole app again, which is a quarter of an average test's work.
 */
let tab: Tab | undefined;

/**
 * A test that a customer could do by hand, on a phone that has never seen the app. It also fails
 * when the page throws.
 */
export const test = base.extend<Visit, { sandbox: Sandbox }>({
  sandbox: [
    // eslint-disable-next-line no-empty-pattern -- It needs no other.
    async ({}, provide) => {
      const sandbox = await openSandbox(0);
      await provide(sandbox);
      await sandbox.close();
    },
    { scope: 'worker' },
  ],

  services: async ({ sandbox }, provide) => {
    sandbox.control.reset();
    await provide(sandbox.control);
  },

  // The services first: they must have forgotten the last test.
  page: async (
    { browser, sandbox, services: _, viewport, geolocation, permissions },
    provide,
    testInfo,
  ) => {
    if (!tab || tab.page.isClosed()) tab = await openTab(browser, sandbox.origin);
    const { page } = tab;
    const context = page.context();
    await context.clearPermissions();
    await context.grantPermissions(permissions ?? []);
    await context.setGeolocation(geolocation ?? null);
    if (viewport) await page.setViewportSize(viewport);

    const thrown: Error[] = [];
    const logged: string[] = [];
    page.on('pageerror', (error) => thrown.push(error));
    page.on('console', (message) => message.type() === 'error' && logged.push(message.text()));
    await provide(page);
    if (logged.length > 0) await testInfo.attach('console', { body: logged.join('\n') });
    if (thrown[0]) throw thrown[0];
    // After a failure, the next test has a process and a tab of its own.
    if (!page.isClosed() && testInfo.errors.length === 0) await clean(tab);
  },

  clock: async ({ page }, provide) => {
    await page.clock.install();
    await provide(page.clock);
    // It can't be given back.
    await page.context().close();
  },
});

async function openTab(browser: Browser, baseURL: string): Promise<Tab> {
  const context = await browser.newContext({ ...phone, baseURL });
  context.setDefaultTimeout(120_000);
  const page = await context.newPage();
  const scripts: Disposable[] = [];
  const addInitScript = page.addInitScript.bind(page);
  page.addInitScript = async (...script) => {
    const added = await addInitScript(...script);
    scripts.push(added);
    return added;
  };
  return { page, scripts };
}

/** Has the tab forget all that a test did there, for the next one. */
async function clean({ page, scripts }: Tab) {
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
}
