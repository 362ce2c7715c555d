import type { BrowserContextOptions } from '@playwright/test';

import { goToCollectCheckout } from './harness/checkoutSteps';
import { openAsMember, press } from './harness/customerSteps';
import { expect, test } from './harness/test';

const at = (latitude: number, longitude: number, height: number): BrowserContextOptions => ({
  viewport: { width: 320, height },
  geolocation: { latitude, longitude },
  permissions: ['geolocation'],
});

test.describe(() => {
  // London, while the order waits in Swansea.
  test.use(at(51.5148, -0.1334, 320));

  test('a question that is higher than the screen can be answered', async ({ page, services }) => {
    await openAsMember(page, services);
    await page.getByRole('tab', { name: 'Orders' }).click();
    await page.getByRole('button', { name: 'Check in' }).click();
    await page.getByRole('button', { name: 'Yes, check in!' }).click();
    await page.getByText('Check-in successful').waitFor();
  });
});

test.describe(() => {
  test.use(at(51.6214, -3.9436, 568));

  test('the chosen restaurant lies on top of the map, also where the customer stands', async ({
    page,
  }) => {
    await page.goto('/');
    await page.getByText('Use my location').click();
    await page.getByRole('button', { name: '1, High Street' }).click();
  });

  test('whoever pays without a way to pay sees what is missing', async ({ page, services }) => {
    await goToCollectCheckout(page, services);
    await press(page, 'Pay now');
    await expect(page.getByText('Please select a payment method')).toBeInViewport();
  });
});
