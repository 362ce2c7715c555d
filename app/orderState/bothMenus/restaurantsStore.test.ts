import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import type { ModeType } from '#/orderState/orderTypes';

import { createRestaurants } from '../../../sandbox/data/restaurants';

const [first, second] = createRestaurants();
const HOUR = 60 * 60 * 1000;

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('a record goes when it is too old itself, at the next store of its mode', () => {
  const { setRestaurant, getCollectRestaurantByRefid, getDeliveryRestaurantByRefid } =
    useRestaurantsStore.getState();
  const held = () => [
    getCollectRestaurantByRefid(first.refid)?.name,
    getDeliveryRestaurantByRefid(first.refid)?.name,
  ];
  const store = (mode: ModeType, restaurant = second) => setRestaurant(mode, restaurant, 24 * HOUR);

  store('Delivery', first);
  jest.advanceTimersByTime(23 * HOUR);
  store('ClickAndCollect', first);
  jest.advanceTimersByTime(HOUR);

  store('ClickAndCollect');
  expect(held()).toEqual([first.name, first.name]);
  store('Delivery');
  expect(held()).toEqual([first.name, undefined]);
  jest.advanceTimersByTime(23 * HOUR);
  store('Delivery');
  expect(held()).toEqual([first.name, undefined]);
  store('ClickAndCollect');
  expect(held()).toEqual([undefined, undefined]);
});
