import { chromium, type BrowserServer } from 'playwright-core';

import { browserOptions } from '../../scripts/helpers/chromium';
import { buildWebApp } from '../../scripts/helpers/webApp';

declare global {
  var browserServer: BrowserServer;
}

/** Before all tests: an up-to-date app, and one browser that every test file shares. */
export default async function openBrowser() {
  await buildWebApp();
  globalThis.browserServer = await chromium.launchServer({
    ...browserOptions(),
    // Pages live too shortly to gain from code that was compiled to run fast, or ahead of its use.
    args: ['--js-flags=--no-opt --no-maglev --max-lazy --no-flush-bytecode --single-threaded-gc'],
  });
  process.env.BROWSER_ENDPOINT = globalThis.browserServer.wsEndpoint();
}
