import type { Page } from '@playwright/test';

import { skipOnboarding } from '../scripts/helpers/chromium';
import { signInAddress } from '../scripts/helpers/signInAddress';
import { press, tapTwice, typeInto } from './harness/customerSteps';
import { expect, test } from './harness/test';

const suggestion = (page: Page, text: string) => page.getByRole('option', { name: text });
const restaurant = (page: Page) => page.getByText('Select this restaurant').first();

/** Types a postcode, goes through its street to one address, and leaves the pin where that lies. */
async function findAddress(page: Page, postcode: string, street: string, house: string) {
  await typeInto(page.getByPlaceholder('Please enter your postcode'), postcode);
  await suggestion(page, street).click();
  await suggestion(page, house).click();
  await page.getByText('Confirm location').click();
  await restaurant(page).waitFor();
}

async function askForDelivery(page: Page, address = '/') {
  await skipOnboarding(page);
  await page.goto(address);
  await page.getByRole('tab', { name: 'Menu' }).click();
  await page.getByRole('button', { name: 'Order for Delivery' }).click();
}

test('a delivery to a typed address goes there, whatever address is looked at later', async ({
  page,
  services,
}) => {
  await askForDelivery(page);
  await findAddress(page, 'SA1 1AA', 'High Street', '12 High Street');
  await restaurant(page).click();
  const destination = page.getByText('12 High Street, Swansea').filter({ visible: true });
  await destination.waitFor();
  const asked = services
    .requests('/dev/graphql/delivery')
    .map(({ body }) => Object(body).operationName);
  // The second one opens the street.
  expect(asked).toEqual(['findAddress', 'findAddress', 'retrieveAddress', 'searchRestaurants']);

  await page.getByText('Change', { exact: true }).first().click();
  await press(page, 'Clear');
  await findAddress(page, 'SA2 0ZZ', 'Orchard Rise', '5 Orchard Rise');
  await page.getByRole('button', { name: 'Go back' }).click();
  await destination.waitFor();
});

test('a delivery in Dublin has its restaurant’s menu, in euros', async ({ page }) => {
  await askForDelivery(page);
  await findAddress(page, 'D02 ZZ99', 'Weaver Lane', '8 Weaver Lane');
  await restaurant(page).click();
  await page.getByText('8 Weaver Lane, Dublin').filter({ visible: true }).waitFor();
  await page.getByText('€5.00').first().waitFor();
});

test('a delivery that nobody brings any more can go elsewhere', async ({
  page,
  services,
  clock,
}) => {
  const terms = services.world().deliveryTerms.R101;
  await askForDelivery(page);
  await findAddress(page, 'SA1 1AA', 'High Street', '12 High Street');
  await restaurant(page).click();
  const change = page.getByRole('button', { name: 'Change address' });
  await change.waitFor();
  terms.failure = { code: 'NO_DRIVER', message: 'Nobody is free.' };
  // The quote runs out.
  await clock.fastForward('11:00');
  await page.getByText(/no drivers are available/).waitFor();
  await change.click();
  await page.getByPlaceholder('Please enter your postcode').waitFor();
});

test('a page that the browser translates shows the new time of a delivery', async ({
  page,
  services,
  clock,
}) => {
  await askForDelivery(page);
  await findAddress(page, 'SA1 1AA', 'High Street', '12 High Street');
  await restaurant(page).click();
  await page.getByText('House Burger').first().waitFor();
  await page.getByText('20 – 35 mins').waitFor();
  // A translation puts elements of its own in place of all texts.
  await page.evaluate(() => {
    const walker = document.createTreeWalker(document.body, NodeFilter.SHOW_TEXT);
    const texts: Text[] = [];
    while (walker.nextNode()) texts.push(walker.currentNode as Text);
    for (const text of texts) {
      const translated = document.createElement('font');
      translated.textContent = text.data;
      text.replaceWith(translated);
    }
  });
  services.world().deliveryTerms.R101.minutes = { begin: 60, end: 75 };
  // The quote runs out.
  await clock.fastForward('11:00');
  await page.getByText('60 – 75 mins').waitFor();
});

test.describe(() => {
  test.use({ viewport: { width: 320, height: 568 } });

  test('the second of two quick taps chooses no address, no restaurant and no pick-up', async ({
    page,
    services,
    clock,
  }) => {
    // A live order would come first.
    services.world().orders.length = 0;
    await askForDelivery(page, signInAddress(services.world().members[0]));
    await tapTwice(page.getByText('12 High Street, Swansea'), clock);
    await restaurant(page).waitFor();

    await press(page, 'Clear');
    await typeInto(page.getByPlaceholder('Please enter your postcode'), 'SA2 0ZZ');
    await tapTwice(suggestion(page, 'Orchard Rise'), clock);
    await suggestion(page, '5 Orchard Rise').click();
    await tapTwice(page.getByText('Confirm location'), clock);
    await restaurant(page).waitFor();
  });
});
