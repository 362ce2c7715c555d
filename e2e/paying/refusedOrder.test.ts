import { goToDeliveryCheckout, payInSheet, payNow } from '../harness/checkoutSteps';
import { press } from '../harness/customerSteps';
import { expect, test } from '../harness/test';
import { checkouts, PAY } from '../harness/payingTest';

test('a quote that isn’t accepted any more is replaced', async ({ page, services }) => {
  await goToDeliveryCheckout(page, services);
  await page.getByText('Pay by Google Pay').click();
  services.world().quotes = {};
  await press(page, 'Pay now');
  await page.getByText('you haven’t paid for it').waitFor();
  await press(page, 'Return to Checkout');

  services.world().quotes = {};
  for (const terms of Object.values(services.world().deliveryTerms)) {
    terms.fee = { ...terms.fee, amount: 3.99 };
  }
  await press(page, 'Pay now');
  await page.getByText('The delivery fee has changed, so your order now costs £18.33').waitFor();
  await press(page, 'Return to Checkout');
  await payNow(page);
  expect(services.world().payments).toMatchObject([{ amount: '18.33' }]);
});

test('no payment is called reserved before the bank’s yes', async ({ page, services }) => {
  await goToDeliveryCheckout(page, services);
  await page.getByText('Pay by Google Pay').click();
  // Browsers repeat such a request by themselves.
  services.addFault({ path: PAY, drop: 'request', times: 99 });
  await press(page, 'Pay now');
  await payInSheet(page);
  await page.getByText('We’ll collect payment when the restaurant has received it').waitFor();
  expect(await page.getByText('We have pre-authorised your payment').count()).toBe(0);
});

for (const [mode, { goToCheckout }] of Object.entries(checkouts)) {
  test(`a card that was deleted elsewhere (${mode})`, async ({ page, services }) => {
    await goToCheckout(page, services);
    await page.getByText('**** 4242').click();
    services.world().cards = {};
    await press(page, 'Pay now');
    await page.getByText('Payment failed').waitFor();
    await press(page, 'Return to Checkout');
    await page.getByText('**** 4242').waitFor({ state: 'hidden' });
    await press(page, 'Pay now');
    await page.getByText('Please select a payment method').waitFor();
    await page.getByText('Pay by Google Pay').click();
    await payNow(page);
    expect(services.world().payments).toHaveLength(1);
  });

  test(`a restaurant that has just closed (${mode})`, async ({ page, services }) => {
    await goToCheckout(page, services);
    await page.getByText('Pay by Google Pay').click();
    for (const restaurant of services.world().restaurants) restaurant.status = 'unavailable';
    await press(page, 'Pay now');
    await page.getByText('The order type you’ve chosen is closed right now').waitFor();
    expect(await page.getByText('Order failed').count()).toBe(0);
    expect(services.requests(PAY)).toEqual([]);

    for (const restaurant of services.world().restaurants) restaurant.status = 'available';
    await press(page, 'Return to Checkout');
    await press(page, /back/i);
    await press(page, /Go to checkout/);
    await page
      .getByText(/Need a bag|Pay by Google Pay/)
      .filter({ visible: true })
      .first()
      .waitFor();
  });
}
