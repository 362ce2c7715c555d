import type { BrowserContextOptions } from '@playwright/test';

import { openAsMember } from './harness/customerSteps';
import { test } from './harness/test';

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
});
