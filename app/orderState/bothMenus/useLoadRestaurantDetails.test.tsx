import { act, renderHook } from '@testing-library/react-native';

import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { useLoadRestaurantDetails } from '#/orderState/bothMenus/useLoadRestaurantDetails';

import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';
import type { Fault } from '../../../sandbox/control';

const sandbox = openServices();

beforeEach(() => void (sdkCalls.length = 0));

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
