import type { Browser } from 'playwright-core';

import { phone } from '../../scripts/helpers/chromium';

/** A phone that opens the address for the first time, its processor slowed down four times. */
export async function openSlowPage(browser: Browser, address: string) {
  const context = await browser.newContext(phone);
  const page = await context.newPage();
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.goto(address, { waitUntil: 'commit' });
  return page;
}
