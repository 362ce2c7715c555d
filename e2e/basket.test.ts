import type { Page } from '@playwright/test';

import { skipOnboarding } from '../scripts/helpers/chromium';
import { openLink, press, tapTwice, typeInto } from './harness/customerSteps';
import { expect, test } from './harness/test';

test('recommendations stay under the finger while the basket grows', async ({ page }) => {
  await skipOnboarding(page);
  await openLink(page, 'doduzar://menu?modeType=ClickAndCollect&refid=R101');
  await page.getByText('House Burger').first().waitFor();
  await openLink(page, 'doduzar://menu/product/?posItemIds=[1501,1002]&add');

  const title = page.getByText('People also added');
  await title.waitFor();
  const place = await title.boundingBox();
  await page.getByRole('button', { name: /^Add / }).first().click();
  await page.getByRole('button', { name: /^3.*Go to checkout/ }).waitFor();
  expect(await title.boundingBox()).toEqual(place);
});

test('two quick taps on "View Basket" don’t skip the basket', async ({ page }) => {
  await skipOnboarding(page);
  await openLink(page, 'doduzar://menu?modeType=ClickAndCollect&refid=R101');
  await page.getByText('House Burger').first().waitFor();
  await openLink(page, 'doduzar://menu/product/1003?add');
  await page.getByRole('button', { name: /Go to checkout/ }).waitFor();
  await page.getByRole('button', { name: /back/i }).click();
  await page.getByRole('button', { name: /View Basket/ }).dblclick();
  // A screen that the second tap opened would cover this button.
  await page.getByRole('button', { name: 'Remove' }).click();
});

test('the second of two quick taps adds one more, but removes nothing else', async ({
  page,
  clock,
}) => {
  await skipOnboarding(page);
  await openLink(page, 'doduzar://menu?modeType=ClickAndCollect&refid=R101');
  await page.getByText('House Burger').first().waitFor();
  await openLink(page, 'doduzar://menu/product/?posItemIds=[1002,1003]&add');
  const button = (name: RegExp) => page.getByRole('button', { name });

  await tapTwice(button(/^Increase quantity of Double/), clock);
  await button(/^4.*Go to checkout/).waitFor();
  // The other product has the same height, and is under the finger by then.
  await tapTwice(button(/^Remove Double/), clock);
  await button(/^1.*Go to checkout/).waitFor();
});

test('another restaurant costs the basket only after a yes', async ({ page }) => {
  const inBasket = page.getByText('Smokestack Burger').filter({ visible: true });
  const chooseIn = async (place: string) => {
    await press(page, 'Change restaurant');
    await typeInto(page.getByPlaceholder('Enter a location'), place);
    await page.getByRole('menuitem', { name: place }).click();
    await press(page, 'Select this restaurant');
  };
  await skipOnboarding(page);
  await openLink(page, 'doduzar://menu?modeType=ClickAndCollect&refid=R101');
  await page.getByText('House Burger').first().waitFor();
  await openLink(page, 'doduzar://menu/product/1003?add');
  await chooseIn('Swansea');
  await inBasket.first().waitFor();

  await chooseIn('Dublin');
  await press(page, 'Back to my order');
  await press(page, 'Go back');
  await inBasket.first().waitFor();

  await chooseIn('Dublin');
  await press(page, 'Yes clear my order');
  await page.getByText('Liffey Corner').filter({ visible: true }).first().waitFor();
  expect(await inBasket.count()).toBe(0);
});

const soldOn = (daysOfTheWeek: number[]) => ({
  schedules: [{ daysOfTheWeek, timings: [{ start: '00:00:00', end: '23:59:59' }] }],
  maxQuantity: 2,
});

async function leaveAndReturn(page: Page) {
  for (const state of ['hidden', 'visible']) {
    await page.evaluate((visibilityState) => {
      Object.defineProperty(document, 'visibilityState', {
        value: visibilityState,
        configurable: true,
      });
      document.dispatchEvent(new Event('visibilitychange'));
    }, state);
  }
}

test('an extra whose time is over says so, and is offered no more', async ({ page, services }) => {
  const menu = services.world().menus.R101.ClickAndCollect;
  const dip = menu.file.items.find(({ name }) => name === 'Garlic Mayo Dip')!;
  dip.disruptiveValue = soldOn([0, 1, 2, 3, 4, 5, 6]);
  const press = (name: string | RegExp) => page.getByRole('button', { name }).last().click();
  const offeredDip = page.getByRole('dialog').getByText(dip.name);

  await skipOnboarding(page);
  await openLink(page, 'doduzar://menu/product/1003?refid=R101&modeType=ClickAndCollect');
  await press(/Add to basket/);
  await offeredDip.click();
  await press('Increase quantity');
  expect(await page.getByRole('button', { name: 'Increase quantity' }).last().isDisabled()).toBe(
    true,
  );
  await press('Add to order');
  await page.getByRole('radio', { name: 'Take away' }).click();
  await press('Select');
  await press(/View Basket/);
  await page.getByRole('button', { name: /^3.*Go to checkout/ }).waitFor();

  dip.disruptiveValue = soldOn([]);
  menu.lastModified = new Date();
  await leaveAndReturn(page);
  await page.getByText('This item is not available, please remove it').waitFor();
  await press(/Go to checkout/);
  await page.getByText('Some items in your basket can’t be ordered right now').waitFor();

  await openLink(page, 'doduzar://menu/product/1003');
  await press(/Add to basket/);
  await page.getByRole('dialog').getByText('Fries').waitFor();
  expect(await offeredDip.count()).toBe(0);
});
