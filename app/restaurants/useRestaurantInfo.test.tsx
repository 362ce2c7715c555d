import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { store } from '#/core/globalStore/store';
import { setLocalisedRefid } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import type { ModeType } from '#/orderState/orderTypes';
import {
  getIsUnavailableModalShown,
  getIsUserFirstRestaurantSelection,
  resetUserRestaurantSelection,
} from '#/restaurants/restaurantSelectionFlags';
import { useRestaurantInfo } from '#/restaurants/useRestaurantInfo';

import { syncedConfig } from '../../jest/syncedConfig';
import { createRestaurants } from '../../sandbox/data/restaurants';

const restaurants = createRestaurants();

function openScreen(collect = 'true') {
  const features = { enableMenuStateSaving: 'true', collect };
  useFeaturesStore.getState().setFeatures(features);
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <ConfigContext value={syncedConfig({}, features)}>{children}</ConfigContext>
    </Provider>
  );
  return renderHook(useRestaurantInfo, { wrapper }).result;
}

function orderFrom(refid: string, modeType: ModeType) {
  const restaurant = restaurants.find((each) => each.refid === refid);
  if (restaurant) useRestaurantsStore.getState().setRestaurant(modeType, restaurant, 1e9);
  setLocalisedRefid(modeType, refid);
  useOrderModeAndServiceTypeStore.getState().setModeType(modeType);
}

test('a restaurant takes orders in the modes that it offers, once it can be paid', () => {
  const info = openScreen();
  const isAvailable = (refid: string, modeType: ModeType) => {
    act(() => orderFrom(refid, modeType));
    return info.current.isRestaurantAvailable;
  };
  const [collect, deliver] = ['ClickAndCollect', 'Delivery'] as const;

  expect(isAvailable('R107', deliver)).toBe(true);
  expect(info.current.restaurantGeoLocation).toEqual({ latitude: 55.9757, longitude: -3.1707 });
  expect(isAvailable('R107', collect)).toBe(false);
  expect(isAvailable('R103', deliver)).toBe(false);
  expect(isAvailable('R103', collect)).toBe(true);
  expect(isAvailable('R108', collect)).toBe(false);
  expect(info.current.isRestaurantClosed).toBe(false);
  expect(isAvailable('R106', collect)).toBe(true);
  expect(info.current.isRestaurantClosed).toBe(true);
});

test.each([
  ['the first choice', 'true', [false, true]],
  ['that nothing can be ordered', 'false', [true, false]],
])('%s counts as met', async (_, collect, pending) => {
  await resetUserRestaurantSelection();
  openScreen(collect);
  await waitFor(async () =>
    expect([await getIsUserFirstRestaurantSelection(), await getIsUnavailableModalShown()]).toEqual(
      pending,
    ),
  );
});
