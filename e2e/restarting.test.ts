import type { Page } from '@playwright/test';

import { wifiLogInPage, type Control, type Fault } from '../sandbox/control';
import { signInAddress } from '../scripts/helpers/signInAddress';
import { chooseRestaurantIn, openAsMember } from './harness/customerSteps';
import { expect, test } from './harness/test';

/** Marks what the services tell a British customer. */
const BRITISH = 'Good day, Britain';

/** Opens the app for the first time, signed in and in Britain, and waits until it has synced. */
async function openInBritain(page: Page, services: Control) {
  const world = services.world();
  Object.assign(world.settings, { languageVersion: 'GB-1', greeting: BRITISH });
  Object.assign(world.features, { greeting: BRITISH });
  world.translations = { appTabs: { home: BRITISH } };

  await openAsMember(page, services);
  await page.waitForFunction(
    (text) => localStorage.getItem('store:features:features')?.includes(text),
    BRITISH,
  );
  // The app asks for the experiments last.
  await page.waitForFunction(() => 'store:experiments:experiments' in localStorage);
  await page.waitForLoadState('networkidle');
}

/** Closes the app, opens it again and gives the token with which it asks for the member. */
async function restart(page: Page) {
  const memberCall = page.waitForRequest((request) => request.url().endsWith('/graphql/member'));
  await page.goto('/');
  await page.getByTestId('Tabs:home').waitFor();
  const { authorization } = (await memberCall).headers();
  await page.waitForLoadState('networkidle');
  return authorization;
}

/** What the browser keeps, save the pictures and live orders, which every start dates anew. */
async function stored(page: Page) {
  const items: Record<string, string> = await page.evaluate(() => ({ ...localStorage }));
  const isDated = (key: string) => /^item:(ASSET_|ACTIVE_ORDERS)/.test(key);
  return Object.fromEntries(Object.entries(items).filter(([key]) => !isDated(key)));
}

test('country and session outlast a restart after a switch', async ({ page, services }) => {
  await openInBritain(page, services);
  expect(JSON.stringify(await stored(page))).toContain(BRITISH);

  const { settings, features, translations, members } = services.world();
  delete settings.greeting;
  delete features.greeting;
  delete translations.appTabs;
  await chooseRestaurantIn(page, 'Dublin');
  await page.waitForLoadState('networkidle');

  expect(await restart(page)).toBe(members[0].permanentToken);
  await page.getByText('Home', { exact: true }).waitFor();
  // The sync goes on behind the tabs.
  await page.waitForFunction(
    (text) => !JSON.stringify({ ...localStorage }).includes(text),
    BRITISH,
  );
  expect(services.requests('/dev/api/v1/util').at(-1)?.headers.countrycode).toBe('IE');
});

/** Makes every request from now on meet this fault. */
function failAlways(services: Control, fault: Omit<Fault, 'path'>) {
  for (const path of ['/dev/api', '/dev/graphql'])
    services.addFault({ path, times: 999, ...fault });
}

/** Leaves the app no room: neither for its small records, nor for those in the database. */
async function fillStorage(page: Page) {
  await page.addInitScript(() => {
    IDBObjectStore.prototype.put = () => {
      throw new DOMException('No room', 'QuotaExceededError');
    };
  });
  await page.evaluate(() => {
    for (let size = 2 ** 23; size >= 1; size /= 2) {
      try {
        localStorage.setItem(`filler${size}`, 'x'.repeat(size));
      } catch {
        // Half of it may still fit.
      }
    }
  });
}

const troubles: [string, (services: Control, page: Page) => void | Promise<void>][] = [
  ['no network', (services) => failAlways(services, { drop: 'request' })],
  ['a Wi-Fi log-in page', (services) => failAlways(services, { answer: wifiLogInPage })],
  [
    'a full storage',
    async (services, page) => {
      Object.assign(services.world().settings, { news: 'More than there is room for' });
      await fillStorage(page);
    },
  ],
];

for (const [trouble, begin] of troubles) {
  test(`${trouble} neither keeps the app shut nor costs what it stored`, async ({
    page,
    services,
  }) => {
    await openInBritain(page, services);
    const { permanentToken } = services.world().members[0];
    await begin(services, page);
    const before = await stored(page);

    expect(await restart(page)).toBe(permanentToken);
    expect(await stored(page)).toEqual(before);
    await restart(page);
    await page.getByText(BRITISH).waitFor();
  });
}

test('a wrong address among the settings is gone with them', async ({ page, services }) => {
  const { settings } = services.world();
  settings.baseAPIUrl = 'http://localhost:1/dev';
  await openInBritain(page, services);

  delete settings.baseAPIUrl;
  await restart(page);
  await page.waitForFunction(
    () => !localStorage.getItem('store:settings:settings')?.includes('localhost:1/'),
  );
  const { length } = services.requests('/dev/api/v1/members');
  await restart(page);
  await expect.poll(() => services.requests('/dev/api/v1/members').length).toBeGreaterThan(length);
});

test('damaged records and a damaged key cost nothing but themselves', async ({
  page,
  services,
}) => {
  await openInBritain(page, services);
  const damaged = {
    'store:restaurants:restaurants': { restaurantsList: null },
    'store:localised-restaurants:localised-restaurants': { setLocalisedCollectRestaurant: 1 },
    'store:experiments:experiments': { experimentData: 'none' },
    'store:menu:menu': { collectRestaurantMenu: {} },
    'item:feature-flag-override': { featureFlags: [null] },
  };
  await page.evaluate((records) => {
    // No destructuring of arrays here: its compiled form calls a helper that the page lacks.
    Object.keys(records).forEach((key) => {
      const state = records[key as keyof typeof records];
      localStorage.setItem(key, JSON.stringify({ state, version: 0 }));
    });
    return new Promise((resolve) => {
      indexedDB.open('vault').onsuccess = ({ target }) => {
        const { result } = target as IDBOpenDBRequest;
        const keys = result.transaction('keys', 'readwrite').objectStore('keys');
        keys.put('no key', 'vault').onsuccess = resolve;
      };
    });
  }, damaged);

  // Nothing can be read that the old key had sealed, so the member signs in anew.
  await openInBritain(page, services);
  await page.getByTestId('Tabs:home').waitFor();
  expect(await restart(page)).toBe(services.world().members[0].permanentToken);
});

/** Makes the browser open its database only when the page gets an "answer" event. */
const holdDatabase = (page: Page) =>
  page.addInitScript(() => {
    const open = IDBFactory.prototype.open;
    IDBFactory.prototype.open = function (name, version) {
      const request = open.call(this, name, version);
      request.addEventListener('success', (event) => {
        event.stopImmediatePropagation();
        window.addEventListener('answer', () => request.onsuccess?.(event));
      });
      return request;
    };
  });

/** Has the database answer, and leaves the app a moment to store what waited for it. */
const answerLate = (page: Page) =>
  page.evaluate(() => {
    window.dispatchEvent(new Event('answer'));
    return new Promise((resolve) => setTimeout(resolve, 500));
  });

test('a database that doesn’t open holds nobody up, and one that opens late loses nothing', async ({
  page,
  services,
}) => {
  const { members } = services.world();
  await openInBritain(page, services);

  const held = await holdDatabase(page);
  await page.goto('/');
  await page.getByText('Good to see you!').waitFor();
  await answerLate(page);
  await held.dispose();
  expect(await restart(page)).toBe(members[0].permanentToken);

  const heldAgain = await holdDatabase(page);
  await page.goto(signInAddress(members[5]));
  await page.getByText('Hey! Pat').waitFor();
  await answerLate(page);
  await heldAgain.dispose();
  expect(await restart(page)).toBe(members[5].permanentToken);
});
