import type { Page } from 'playwright-core';

import { createRestaurants } from '../sandbox/data/restaurants';
import { median, type Measure } from './harness/figures';
import { openSlowPage } from './harness/openSlowPage';

const runs = 5;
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
  const small = await measureSearches(() => openSlowPage(browser, app));
  services.world().restaurants = createMarket(market);
  const large = await measureSearches(() => openSlowPage(browser, app));
  services.reset();
  return [
    { name, value: small, unit: 'ms' },
    { name: `the same among ${market} restaurants`, value: large, unit: 'ms' },
  ];
};

async function measureSearches(open: () => Promise<Page>) {
  const times: number[] = [];
  for (let run = 0; run < runs; run++) {
    const page = await open();
    await page.getByRole('tab', { name: 'More' }).click();
    await page.getByText('Find a restaurant').click();
    await page.getByPlaceholder('Enter a location').fill('London');
    const place = page.getByRole('menuitem', { name: 'London' });
    await place.waitFor();
    await page.waitForLoadState('networkidle');

    const start = Date.now();
    await place.click();
    await page.getByText('Select this restaurant').first().waitFor();
    times.push(Date.now() - start);
    await page.context().close();
  }
  return median(times);
}
