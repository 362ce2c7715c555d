import { renderHook } from '@testing-library/react-native';

import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { useServiceTypeHours } from '#/ordering/restaurant/useServiceTypeHours';
import { useLocalisedRestaurantsStore } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';

import { createRestaurants } from '../../../sandbox/data/restaurants';

const [aroundTheClock, byDay] = createRestaurants();

afterEach(() => jest.useRealTimers());

test.each([
  ['with none to collect from', aroundTheClock, undefined, 'Open today'],
  ['with a shut one to collect from', aroundTheClock, byDay, 'Open today'],
  ['with an open one to collect from', byDay, aroundTheClock, 'Closed'],
  ['with none that delivers', undefined, aroundTheClock, ''],
])('a delivery goes by the restaurant that delivers, %s', (_, delivers, hands, timeMessage) => {
  jest.useFakeTimers({ now: new Date('2026-03-04T22:30:00Z') });
  useFeaturesStore.getState().setFeatures({ enableMenuStateSaving: 'true' });
  useOrderModeAndServiceTypeStore.getState().setModeType('Delivery');
  const { setRestaurant } = useRestaurantsStore.getState();
  if (delivers) setRestaurant('Delivery', delivers, Infinity);
  if (hands) setRestaurant('ClickAndCollect', hands, Infinity);
  const chosen = useLocalisedRestaurantsStore.getState();
  chosen.setLocalisedDeliveryRestaurant(delivers?.refid ?? null);
  chosen.setLocalisedCollectRestaurant(hands?.refid ?? null);

  const { result } = renderHook(() => useServiceTypeHours('Delivery'));
  expect(result.current).toMatchObject({ isOpen: timeMessage === 'Open today', timeMessage });
});
