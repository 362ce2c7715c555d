import type { Page } from '@playwright/test';

import type { Control } from '../sandbox/control';
import {
  goToCollectCheckout,
  goToDeliveryCheckout,
  inSheet,
  payInSheet,
} from './harness/checkoutSteps';
import { closeApp, press, typeInto } from './harness/customerSteps';
import { beSilent, checkouts, PAY } from './harness/payingTest';
import { expect, test } from './harness/test';

/** The order is among the live ones, and its money was reserved once. */
async function expectOrder(page: Page, services: Control, payment: object) {
  await page.getByText('Got it! Order successful').waitFor();
  await page.getByRole('tab', { name: '2 Orders', selected: true }).waitFor();
  expect(services.world().payments).toMatchObject([payment]);
}

test('a meal to collect is paid for with a new card', async ({ page, services }) => {
  await goToCollectCheckout(page, services);
  await page.getByText('Add or change card').click();
  await press(page, 'Continue');
  await page.getByText('Add new payment card').click();
  await page.getByText('Enter new billing address').click();
  await typeInto(page.getByLabel('Address line 1'), '12 High Street');
  await typeInto(page.getByLabel('Town / City'), 'Swansea');
  await typeInto(page.getByLabel('Postcode'), 'SA1 1AA');
  await page.getByRole('button', { name: 'Continue' }).last().click();

  await inSheet(page).getByText('5555 5555 5555 4444').click();
  await payInSheet(page);
  // A burger of 5.80, less the tenth that the member is given.
  await expectOrder(page, services, { amount: '5.22', method: 'Card', lastFour: '4444' });
});

test('a delivery is paid for with a saved card', async ({ page, services }) => {
  await goToDeliveryCheckout(page, services);
  await typeInto(page.getByLabel('Any instructions for your rider?'), 'The green door');
  await page.getByText('**** 4242').click();
  await press(page, 'Pay now');
  await payInSheet(page);
  // Two burgers of 6.30, a delivery fee of 2.99, a service fee of 0.99 and one of 0.75.
  await expectOrder(page, services, { amount: '17.33', method: 'SavedCard', lastFour: '4242' });
});

test('a number is verified on the way, and the form kept', async ({ page, services }) => {
  services.world().members[0].user.isPhoneVerified = false;
  await goToDeliveryCheckout(page, services);
  await page.getByText('Mobile number verification is required').waitFor();
  await typeInto(page.getByLabel('Any instructions for your rider?'), 'The green door');
  await press(page, 'Verify phone number');
  await page.getByTestId('Button:SubmitPhoneNumber').click();
  await typeInto(page.getByTestId('Input:verificationCode'), '900123');
  await page.getByTestId('Button:SubmitVerificationCode').click();
  await page.getByText('Continue').last().click();
  await page.getByTestId('View:VerifiedPhoneNumber').waitFor();
  expect(await page.getByLabel('Any instructions for your rider?').inputValue()).toBe(
    'The green door',
  );
});

test('an app that is killed while it pays loses no order', async ({ page, services }) => {
  Object.assign(services.world().settings, { orderStatus: { interval: '200' } });
  await goToCollectCheckout(page, services);
  await page.getByText('Pay by Google Pay').click();
  await press(page, 'Pay now');
  await inSheet(page).getByRole('button', { name: 'Pay', exact: true }).waitFor();
  await page.reload();
  // The bank may still be at work.
  await page.getByRole('tab', { name: '2 Orders' }).waitFor();
  // An open app would tell it before the reload.
  await closeApp(page);
  services.world().minutesAhead = 16;
  await page.goto('/');
  await page.getByText('Your last order hasn’t been placed').waitFor();
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await page.getByRole('tab', { name: '1 Orders' }).waitFor();
  expect(services.world().payments).toEqual([]);

  await goToCollectCheckout(page);
  await page.getByText('Pay by Google Pay').click();
  await press(page, 'Pay now');
  await payInSheet(page);
  await page.getByText('Reserving your payment').waitFor();
  await page.reload();
  await page.getByRole('tab', { name: '2 Orders' }).waitFor();
  expect(services.world().payments).toHaveLength(1);
});

test('no alert covers what became of a paid order', async ({ page, services }) => {
  const orderStatus = { interval: '200', timeout: '2000' };
  Object.assign(services.world().settings, { orderStatus });
  // The restaurant's word must not come before the connection is lost.
  beSilent(services, checkouts.collect.status);
  await goToCollectCheckout(page, services);
  await page.getByText('Pay by Google Pay').click();
  await press(page, 'Pay now');
  await payInSheet(page);
  await page.getByText('Reserving your payment').waitFor();
  await page.context().setOffline(true);
  await page.getByText('No Connection').waitFor();
  await press(page, 'Go to Orders');
  await page.getByRole('tab', { name: /Orders/, selected: true }).waitFor();
});

test('a session that ends while money moves ends after it', async ({ page, services }) => {
  const orderStatus = { interval: '200', timeout: '2000' };
  Object.assign(services.world().settings, { orderStatus });
  const [member] = services.world().members;
  await goToCollectCheckout(page, services);
  await page.getByText('Pay by Google Pay').click();
  await press(page, 'Pay now');
  await page.route(`**${PAY}`, async (route) => {
    const response = await route.fetch();
    member.permanentToken = 'another';
    await route.fulfill({ response });
  });
  await payInSheet(page);
  await press(page, 'Go to Orders');
  await page.getByText('Session Expired').waitFor();
});
