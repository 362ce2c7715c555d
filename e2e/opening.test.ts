import type { Page } from '@playwright/test';

import { skipOnboarding } from '../scripts/helpers/chromium';
import { expect, test } from './harness/test';

const homeTab = (page: Page) => page.getByRole('tab', { name: 'Home' });

test.describe(() => {
  test.use({
    permissions: ['geolocation'],
    geolocation: { latitude: 51.5148, longitude: -0.1334 },
  });

  test('a new customer finds the way to the menu, and later starts open on the tabs', async ({
    page,
  }) => {
    await page.goto('/');
    await page.getByTestId('SplashScreen:View').waitFor();
    await page.getByText('Use my location').click();
    const restaurant = page.getByText('Select this restaurant').first();
    // A busy machine may tell the position too late for the finder: it is then asked for again.
    await restaurant
      .waitFor({ timeout: 8000 })
      .catch(() => page.getByText('Use my location').filter({ visible: true }).last().click());
    await restaurant.click();
    await page.getByRole('tab', { name: 'Menu' }).click();
    await page.getByRole('button', { name: 'Order for Pickup' }).click();
    await page.getByRole('radio', { name: 'Take away' }).click();
    await page.getByRole('button', { name: 'Select' }).click();
    await page.getByRole('tab', { name: 'Menu', selected: true }).waitFor();

    await page.reload();
    await homeTab(page).waitFor();
  });
});

test('the browser’s back button leads back one screen', async ({ page }) => {
  await skipOnboarding(page);
  await page.goto('/');
  await page.getByRole('tab', { name: 'More' }).click();
  await page.goBack();
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test.describe(() => {
  test.use({ viewport: { width: 1400, height: 900 } });

  test('a wide window shows the app as a phone-wide column in its middle', async ({ page }) => {
    await page.goto('/');
    await page.getByText('Use my location').waitFor();
    expect(await page.locator('#root > *').first().boundingBox()).toEqual({
      x: 485,
      y: 0,
      width: 430,
      height: 900,
    });
  });
});
