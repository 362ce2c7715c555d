/*
 * Plays one whole order from the menu to the counter: a guest fills a basket, is asked to sign in
 * at the checkout, pays with a saved card, checks in and signs out. Each step needs the screen
 * that the one before it leads to, so a failure stops the rest.
 */
import { skipOnboarding } from '../scripts/helpers/chromium';
import { payInSheet } from './harness/checkoutSteps';
import { openLink, typeInto } from './harness/customerSteps';
import { expect, test } from './harness/test';

const menu = 'doduzar://menu?modeType=ClickAndCollect&refid=R101';

test('a guest chooses a meal, signs in to pay for it, checks in and leaves nothing to the next', async ({
  page,
  services,
}) => {
  const press = (name: string | RegExp) => page.getByRole('button', { name }).first().click();
  await skipOnboarding(page);
  await openLink(page, menu);
  await page.getByText('House Burger Meal').first().click();
  await press(/^Add to basket/);
  await press('No, thanks');
  await page.getByRole('radio', { name: 'Take away' }).click();
  await press('Select');
  await press(/View Basket/);
  await press(/Go to checkout/);

  await page.getByText('Login', { exact: true }).click();
  await typeInto(page.getByTestId('SignInEmail:EmailInput'), 'member@example.test');
  await typeInto(page.getByTestId('SignInEmail:PasswordInput'), 'Sandbox-1');
  await page.getByTestId('SignInEmail:LoginButton').click();
  // Pressed a second time, because signing in came between the first press and the checkout.
  await press(/Go to checkout/);
  await press('Yes, please');
  await page.getByText('**** 4242').click();
  await press('Pay now');
  await payInSheet(page);

  await press('Check in');
  await press('Yes, check in!');
  await page
    .getByText(/ready at the counter|preparing|checked in/i)
    .first()
    .waitFor();
  expect(services.world().payments).toHaveLength(1);

  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Sign out').click();
  await page.getByRole('tab', { name: 'Orders' }).click();
  // `detached` wants the text gone from the page and not merely out of sight, since a covered
  // screen could still hold the member's order.
  await page
    .getByText(/High Street/i)
    .first()
    .waitFor({ state: 'detached' });
});
