/*
 * Ends a member's session around a payment by changing the token that the services hold. The first
 * walk does it after paying, meets the expiry in the orders, and signs in again by address to
 * learn how the order went. The second runs once for each entry of `checkouts` and does it just
 * before the pay button is pressed.
 */
import { signInAddress } from '../../scripts/helpers/signInAddress';
import { press } from '../harness/customerSteps';
import { beSilent, checkouts, payingTest } from '../harness/payingTest';
import { expect, test } from '../harness/test';

payingTest(
  'a session that ends while money moves',
  async ({ page, pay, services, status }) => {
    const [member] = services.world().members;
    beSilent(services, status);
    await pay();
    // The app still holds the former token, so its next request with it no longer matches the
    // member.
    member.permanentToken = 'another';
    await press(page, 'Go to Orders');
    await page.getByText('Session Expired').waitFor();
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await page.getByText('Session Expired').waitFor({ state: 'hidden' });

    services.endFaults();
    await page.goto(signInAddress(member));
  },
  ['We’re still placing your last order', 'Session Expired', 'Your last order went through'],
);

for (const [mode, { goToCheckout }] of Object.entries(checkouts)) {
  test(`a session that has ended is all that a press on the pay button tells (${mode})`, async ({
    page,
    services,
  }) => {
    await goToCheckout(page, services);
    await page.getByText('Pay by Google Pay').click();
    const payButton = page.getByRole('button', { name: 'Pay now' }).filter({ visible: true });
    // Once it can be pressed, as what the checkout still asks for would notice the end before.
    await payButton.click({ trial: true });
    services.world().members[0].permanentToken = 'another';
    await payButton.click();
    await page.getByText('Session Expired').waitFor();
    // Counted once the message shows, so a second dialog about the payment would fail the test.
    await expect(page.getByRole('dialog')).toHaveCount(1);
    await page.getByRole('button', { name: 'OK', exact: true }).click();
    await page.getByRole('tab', { name: 'Home', selected: true }).waitFor();
  });
}
