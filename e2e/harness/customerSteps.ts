import type { Clock, Locator, Page } from '@playwright/test';

import type { Control } from '../../sandbox/control';
import { skipOnboarding } from '../../scripts/helpers/chromium';
import { signInAddress } from '../../scripts/helpers/signInAddress';

/** A phone with its place known, in the restaurant of the sample order. */
export const atTheCounter = {
  geolocation: { latitude: 51.6214, longitude: -3.9436 },
  permissions: ['geolocation'],
};

/** Starts the app anew with a link from outside. */
export const openLink = (page: Page, link: string) =>
  page.goto(`/?link=${encodeURIComponent(link)}`);

/** Starts the app with a member signed in, on its tabs or with a link from outside. */
export async function openAsMember(page: Page, services: Control, link?: string) {
  await skipOnboarding(page);
  const address = signInAddress(services.world().members[0]);
  await page.goto(link ? `${address}&link=${encodeURIComponent(link)}` : address);
}

/** To the menu of a restaurant where the member collects. */
export async function openMenuAsMember(page: Page, services: Control) {
  await openAsMember(page, services, 'doduzar://menu?modeType=ClickAndCollect&refid=R101');
  await page.getByText('House Burger').first().waitFor();
}

/** To the houses of a street that isn't in the member's address book. */
export async function findNewAddress(page: Page, services: Control) {
  await openAsMember(page, services);
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('My Addresses').click();
  await page.getByText('Add new address').click();
  await typeInto(page.getByPlaceholder('Address search'), 'SA2 0ZZ');
  await page.getByRole('option', { name: 'Orchard Rise' }).click();
}

/** Closes the app: another page takes its tab. What the app has stored can be reached from there. */
export const closeApp = (page: Page) => page.goto('/dev/pages/faqs');

/** Presses the first such button in sight. */
export const press = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true }).first().click();

/** Taps a field and types. `fill()` would reach a field that no finger can, or that loses the focus. */
export async function typeInto(field: Locator, text: string) {
  await field.click();
  await field.page().keyboard.type(text);
}

/** Pulls something with the mouse, whose button stays pressed. */
export async function pull(target: Locator, right: number, down: number) {
  await target.click({ trial: true });
  const { x, y, width, height } = (await target.boundingBox())!;
  const { mouse } = target.page();
  await mouse.move(x + width / 2, y + height / 2);
  await mouse.down();
  await mouse.move(x + width / 2 + right, y + height / 2 + down, { steps: 10 });
}

/** A finger that drags and scrolls as a real one does, which `touchscreen.tap()` can't. */
export async function getFinger(page: Page) {
  const devTools = await page.context().newCDPSession(page);
  const send = (
    type: 'touchStart' | 'touchMove' | 'touchEnd',
    ...touchPoints: { x: number; y: number }[]
  ) => devTools.send('Input.dispatchTouchEvent', { type, touchPoints });
  return {
    down: (x: number, y: number) => send('touchStart', { x, y }),
    move: (x: number, y: number) => send('touchMove', { x, y }),
    lift: () => send('touchEnd'),
  };
}

export async function findRestaurantsIn(page: Page, place: string) {
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Find a restaurant').click();
  await typeInto(page.getByPlaceholder('Enter a location'), place);
  await page.getByRole('menuitem', { name: place }).click();
}

export async function chooseRestaurantIn(page: Page, place: string) {
  await findRestaurantsIn(page, place);
  await press(page, 'Select this restaurant');
  await page.getByRole('tab', { selected: true }).and(page.getByTestId('Tabs:home')).waitFor();
}

/**
 * All taps meet the same place, whatever lies there by then. They come 150 ms apart by the app's
 * clock, however busy the machine is.
 */
export async function tapQuickly(target: Locator, clock: Clock, times: number) {
  await target.click({ trial: true });
  const { x, y, width, height } = (await target.boundingBox())!;
  const page = target.page();
  const tap = () => page.touchscreen.tap(x + width / 2, y + height / 2);
  await clock.pauseAt(await page.evaluate(() => Date.now() + 5000));
  await tap();
  for (let taps = 1; taps < times; taps += 1) {
    // In steps, as what the first tap leads to also needs answers, which take real time.
    for (let step = 0; step < 3; step += 1) {
      await clock.runFor(50);
      await page.waitForTimeout(50);
    }
    await tap();
  }
  await clock.resume();
  await page.waitForTimeout(500);
}

export const tapTwice = (target: Locator, clock: Clock) => tapQuickly(target, clock, 2);
