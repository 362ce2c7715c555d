import type { Locator, Page } from 'playwright-core';

/** A phone with its place known, in the restaurant of the sample order. */
export const atTheCounter = {
  geolocation: { latitude: 51.6214, longitude: -3.9436 },
  permissions: ['geolocation'],
};

/** Starts the app anew with a link from outside. */
export const openLink = (page: Page, link: string) =>
  page.goto(`/?link=${encodeURIComponent(link)}`);

/** Closes the app: another page takes its tab. What the app has stored can be reached from there. */
export const closeApp = (page: Page) => page.goto('/dev/pages/faqs');

/** Presses the first such button in sight. */
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).first().click();

export async function chooseRestaurantIn(page: Page, place: string) {
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Find a restaurant').click();
  await page.getByPlaceholder('Enter a location').fill(place);
  await page.getByRole('menuitem', { name: place }).click();
  await press(page, 'Select this restaurant');
  await page.getByRole('tab', { selected: true }).and(page.getByTestId('Tabs:home')).waitFor();
}

/** Both taps meet the same place, whatever lies there by then. */
export async function tapTwice(target: Locator) {
  await target.click({ trial: true });
  const { x, y, width, height } = (await target.boundingBox())!;
  const { touchscreen } = target.page();
  await touchscreen.tap(x + width / 2, y + height / 2);
  await target.page().waitForTimeout(150);
  await touchscreen.tap(x + width / 2, y + height / 2);
  await target.page().waitForTimeout(500);
}
