import type { Page } from '@playwright/test';

import type { Control } from '../sandbox/control';
import { startDelivery } from './harness/checkoutSteps';
import { openMenuAsMember, press } from './harness/customerSteps';
import { test } from './harness/test';

/** To the page of a burger that is delivered, for a member who has collected a wrap before. */
async function changeToDelivery(page: Page, services: Control, enableMenuStateSaving: string) {
  Object.assign(services.world().features, { enableMenuStateSaving });
  await openMenuAsMember(page, services);
  await startDelivery(page);
}

const orderAgain = (page: Page) => press(page, /^Add items to basket/);

/** At the prices of a collection: brought, the wrap alone costs 50p more. */
const expectCollectPrices = (page: Page) =>
  page.getByRole('button', { name: /3.*View Basket.*£8\.48/ }).waitFor();

test('somebody who has chosen delivery collects the last order again', async ({
  page,
  services,
}) => {
  await changeToDelivery(page, services, 'true');
  await page.goto('/');
  await page.getByText('Takeaway, Marina Quay').waitFor();
  await orderAgain(page);
  await expectCollectPrices(page);
});

test('a delivery outlasts a lost connection and a smaller menu, until the last order replaces it', async ({
  page,
  services,
}) => {
  await changeToDelivery(page, services, 'false');
  await press(page, /^Add to basket/);
  await press(page, 'No, thanks');
  await page.getByRole('button', { name: /View Basket/ }).waitFor();
  await page.context().setOffline(true);
  await press(page, 'Close');
  await page.getByRole('tab', { name: 'Home' }).click();
  await press(page, 'Yes clear my order');
  await page.getByText('Error changing restaurant').waitFor();
  await page.getByRole('button', { name: 'Ok', exact: true }).click();

  await page.context().setOffline(false);
  await orderAgain(page);
  await press(page, 'Back to my order');

  const { menus } = services.world();
  const { ClickAndCollect: menu } = menus.R101;
  const items = menu.file.items.filter(({ name }) => name !== 'Lemon & Herb Wrap');
  menus.R101.ClickAndCollect = { lastModified: new Date(), file: { ...menu.file, items } };
  await orderAgain(page);
  await press(page, 'Yes clear my order');
  await press(page, 'Go back to home');

  menus.R101.ClickAndCollect = menu;
  await orderAgain(page);
  await page.getByRole('button', { name: 'Yes clear my order' }).dblclick();
  await expectCollectPrices(page);
});

test('a double tap makes the last order once', async ({ page, services }) => {
  // The restaurant has no drive-through, so that the customer is asked how to collect it.
  services.world().orders[2].serviceType = 'Drivethru';
  await openMenuAsMember(page, services);
  await page.getByRole('tab', { name: 'Home' }).click();
  // On a phone, both taps reach the card before the next screen covers it.
  const card = await page.getByRole('button', { name: /^Add items to basket/ }).elementHandle();
  await card?.dispatchEvent('click');
  await card?.dispatchEvent('click');
  await page.getByText('Take away').first().click();
  await press(page, 'Select');
  await expectCollectPrices(page);
});
