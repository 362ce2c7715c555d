import type { Page } from 'playwright-core';

import type { Control } from '../sandbox/control';
import { skipOnboarding } from '../scripts/helpers/chromium';
import { signInAddress } from '../scripts/helpers/signInAddress';
import { customerTest } from './harness/customerTest';

const CHECK_IN = '/dev/api/v3/baskets/W100234/recall';

const atTheCounter = {
  geolocation: { latitude: 51.6214, longitude: -3.9436 },
  permissions: ['geolocation'],
};

/** Opens the Orders tab of a member with one order to collect. */
async function openOrders(page: Page, services: Control) {
  await skipOnboarding(page);
  await page.goto(signInAddress(services.world().members[0]));
  await showOrders(page);
  await page.getByText('We think you’re here!').waitFor();
}

const showOrders = (page: Page) => page.getByRole('tab', { name: 'Orders' }).click();
const checkIn = (page: Page) => page.getByRole('button', { name: 'Check in' });

customerTest(
  'two presses at the counter check an order in once, and tell its number',
  async ({ page, services }) => {
    await openOrders(page, services);
    await checkIn(page).dblclick();
    await page.getByText('Check-in successful').waitFor();
    await page.getByText('#417', { exact: true }).waitFor();
    expect(services.requests(CHECK_IN)).toHaveLength(1);

    // The phone remembers it.
    await page.reload();
    await showOrders(page);
    await page.getByText('Check-in successful').waitFor();
  },
  atTheCounter,
);

customerTest(
  'a check-in that loses its connection can be tried again once that is back',
  async ({ page, services }) => {
    await openOrders(page, services);
    await page.context().setOffline(true);
    await page.getByText('Close').click();
    await checkIn(page).click();
    await page.getByText('we haven’t taken payment').waitFor();
    await page.context().setOffline(false);
    await page.getByText('Confirm').click();
    await checkIn(page).click();
    await page.getByText('Check-in successful').waitFor();
  },
  atTheCounter,
);

customerTest(
  'an app that was closed during a check-in shows what came of it',
  async ({ page, services }) => {
    await openOrders(page, services);
    services.addFault({ path: CHECK_IN, delay: 60_000 });
    await checkIn(page).click();
    await page.reload();
    await showOrders(page);
    // The restaurant never heard of it.
    await checkIn(page).click();
    await page.getByText('Check-in successful').waitFor();
  },
  atTheCounter,
);
