import type { BrowserContextOptions } from 'playwright-core';

import { skipOnboarding } from '../scripts/helpers/chromium';
import { signInAddress } from '../scripts/helpers/signInAddress';
import { customerTest } from './harness/customerTest';

const at = (latitude: number, longitude: number, height: number): BrowserContextOptions => ({
  viewport: { width: 320, height },
  geolocation: { latitude, longitude },
  permissions: ['geolocation'],
});

customerTest(
  'a question that is higher than the screen can be answered',
  async ({ page, services }) => {
    await skipOnboarding(page);
    await page.goto(signInAddress(services.world().members[0]));
    await page.getByRole('tab', { name: 'Orders' }).click();
    await page.getByRole('button', { name: 'Check in' }).click();
    await page.getByRole('button', { name: 'Yes, check in!' }).click();
    await page.getByText('Check-in successful').waitFor();
  },
  // London, while the order waits in Swansea.
  at(51.5148, -0.1334, 320),
);

customerTest(
  'the chosen restaurant lies on top of the map, also where the customer stands',
  async ({ page }) => {
    await page.goto('/');
    await page.getByText('Use my location').click();
    await page.getByRole('button', { name: '1, High Street' }).click();
  },
  at(51.6214, -3.9436, 568),
);
