import { mkdirSync } from 'node:fs';

import { chromium, type Browser, type BrowserContextOptions, type Page } from 'playwright-core';

import type { Control } from '../../sandbox/control';
import { openSandbox, type Sandbox } from '../../sandbox/sandbox';
import { clean, openTab } from './tabs';

type Visit = {
  page: Page;
  /** Controls the services behind the app: their world, their faults and what they were asked. */
  services: Control;
};

let browser: Browser;
let sandbox: Sandbox;

beforeAll(async () => {
  browser = await chromium.connect(process.env.BROWSER_ENDPOINT ?? '');
  sandbox = await openSandbox(0);
});

afterAll(async () => {
  await browser.close();
  await sandbox.close();
});

/**
 * A test that a customer could do by hand, on a phone that has never seen the app. It also fails
 * when the page throws; a failure comes with a picture of the screen and what the page had logged.
 */
export function customerTest(
  name: string,
  visit: (visit: Visit) => Promise<void>,
  device: BrowserContextOptions = {},
) {
  test(name, async () => {
    sandbox.control.reset();
    const tab = await openTab(browser, sandbox.origin, device);
    const { page } = tab;
    const thrown: Error[] = [];
    const logged: string[] = [];
    page.on('pageerror', (error) => thrown.push(error));
    page.on('console', (message) => message.type() === 'error' && logged.push(message.text()));
    try {
      await visit({ page, services: sandbox.control });
      if (thrown[0]) throw thrown[0];
      await clean(tab);
    } catch (error) {
      if (!(error instanceof Error)) throw error;
      const details = [
        error.message,
        `Screen: ${await takePicture(page, name)}`,
        ...thrown.map(({ message }) => `Thrown: ${message}`),
        ...logged.map((text) => `Logged: ${text}`),
      ].join('\n');
      // What a failed test prints is the stack, whose beginning repeats the message.
      error.stack = error.stack?.replace(error.message, () => details);
      await page.context().close();
      throw error;
    }
  });
}

async function takePicture(page: Page, name: string) {
  const path = `.cache/failures/${name.replace(/\W+/g, '-')}.png`;
  mkdirSync('.cache/failures', { recursive: true });
  await page.screenshot({ path });
  return path;
}
