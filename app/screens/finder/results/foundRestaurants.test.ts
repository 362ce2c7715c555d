import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import {
  filterRestaurants,
  getNearby,
  getSliderDistances,
} from '#/screens/finder/results/foundRestaurants';

import { createRestaurants } from '../../../../sandbox/data/restaurants';

const MILE = 1609.344;

/** The sample restaurants of those ids, one mile apart unless told otherwise. */
function found(refids: string[], miles = refids.map((_, index) => index + 1)): RestaurantRecord[] {
  const all = createRestaurants();
  return refids.flatMap((refid, index) => {
    const restaurant = all.find((each) => each.refid === refid);
    return restaurant ? [{ ...restaurant, distance: miles[index] * MILE }] : [];
  });
}

const names = (restaurants: { refid: string }[]) => restaurants.map(({ refid }) => refid);

test('nothing beyond five miles is shown, give or take half a metre', () => {
  const atFiveMiles = found(['R101', 'R102'], [5 + 0.4 / MILE, 5 + 0.6 / MILE]);
  expect(names(getNearby(atFiveMiles, Date.now()))).toEqual(['R101']);
});

test.each([
  [5, [], ['R113', 'R114', 'R116']],
  [2, [], ['R113', 'R114']],
  [5, ['Drive Thru'], ['R114', 'R116']],
  [5, ['Drive Thru', 'Free Wifi'], ['R116']],
])('within %d miles with %j', (miles, facilities, shown) => {
  const nearby = getNearby(found(['R113', 'R114', 'R116']), Date.now());
  expect(names(filterRestaurants(nearby, miles, facilities))).toEqual(shown);
});

test.each([
  ['R112', ['Justeat', 'Deliveroo', 'Uber']],
  ['R102', ['Justeat', 'Deliveroo', undefined]],
  ['R113', []],
])('%s is delivered by %j', (refid, partners) => {
  const [{ aggregators }] = getNearby(found([refid]), Date.now());
  expect(aggregators.map((partner) => partner?.name)).toEqual(partners);
});

test.each([
  ['three restaurants', [1.2, 3.4, 6], { min: 1.2, max: 5 }],
  ['a single one', [1.2], undefined],
  ['one at the very place', [0, 3.4], undefined],
  ['none within reach', [6, 7], undefined],
])('the slider for %s', (_, miles, ends) => {
  const restaurants = found(['R101', 'R102', 'R103'].slice(0, miles.length), miles);
  const slider = getSliderDistances(restaurants);
  expect(slider && { ...slider, min: Number(slider.min.toFixed(3)) }).toEqual(ends);
});
