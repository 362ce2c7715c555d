import type { Page } from 'playwright-core';

import type { Control } from '../../sandbox/control';
import { skipOnboarding } from '../../scripts/helpers/chromium';
import { signInAddress } from '../../scripts/helpers/signInAddress';
import { openLink, press } from './customerSteps';

/** The gateway's sheet. */
export const inSheet = (page: Page) => page.frameLocator('iframe');

export const payInSheet = (page: Page) =>
  inSheet(page).getByRole('button', { name: 'Pay', exact: true }).click();

export async function signIn(page: Page, services: Control) {
  await skipOnboarding(page);
  await page.goto(signInAddress(services.world().members[0]));
  await page.getByRole('tab', { name: '1 Orders' }).waitFor();
  // The next address starts the app anew, and has to find the member on the phone.
  await page.waitForLoadState('networkidle');
}

/** Opens a link in the running session, or as a member whom the services are given for. */
async function openAsMember(page: Page, link: string, services?: Control) {
  if (!services) return openLink(page, link);
  await skipOnboarding(page);
  const address = signInAddress(services.world().members[0]);
  await page.goto(`${address}&link=${encodeURIComponent(link)}`);
}

export async function goToCollectCheckout(page: Page, services?: Control) {
  const product = 'doduzar://menu/product/1003?modeType=ClickAndCollect&refid=R101';
  await openAsMember(page, product, services);
  await press(page, /Add to basket/);
  await press(page, 'No, thanks');
  await page.getByRole('radio', { name: 'Take away' }).click();
  await press(page, 'Select');
  await press(page, /View Basket/);
  await press(page, /Go to checkout/);
  await press(page, 'No, thanks');
}

export async function goToDeliveryCheckout(page: Page, services?: Control) {
  await openAsMember(page, 'doduzar://delivery/menu/product/1003', services);
  await page.getByText('12 High Street, Swansea').first().click();
  await press(page, 'Select this restaurant');
  await press(page, 'Increase quantity');
  await press(page, /Add to basket/);
  await press(page, 'No, thanks');
  await press(page, /View Basket/);
  await press(page, /Go to checkout/);
}

/** Pays at the checkout, where a way to pay is chosen, and waits for the restaurant's yes. */
export async function payNow(page: Page) {
  await press(page, 'Pay now');
  await payInSheet(page);
  await page.getByText('Got it! Order successful').waitFor();
}
