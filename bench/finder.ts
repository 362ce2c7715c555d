import type { Page } from '@playwright/test';

import { createRestaurants } from '../sandbox/data/restaurants';
import { typeInto } from '../e2e/harness/customerSteps';
import { median, type Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';

const runs = 7;
const market = 900;

/** The sample restaurants over and over under other ids, each time out of reach further north. */
function createMarket(size: number) {
  const samples = createRestaurants();
  return Array.from({ length: size }, (_, index) => {
    const restaurant = samples[index % samples.length];
    const round = Math.floor(index / samples.length);
    const { latitude, longitude } = restaurant.geolocation;
    return {
      ...restaurant,
      refid: `${restaurant.refid}${round || ''}`,
      geolocation: { latitude: latitude + round / 5, longitude },
    };
  });
}

/** How soon a place that was picked has its restaurants, in a small market and in a large one. */
export const measureFinder: Measure = async ({ browser, app, services }) => {
  const name = 'finder: from a place to the first card';
  const small: number[] = [];
  const large: number[] = [];
  // In turns, so that a machine which gets busier slows down both.
  for (let run = 0; run < runs; run++) {
    services.reset();
    small.push(await measureSearch(await openSlowPage(browser, app)));
    services.world().restaurants = createMarket(market);
    large.push(await measureSearch(await openSlowPage(browser, app)));
  }
  services.reset();
  return [
    { name, value: median(small), unit: 'ms' },
    { name: `the same among ${market} restaurants`, value: median(large), unit: 'ms' },
  ];
};

async function measureSearch(page: Page) {
  await page.getByRole('tab', { name: 'More' }).click();
  await page.getByText('Find a restaurant').click();
  await typeInto(page.getByPlaceholder('Enter a location'), 'London');
  const place = page.getByRole('menuitem', { name: 'London' });
  await place.waitFor();
  await page.waitForLoadState('networkidle');

  const start = Date.now();
  await place.click();
  await page.getByText('Select this restaurant').first().waitFor();
  const time = Date.now() - start;
  await page.context().close();
  return time;
}
