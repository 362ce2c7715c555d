import { act, renderHook } from '@testing-library/react-native';

import { sdkCalls } from '#/core/platform/sdkCalls';
import { useLoadRestaurantDetails } from '#/restaurants/restaurantFetchHooks';
import { useRestaurantsStore } from '#/restaurants/restaurantsStore';

import { deliveryServices } from '../../jest/deliveryServices';
import type { Fault } from '../../sandbox/control';
import type { Sandbox } from '../../sandbox/sandbox';
import { startSandbox } from '../../sandbox/testServer';

let sandbox: Sandbox;

beforeAll(async () => {
  sandbox = await startSandbox();
});
beforeEach(() => void (sdkCalls.length = 0));
afterAll(() => sandbox.close());

test.each<[string, Fault['answer']]>([
  ['an error', { body: { errors: [{ message: 'No delivery today' }], data: null } }],
  ['no restaurant', { body: { data: { searchRestaurants: [] } } }],
])('%s leaves the delivery record of before', async (_, answer) => {
  const { result } = renderHook(useLoadRestaurantDetails, {
    wrapper: deliveryServices(sandbox),
  });
  const search = { refid: 'R101', location: { lat: 51.62, lon: -3.94 } };
  const load = () => act(() => result.current.loadDeliveryRestaurantInfo({ search }));
  const stored = () => useRestaurantsStore.getState().getDeliveryRestaurantByRefid('R101');
  await load();
  const before = stored();
  expect(before?.deliveryQuote?.success).toBeTruthy();

  sandbox.control.addFault({ path: '/dev/graphql/delivery', answer });
  await load();
  expect(stored()).toBe(before);
  expect(JSON.stringify(sdkCalls)).toContain('DeliveryRestaurantLoadRequestFail');
});
