import { chromium, type BrowserServer } from 'playwright-core';

import { findChromium } from '../../scripts/helpers/chromium';
import { buildWebApp } from '../../scripts/helpers/webApp';

declare global {
  var browserServer: BrowserServer;
}

/** Before all tests: an up-to-date app, and one browser that every test file shares. */
export default async function openBrowser() {
  await buildWebApp();
  globalThis.browserServer = await chromium.launchServer({
    executablePath: findChromium(),
    // Chromium refuses its own sandbox to root, which is who runs tests in a container.
    chromiumSandbox: process.getuid?.() !== 0,
  });
  process.env.BROWSER_ENDPOINT = globalThis.browserServer.wsEndpoint();
}
