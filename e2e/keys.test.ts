/*
 * Checks that the app can be used without a pointer: an order is made with Tab, Enter and Space,
 * Escape closes what lies on top, and the back button does the same except during a payment.
 * `pressByKey` moves on from wherever the focus is, so its calls also test that each step leaves
 * the focus at a place from which Tab reaches the next control. `hasFocus` serves it as the end of
 * the search, and the tests where the focus should have come back by itself.
 */
import type { Locator, Page } from '@playwright/test';

import { goToCollectCheckout, inSheet } from './harness/checkoutSteps';
import { atTheCounter, openAsMember, openMenuAsMember, press } from './harness/customerSteps';
import { expect, test } from './harness/test';

test.use(atTheCounter);

/** More than any screen has controls. */
const MAX_STEPS = 120;

/**
 * Asks the control's own document, as a control inside a frame is the active element there and not
 * in the page around it.
 */
const hasFocus = (control: Locator) =>
  control.evaluate((element) => element.ownerDocument.activeElement === element);

/** Goes on from where the focus is, and presses the control once it is reached. */
async function pressByKey(page: Page, control: Locator, key = 'Enter') {
  await control.waitFor();
  // The focus is looked at before the first Tab, so a control that already has it is pressed right
  // away. One out of reach ends in an error after 121 presses, for steps 0 to 120, instead of
  // using up the test's time.
  for (let steps = 0; !(await hasFocus(control)); steps += 1) {
    if (steps > MAX_STEPS) throw new Error(`Tab doesn't reach ${control}`);
    await page.keyboard.press('Tab');
  }
  await page.keyboard.press(key);
}

/** A press on a covered screen would do what nobody sees. */
const refuseHiddenFocus = (page: Page) =>
  page.addInitScript(() =>
    document.addEventListener('focusin', ({ target }) => {
      if ((target as Element).closest('[aria-hidden="true"]')) throw new Error('Hidden focus');
    }),
  );

test('a meal is ordered, paid for and checked in by keys alone', async ({ page, services }) => {
  const button = (name: string | RegExp) => page.getByRole('button', { name }).first();
  // An init script only runs in pages that load after it is added, so this comes before the app is
  // opened.
  await refuseHiddenFocus(page);
  await openMenuAsMember(page, services);
  await pressByKey(page, button(/^House Burger Meal/));
  await page.getByRole('heading', { name: 'Make it yours', level: 1 }).waitFor();
  await pressByKey(page, button(/^Add to basket/));
  await pressByKey(page, button('No, thanks'));
  // Space is the key that chooses a radio button.
  await pressByKey(page, page.getByRole('radio', { name: /^Take away/ }), ' ');
  await pressByKey(page, button('Select'));
  await pressByKey(page, button(/View Basket/));
  await pressByKey(page, button('Increase quantity of House Burger Meal'));
  await pressByKey(page, button(/Go to checkout/));
  await pressByKey(page, button('No, thanks'));
  await pressByKey(page, page.getByRole('radio', { name: 'Pay by Google Pay' }), ' ');
  await pressByKey(page, button('Pay now'));
  await pressByKey(page, inSheet(page).getByRole('button', { name: 'Declined' }));
  await pressByKey(page, button('Return to Checkout'));
  // It was disabled meanwhile.
  expect(await hasFocus(button('Pay now'))).toBe(true);
  // Pressed without a search, since the line before proves that the focus is back on the button
  // after the declined payment.
  await page.keyboard.press('Enter');
  await pressByKey(page, inSheet(page).getByRole('button', { name: 'Pay', exact: true }));

  await page.getByRole('link', { name: 'View Complete Order Details #417' }).waitFor();
  expect(await hasFocus(page.getByRole('heading', { name: 'Orders', level: 1 }))).toBe(true);
  await pressByKey(page, button('Check in'));
  await page.getByRole('status').getByText('Your number is #').waitFor();
  // The declined try must not count, so the two visits to the sheet leave one payment.
  expect(services.world().payments).toHaveLength(1);

  await pressByKey(page, page.getByRole('tab', { name: 'Home' }));
  await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
});

test('the Escape key closes what lies over a screen, and no more', async ({ page, services }) => {
  await openAsMember(page, services);
  await page.getByRole('tab', { name: 'Orders' }).click();
  // The card is arranged anew once the phone knows where it is.
  await page.getByText('We think you’re here!').waitFor();
  const details = page.getByRole('heading', { name: 'Order detail', level: 1 });
  await page.getByRole('link', { name: /^View Complete Order Details/ }).click();
  await details.waitFor();
  await page.keyboard.press('Escape');
  await details.waitFor({ state: 'detached' });
  // Nothing lies over the screen any more, so this press must leave the Orders tab as it is.
  await page.keyboard.press('Escape');
  expect(await page.title()).toMatch(/^ORDERS/);
});

test('the back button closes what is open, and nothing while money moves', async ({
  page,
  services,
}) => {
  await openAsMember(page, services);
  await press(page, 'Show your QR code');
  const dialog = page.getByRole('dialog');
  await dialog.waitFor();
  await page.goBack();
  await dialog.waitFor({ state: 'detached' });
  expect(await hasFocus(page.getByRole('button', { name: 'Show your QR code' }))).toBe(true);

  await goToCollectCheckout(page);
  await page.getByText('Pay by Google Pay').click();
  await press(page, 'Pay now');
  const pay = inSheet(page).getByRole('button', { name: 'Pay', exact: true });
  await pay.waitFor();
  // Two steps back while the sheet waits for an answer. Its button must still be there afterwards,
  // and the payment must still end in an order.
  await page.goBack();
  await page.goBack();
  await pay.click();
  await page.getByText('Got it! Order successful').waitFor();
});
