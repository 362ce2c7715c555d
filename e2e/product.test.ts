/*
 * Follows a product's page from the menu: its document on allergens, and the way from there into
 * the basket. The document is tried when it loads, when it fails once, and when its code is gone
 * for good. The other tests tap faster than a customer should and measure whether the list of
 * extras stays put. Each one starts with the same burger.
 */
import type { Page } from '@playwright/test';

import { skipOnboarding } from '../scripts/helpers/chromium';
import { openLink, press, tapQuickly, tapTwice } from './harness/customerSteps';
import { failFirst } from './harness/failFirst';
import { expect, test } from './harness/test';

async function openBurger(page: Page) {
  await skipOnboarding(page);
  await openLink(page, 'doduzar://menu?modeType=ClickAndCollect&refid=R101');
  await page.getByText('Double House Burger').first().click();
}

/**
 * Found by the text alternative of an image, so it shows up only once the document has been drawn.
 */
const allergens = (page: Page) => page.getByRole('img', { name: /milk, egg, gluten/ });

test('a product’s page leads to the document on allergens and back', async ({ page }) => {
  // As in browsers of last year.
  await page.addInitScript(() => Reflect.deleteProperty(Map.prototype, 'getOrInsertComputed'));
  await openBurger(page);
  await page.getByText('Nutrition and allergens').click();
  await allergens(page).waitFor();

  await page.getByRole('button', { name: 'Close' }).click();
  await allergens(page).waitFor({ state: 'detached' });
  // The click succeeds only if nothing of the closed document still covers the product's page.
  await page.getByRole('button', { name: /Add to basket/ }).click();
});

test('a document that can’t be had is told as a failure, and loads at the next try', async ({
  page,
}) => {
  // Not a fault of the services: the browser may keep the document from another test.
  await failFirst(page, '**/nutrition.pdf', 1, (route) => route.fulfill({ status: 500 }));
  await openBurger(page);
  await page.getByText('Nutrition and allergens').click();
  await press(page, 'Try again');
  await allergens(page).waitFor();
});

test('a document whose code a release has replaced leads to a start with the new one', async ({
  page,
  clock,
}) => {
  // Stays in force for the whole test, so trying again can't help and only a fresh start of the
  // app leads on.
  await page.route(/\/pdf-/, (route) => route.fulfill({ status: 404 }));
  await openBurger(page);
  await page.getByText('Nutrition and allergens').click();
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  // Two attempts are pressed in vain. After the second, the app must be back at the home tab
  // without a third press.
  for (let failures = 0; failures < 2; failures += 1) {
    // Time stands under the test's control here, so it is moved on in steps of two seconds until
    // the app gives up waiting and offers the button.
    while (!(await tryAgain.isVisible())) await clock.runFor(2000);
    await tryAgain.click();
  }
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test('further quick taps add no extra, and open no tab', async ({ page, clock }) => {
  await openBurger(page);
  // The last one comes when the extras have been there for a while.
  await tapQuickly(page.getByRole('button', { name: /Add to basket/ }), clock, 4);
  await tapTwice(page.getByRole('button', { name: 'No, thanks' }), clock);
  await page.getByRole('radio', { name: 'Take away' }).click();
  await press(page, 'Select');
  // The count of 1 shows that four taps on the button have added the burger once.
  await page.getByRole('button', { name: /1 View Basket/ }).waitFor();
});

for (const enableSmallAddonButtons of ['false', 'true']) {
  test(`an added extra moves no other, small buttons: ${enableSmallAddonButtons}`, async ({
    page,
    services,
  }) => {
    Object.assign(services.world().features, { enableSmallAddonButtons });
    await openBurger(page);
    await press(page, /Add to basket/);
    const next = page.getByRole('button', { name: 'Add Cola' });
    // Gives NaN when the button has no box. A comparison with NaN fails, so a vanished button
    // can't pass as one that hasn't moved.
    const top = async () => (await next.boundingBox())?.y ?? NaN;
    // Waits until the sheet rests, but for its last few pixels.
    await next.click({ trial: true });
    const before = await top();
    await press(page, 'Add Fries');
    // This button shows that the extra has been added, so the position is measured after the
    // change and not before it.
    await page.getByRole('button', { name: 'Add to order' }).waitFor();
    // A precision of -1 allows a difference of less than 5 pixels: from 400, a move to 404 passes
    // and one to 406 fails.
    expect(await top()).toBeCloseTo(before, -1);
  });
}
