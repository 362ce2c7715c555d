import { store } from '#/core/globalStore/store';
import { getNearbyRestaurants } from '#/orderState/oneMenu/marketRestaurants';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import { getAllRestaurants, getRestaurantDetails } from '#/restaurants/restaurantLoaders';

import { openServices } from '../../jest/openServices';
import { wifiLogInPage } from '../../sandbox/control';
import type { Fault } from '../../sandbox/control';

const API = '/dev/api/v3/restaurants';

const sandbox = openServices();

test('restaurants nearby are those of the loaded list, nearest first', async () => {
  const here = [51.6157, -3.9349] as const;
  expect(await getNearbyRestaurants(...here)).toEqual([]);

  const all = await getAllRestaurants();
  if (!(all instanceof Map)) throw new Error(all.error);
  all.delete('R101');
  store.dispatch(restaurantsSlice.setRestaurants(all));

  const [nearest, ...others] = Object.values(await getNearbyRestaurants(...here));
  expect(nearest).toMatchObject({ refid: 'R102', name: 'Marina Quay', distance: 0 });
  expect(others).toHaveLength(all.size - 1);
});

test('a restaurant with a wrong record costs nobody the others', async () => {
  const [{ hours: week, ...first }, second, third, ...others] = sandbox.control.world().restaurants;
  const hours = week.map((entry) => ({ ...entry, monday: { open: '10:30', close: 2200 } }));
  const body = [null, { ...first, hours }, { ...second, hours: null }, { refid: third.refid }];
  sandbox.control.addFault({ path: API, answer: { body: [...body, ...others] } });

  const all = await getAllRestaurants();
  if (!(all instanceof Map)) throw new Error(all.error);
  expect([...all.keys()]).toEqual([first, ...others].map(({ refid }) => refid));
  const { monday, tuesday } = all.get(first.refid)?.hours[0] ?? {};
  expect([monday, tuesday]).toEqual([null, week[0].tuesday]);
});

test('the details hold the hours by kind and the partners that deliver', async () => {
  const details = await getRestaurantDetails('R102');
  expect(details).toMatchObject({
    info: { refid: 'R102' },
    agregators: { ubereats: false, deliveroo: true, justeat: true },
  });
  expect(details).toHaveProperty('hours', expect.any(Map));
});

test('a refid from a link reaches no other path', async () => {
  await getRestaurantDetails('../members?x=1');
  expect(sandbox.control.requests('/dev/api/v3/members')).toEqual([]);
});

test.each<[string, Omit<Fault, 'path'>, string]>([
  ['no network', { drop: 'request' }, '500.error'],
  ['an error without a message', { answer: { status: 500, body: { code: 7 } } }, '500.error'],
  ['a message in a good answer', { answer: { body: { message: '404.none' } } }, '404.none'],
  ['a log-in page', { answer: wifiLogInPage }, 'global.accessDenied'],
])('%s is a failure', async (_, fault, error) => {
  sandbox.control.addFault({ path: API, ...fault, times: 3 });
  expect(await getAllRestaurants()).toEqual({ error });
  expect(await getNearbyRestaurants(1, 2)).toEqual({ error });
  expect(await getRestaurantDetails('R101')).toEqual({ error });
});
