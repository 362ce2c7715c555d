import { buildActiveMenu } from '#/menu/buildMenu';
import { restaurantForDisplay } from '#/restaurants/decorateRestaurant';

import { createRestaurants } from '../sandbox/data/restaurants';
import { fillBasket } from './fullBasket';
import { createLargeMenu } from './largeMenu';

const samples = createRestaurants();
const restaurants = Array.from({ length: 900 }, (_, index) => samples[index % samples.length]);
const menu = createLargeMenu(400);

/** Work that holds up the screen while it lasts, by the name of its row in the table. */
const work: Record<string, () => void> = {
  'opening hours of 900 restaurants': () => restaurants.forEach(restaurantForDisplay),
  'adding to a basket of 50 lines': fillBasket(),
  'arranging a menu of 400 products': () => buildActiveMenu(menu),
};

/** What each takes the first time, which is the one that a customer waits for. */
const times = Object.entries(work).map(([name, run]) => {
  const start = performance.now();
  run();
  return { name, value: performance.now() - start };
});

Object.assign(globalThis, { times });
