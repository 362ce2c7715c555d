import type { Page } from '@playwright/test';

import type { Control } from '../../sandbox/control';
import { openAsMember, openLink, press } from './customerSteps';

/** The gateway's sheet. */
export const inSheet = (page: Page) => page.frameLocator('iframe');

export const payInSheet = (page: Page) =>
  inSheet(page).getByRole('button', { name: 'Pay', exact: true }).click();

/** As a member whom the services are given for, else in the running session. */
const open = (page: Page, link: string, services?: Control) =>
  services ? openAsMember(page, services, link) : openLink(page, link);

export async function goToCollectCheckout(page: Page, services?: Control) {
  const product = 'doduzar://menu/product/1003?modeType=ClickAndCollect&refid=R101';
  await open(page, product, services);
  await press(page, /Add to basket/);
  await press(page, 'No, thanks');
  await page.getByRole('radio', { name: 'Take away' }).click();
  await press(page, 'Select');
  await press(page, /View Basket/);
  await press(page, /Go to checkout/);
  await press(page, 'No, thanks');
}

/** To the page of a burger that is delivered. */
export async function startDelivery(page: Page, services?: Control) {
  await open(page, 'doduzar://delivery/menu/product/1003', services);
  await page.getByText('12 High Street, Swansea').first().click();
  await press(page, 'Select this restaurant');
  await page.getByRole('heading', { name: 'Make it yours' }).waitFor();
}

export async function goToDeliveryCheckout(page: Page, services?: Control) {
  await startDelivery(page, services);
  await press(page, 'Increase quantity');
  await press(page, /Add to basket/);
  await press(page, 'No, thanks');
  await press(page, /View Basket/);
  await press(page, /Go to checkout/);
}

/** From the orders, with the basket as it is. */
export async function returnToCheckout(page: Page) {
  await page.getByRole('tab', { name: 'Menu' }).click();
  await press(page, /View Basket/);
  await press(page, /Go to checkout/);
  const bagOrForm = page.getByText(/Need a bag\?|Pay by Google Pay/).filter({ visible: true });
  await bagOrForm.first().waitFor();
  if (await page.getByText('Need a bag?').isVisible()) await press(page, 'No, thanks');
}

export async function pressPayNow(page: Page) {
  await page.getByText('Pay by Google Pay').filter({ visible: true }).click();
  await press(page, 'Pay now');
}

/** Pays at the checkout, where a way to pay is chosen, and waits for the restaurant's yes. */
export async function payNow(page: Page) {
  await press(page, 'Pay now');
  await payInSheet(page);
  await page.getByText('Got it! Order successful').waitFor();
}
