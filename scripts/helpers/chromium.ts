import { execSync } from 'node:child_process';
import { existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';

import {
  chromium,
  type BrowserContextOptions,
  type LaunchOptions,
  type Page,
} from '@playwright/test';

import { Failure } from './processes';

/** Debian's package of a browser without windows, which needs half the time of a whole one. */
const SHELL = 'chromium-headless-shell';

const names = [
  SHELL,
  'chromium',
  'chromium-browser',
  'google-chrome',
  'google-chrome-stable',
  'chrome',
];

/** The phone that a page is opened on unless a test asks for another. */
export const phone: BrowserContextOptions = {
  viewport: { width: 390, height: 844 },
  deviceScaleFactor: 2,
  hasTouch: true,
  locale: 'en-GB',
  timezoneId: 'Europe/London',
};

/** Lets the app open on its tabs, as for a customer who has been here before. */
export function skipOnboarding(page: Page) {
  return page.addInitScript(() => {
    // Not in the frames, of which some have no storage.
    if (window === window.top) localStorage.setItem('item:onboardingComplete', 'true');
  });
}

export function browserOptions(): LaunchOptions {
  return { executablePath: findChromium() };
}

/** The browser that tests run in: the one asked for, else an installed one, else a new one. */
export function findChromium() {
  const chosen = process.env.CHROMIUM_PATH;
  if (chosen) {
    if (existsSync(chosen)) return chosen;
    throw new Failure(`CHROMIUM_PATH names "${chosen}", which does not exist.`);
  }
  const found = installedChromium() ?? installChromium();
  if (found) return found;
  throw new Failure('No browser found: install Chromium, or name one in CHROMIUM_PATH.');
}

function installedChromium() {
  const folders = (process.env.PATH ?? '').split(delimiter);
  const paths = names.flatMap((name) => folders.map((folder) => join(folder, name)));
  // Playwright's own comes last: it fails on systems that it doesn't know.
  return paths.find(existsSync) ?? [chromium.executablePath()].find(existsSync);
}

/** Debian's, else the one that Playwright brings for every system. */
function installChromium() {
  console.log('Installing a browser…');
  const asRoot = process.getuid?.() === 0 ? '' : 'sudo -n ';
  const debians = `${asRoot}apt-get update && ${asRoot}apt-get install -y ${SHELL}`;
  const playwrights = 'npx playwright install --no-shell chromium';
  for (const command of process.platform === 'linux' ? [debians, playwrights] : [playwrights]) {
    try {
      execSync(command, { stdio: 'pipe' });
      return installedChromium();
    } catch {
      // The next may do.
    }
  }
  return undefined;
}
