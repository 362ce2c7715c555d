import { chromium } from '@playwright/test';

import { browserOptions } from '../../scripts/helpers/chromium';
import { buildWebApp } from '../../scripts/helpers/webApp';

/** Before all tests: an up-to-date app, and one browser for all processes. */
export default async function openBrowser() {
  await buildWebApp();
  const server = await chromium.launchServer({
    ...browserOptions(),
    // Pages live too shortly to gain from code that was compiled to run fast, or ahead of its use.
    args: ['--js-flags=--no-opt --no-maglev --max-lazy --no-flush-bytecode --single-threaded-gc'],
  });
  process.env.BROWSER_ENDPOINT = server.wsEndpoint();
  return () => server.close();
}
