import type { Page } from '@playwright/test';

import { payNow } from './harness/checkoutSteps';
import { chooseRestaurantIn, openAsMember, openLink, press } from './harness/customerSteps';
import { expect, test } from './harness/test';

async function orderFor(page: Page, mode: 'Delivery' | 'Pickup') {
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press(page, `Order for ${mode}`);
}

/** Buys two burgers on the menu that is open. */
async function buyBurgers(page: Page, price: string) {
  await page.getByText(price).first().waitFor();
  await page.getByText('House Burger').filter({ visible: true }).first().click();
  await press(page, 'Increase quantity');
  await press(page, /Add to basket/);
  await press(page, /View Basket/);
  await press(page, /Go to checkout/);
  await page.getByText('Pay by Google Pay').click();
  await payNow(page);
}

test('each restaurant is paid in its own money', async ({ page, services }) => {
  const world = services.world();
  Object.assign(world.features, {
    allowMultipleOrders: 'true',
    ...{ bagTax: 'false', upsells: 'false', upsellPrompt: 'false' },
  });
  await openAsMember(page, services);
  await orderFor(page, 'Delivery');
  await page.getByText('12 High Street, Swansea').last().click();
  await press(page, 'Select this restaurant');
  await page.getByText('Delivery to').filter({ visible: true }).waitFor();

  await chooseRestaurantIn(page, 'Dublin');
  await orderFor(page, 'Pickup');
  await page.getByRole('radio', { name: /Take/ }).click();
  await press(page, 'Select');
  await buyBurgers(page, '€4.50');

  await orderFor(page, 'Delivery');
  await buyBurgers(page, '£5.00');
  expect(world.payments).toMatchObject([{ currency: 'EUR' }, { currency: 'GBP' }]);

  // The page opens in pounds, before the link has led back to Dublin.
  await openLink(page, 'doduzar://menu/product/1501?modeType=ClickAndCollect');
  await page.getByRole('button', { name: 'Add to basket €5.99' }).waitFor();
  await page.getByText('Just €1.00 extra').waitFor();
});
