/*
 * Takes rewards and offers from their tiles into the basket, shares one with a friend and plays
 * for new ones. The ordering tests run with a menu for each order mode and with a single one,
 * since switching between delivery and collection has to work with both. Sharing needs two browser
 * contexts on the same services, so that what one phone gives away can be claimed on the other.
 * The games are played through to what they win or back to the rewards.
 */
import type { Browser, Page } from '@playwright/test';

import { phone, skipOnboarding } from '../scripts/helpers/chromium';
import { startDelivery } from './harness/checkoutSteps';
import { openAsMember, openLink, openMenuAsMember, press, typeInto } from './harness/customerSteps';
import { expect, test } from './harness/test';

/** From the reward's tile to its product page. */
async function redeem(page: Page, reward: RegExp) {
  await page.getByRole('tab', { name: 'VEXA Rewards' }).click();
  await press(page, reward);
  await press(page, 'Redeem reward');
}

/**
 * Earlier screens can stay in the document while hidden, so only a visible match counts.
 */
const isInBasket = (page: Page, reward: string) =>
  page.getByText(reward).filter({ visible: true }).first().waitFor();

/**
 * The second value is the feature flag as the services send it, which is text and not a boolean.
 */
const menus = [
  ['a menu for each order mode', 'true'],
  ['one menu', 'false'],
];

for (const [menu, enableMenuStateSaving] of menus) {
  test(`a reward is collected, from a link (${menu})`, async ({ page, services }) => {
    // Set before the app is opened, so that it already starts with the flag.
    Object.assign(services.world().features, { enableMenuStateSaving });
    await openMenuAsMember(page, services);
    await openLink(page, 'doduzar://offers/loyalty/reward/R1');
    await press(page, 'Redeem reward');
    await press(page, /^Add to basket/);
    await page.getByRole('radio', { name: 'Take away' }).click();
    await press(page, 'Select');
    await press(page, /View Basket/);
    await isInBasket(page, 'Free Kids Meal');
  });

  test(`a reward is delivered, another one collected (${menu})`, async ({ page, services }) => {
    Object.assign(services.world().features, { enableMenuStateSaving });
    await openMenuAsMember(page, services);
    await startDelivery(page);
    await redeem(page, /Free Kids Meal/);
    await press(page, /^Add to basket/);
    await press(page, /View Basket/);
    await isInBasket(page, 'Free Kids Meal');

    await redeem(page, /Free Soft Serve/);
    // The basket still holds a delivery, and this reward is to be collected, so the app asks
    // before it changes the mode.
    await press(page, 'Change to collection');
    await press(page, /^Add to basket/);
    await page.getByRole('radio', { name: 'Take away' }).click();
    await press(page, 'Select');
    await press(page, /View Basket/);
    await isInBasket(page, 'Free Soft Serve');
    // Changing to collection must have dropped the delivered reward. It is counted only once the
    // new one is in sight, or an empty basket that is still loading would pass.
    expect(await page.getByText('Free Kids Meal').filter({ visible: true }).count()).toBe(0);
  });
}

test('of two offers for one product the pressed one is ordered', async ({ page, services }) => {
  await openMenuAsMember(page, services);
  await page.getByRole('tab', { name: 'VEXA Rewards' }).click();
  await page.getByRole('tab', { name: 'Offers' }).click();
  await press(page, /Wrap Meal After Eight/);
  await press(page, 'Redeem offer');
  // The two offers share a product, so the heading is what tells them apart before anything is
  // added.
  await page.getByRole('heading', { name: 'Wrap Meal After Eight' }).waitFor();
  await press(page, /^Add to basket/);
  await press(page, 'No, thanks');
  await page.getByRole('radio', { name: 'Take away' }).click();
  await press(page, 'Select');
  await press(page, /View Basket/);
  await isInBasket(page, 'Wrap Meal After Eight');
});

/** A second phone, on which the app was opened before: only then does it know of shared rewards. */
async function openFriendsPhone(browser: Browser, page: Page) {
  // A context of its own has separate storage and no session, unlike a second tab.
  const context = await browser.newContext({ ...phone });
  const friend = await context.newPage();
  await skipOnboarding(friend);
  // Built from the address of the first page, so both phones use the same app.
  await friend.goto(new URL('/', page.url()).href);
  await friend.getByRole('tab', { name: 'VEXA Rewards' }).waitFor();
  return friend;
}

test('a reward that Robin shares is Orla’s once she signs in', async ({
  browser,
  page,
  services,
}) => {
  await openAsMember(page, services, 'doduzar://offers/loyalty/reward/R1');
  // Listening begins before the press, which is what opens the dialog.
  const invitation = page.waitForEvent('dialog');
  // Answered only after the dialog is closed.
  const pressed = press(page, 'Share reward');
  const dialog = await invitation;
  // The text offered in the prompt holds the link among other words. The pattern takes it from
  // "http" up to the next white space.
  const link = /http\S+/.exec(dialog.defaultValue())?.[0] ?? '';
  await dialog.accept();
  await pressed;

  const friend = await openFriendsPhone(browser, page);
  await friend.goto(link);
  await press(friend, 'Sign up or log in');
  await friend.getByText('Login', { exact: true }).click();
  await typeInto(friend.getByTestId('SignInEmail:EmailInput'), 'orla@example.test');
  await typeInto(friend.getByTestId('SignInEmail:PasswordInput'), 'Sandbox-1');
  await friend.getByTestId('SignInEmail:LoginButton').click();
  // The friend did nothing but follow the link and sign in, so the reward must have been claimed
  // along the way.
  await friend.getByRole('button', { name: /Free Kids Meal/ }).waitFor();
  await friend.context().close();

  // Robin's phone still has the reward open.
  await press(page, 'Share reward');
  await page.getByText('it can’t be shared any more').waitFor();
  await press(page, 'Ok');
  // Another reward is awaited first. Only when the list is there does the missing one prove
  // anything.
  await page.getByRole('button', { name: /Free Fries/ }).waitFor();
  expect(await page.getByRole('button', { name: /Free Kids Meal/ }).count()).toBe(0);
});

test('a game whose clips can’t be loaded is played and won all the same', async ({
  page,
  services,
}) => {
  // Aborting makes each clip fail as a broken connection would, while the rest of the game loads
  // as usual.
  await page.route(/\.mp4/, (route) => route.abort());
  await openAsMember(page, services);
  await page.getByRole('tab', { name: 'VEXA Rewards' }).click();
  await press(page, 'Play for a reward');
  await page.getByRole('button', { name: 'Pull the plunger' }).press('Enter');
  await page.getByText('Check it out').click();
  await page.getByText('Expires in 7 days').waitFor();
});

test('the branded game is played, and leads back to the rewards', async ({ page, services }) => {
  await openAsMember(page, services);
  await page.getByRole('tab', { name: 'VEXA Rewards' }).waitFor();
  // Overrides a single flag in the browser's own storage, in the shape of a stored record with
  // state and version, and leaves the services' features alone.
  const featureFlags = [{ key: 'enableOxbowHoldEmGame', isEnabled: true, index: 0 }];
  const overrides = JSON.stringify({ state: { featureFlags }, version: 0 });
  // The function runs inside the page and can't see variables of the test, so the record is handed
  // over as an argument.
  await page.evaluate((record) => {
    localStorage.setItem('item:feature-flag-override', record);
  }, overrides);
  // The app is already running with the former flags, and the reload lets it start with the record
  // in place.
  await page.reload();
  await page.getByRole('tab', { name: 'VEXA Rewards' }).click();
  await press(page, 'Play for a reward');

  // The game runs in a frame of its own, where locators of the page don't reach.
  const game = page.frameLocator('iframe');
  await game.getByRole('button', { name: 'Card 3' }).click();
  await game.getByText('Rounds played: 1').waitFor();
  await game.getByRole('button', { name: 'Back to my rewards' }).click();
  // A click, and not just a wait, shows that the frame no longer lies over the rewards.
  await page.getByRole('button', { name: /Free Fries/ }).click();
});
