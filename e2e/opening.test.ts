/*
 * Checks how the app opens and how it gets along with the browser's history: the first start with
 * its onboarding, the back and forward buttons, the list of the back button, and the column in a
 * wide window. Playwright's `goBack` only shows where a step leads, so two tests also read the
 * history through Chrome's DevTools protocol, which tells the entries' ids and titles and can jump
 * to one of them.
 */
import type { Page } from '@playwright/test';

import { skipOnboarding } from '../scripts/helpers/chromium';
import { expect, test } from './harness/test';

const homeTab = (page: Page) => page.getByRole('tab', { name: 'Home' });

test.describe(() => {
  test.use({ permissions: ['geolocation'] });

  test('a new customer finds the way to the menu, and later starts open on the tabs', async ({
    page,
  }) => {
    // The browser's own answer may come too late for the finder on a busy machine.
    await page.addInitScript(() => {
      const position = { coords: { latitude: 51.5148, longitude: -0.1334, accuracy: 5 } };
      // Answers at once and in the same call. It is set before the page loads, so the app finds it
      // in place from its first script on.
      navigator.geolocation.getCurrentPosition = (tell) => tell(position as GeolocationPosition);
    });
    // Once the page has loaded, it may have gone.
    const splash = page.getByTestId('SplashScreen:View').waitFor();
    await page.goto('/');
    await splash;
    await page.getByText('Use my location').click();
    await page.getByText('Select this restaurant').first().click();
    await page.getByRole('tab', { name: 'Menu' }).click();
    await page.getByRole('button', { name: 'Order for Pickup' }).click();
    await page.getByRole('radio', { name: 'Take away' }).click();
    await page.getByRole('button', { name: 'Select' }).click();
    await page.getByRole('tab', { name: 'Menu', selected: true }).waitFor();

    // Onboarding is done by now, so this start has to reach the tabs without asking for a location
    // again.
    await page.reload();
    await homeTab(page).waitFor();
  });
});

test('the browser’s back button leads back one screen, and forward nowhere', async ({ page }) => {
  await skipOnboarding(page);
  await page.goto('/');
  await page.getByRole('tab', { name: 'More' }).click();
  await page.goBack();
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  await page.goForward();
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Find a restaurant').click();
  await page.getByRole('button', { name: 'Go back' }).waitFor();

  // A new entry after a step back would let Chrome's own button leave the app with the next one.
  const devTools = await page.context().newCDPSession(page);
  // Ids are compared instead of titles or counts, since a replaced entry would change neither of
  // those for certain. Stepping back only moves the place in the list, so equal lists mean that no
  // entry was added.
  const listEntries = async () =>
    (await devTools.send('Page.getNavigationHistory')).entries.map(({ id }) => id);
  const entries = await listEntries();
  await page.goBack();
  await page.getByText('Message centre').waitFor();
  await page.goBack();
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  expect(await listEntries()).toEqual(entries);
});

test('the back button’s list leads to the screen that it names, or to the one before if that is closed', async ({
  page,
}) => {
  await skipOnboarding(page);
  await page.goto('/');
  // Other tests may have used the same tab.
  const devTools = await page.context().newCDPSession(page);
  // Drops all entries but the current one, so that the titles searched for below can only come
  // from this test.
  await devTools.send('Page.resetNavigationHistory');
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Help').click();
  await page.getByRole('button', { name: /^FAQs/ }).click();
  await expect(page).toHaveTitle(/^FAQs/i);
  // The FAQs are opened, closed and opened again, so the history has been through a closed screen
  // by the time it is read.
  await page.getByRole('button', { name: 'Go back' }).click();
  await expect(page).toHaveTitle(/^Help/);
  await page.getByRole('button', { name: /^FAQs/ }).click();
  await expect(page).toHaveTitle(/^FAQs/i);

  // Read once, while the FAQs are open. Both choices below aim at ids of this moment, and `find`
  // takes the oldest entry whose title fits.
  const { entries } = await devTools.send('Page.getNavigationHistory');
  const choose = (name: RegExp) =>
    devTools.send('Page.navigateToHistoryEntry', {
      entryId: entries.find(({ title }) => name.test(title))!.id,
    });
  // Firefox also comes here by one press, as it passes over entries without any.
  await choose(/^FAQs/i);
  await expect(page).toHaveTitle(/^Help/);
  // The More screen is still open beneath Help, so this entry leads to the very screen that it
  // names.
  await choose(/^More/);
  await expect(page).toHaveTitle(/^More/);
});

test.describe(() => {
  test.use({ viewport: { width: 1400, height: 900 } });

  test('a wide window shows the app as a phone-wide column in its middle', async ({ page }) => {
    await page.goto('/');
    await page.getByText('Use my location').waitFor();
    // The column is 430 wide, which leaves (1400 - 430) / 2 = 485 on either side.
    expect(await page.locator('#root > *').first().boundingBox()).toEqual({
      x: 485,
      y: 0,
      width: 430,
      height: 900,
    });
  });
});
