import type { Browser } from '@playwright/test';

import { phone, skipOnboarding } from '../../scripts/helpers/chromium';

/**
 * A phone that has none of the app's files yet, its processor slowed down four times. Onboarding is
 * done, so that the app opens on the tabs.
 */
export async function openSlowPage(browser: Browser, address: string) {
  const context = await browser.newContext(phone);
  const page = await context.newPage();
  await skipOnboarding(page);
  const devTools = await context.newCDPSession(page);
  await devTools.send('Emulation.setCPUThrottlingRate', { rate: 4 });
  await page.goto(address, { waitUntil: 'commit' });
  return page;
}
