import { act, renderHook } from '@testing-library/react-native/pure';
import type { PropsWithChildren } from 'react';
import { useSelector } from 'react-redux';

import { basketSelectors } from '#/basket/basketSelectors';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { persistor, store } from '#/core/globalStore/store';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';
import { findInMarket } from '#/orderState/marketRestaurants';
import { MenuProviderAdapter } from '#/orderState/MenuProviderAdapter';
import { useMigrations } from '#/orderState/migration/useMigrations';
import type { ModeType } from '#/orderState/orderTypes';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { useSearchByText } from '#/restaurants/search/useSearchByText';

import { deliveryServices } from '../../jest/deliveryServices';
import { switchApps } from '../../jest/switchApps';
import type { Sandbox } from '../../sandbox/sandbox';

export { persistor, store };

/** The product by which the tests tell menus apart. */
export const BURGER = '1001';

/** What a screen makes of the restaurants, the menu and the basket. */
function useScreen() {
  const restaurants = useRestaurantsAdapter();
  const { migrateLocalisedData } = useMigrations();
  const { products } = useV10MenuAdapter();
  const basket = useSelector(basketSelectors.getBasketItems);
  const findByText = useSearchByText(findInMarket);
  return {
    restaurants,
    findByText,
    migrateLocalisedData,
    shown: {
      restaurant: restaurants.restaurant?.name,
      burger: products.find(({ posItemId }) => String(posItemId) === BURGER)?.name,
      inBasket: basket.length,
    },
  };
}

/**
 * Opens a screen of an app that keeps a restaurant for each order mode, or only one. `isSynced` is
 * the synced feature, which testers can override.
 */
export function openRestaurantsScreen(sandbox: Sandbox, isSaving: boolean, isSynced = isSaving) {
  const features = { enableMenuStateSaving: `${isSaving}` };
  useFeaturesStore.getState().setFeatures({ enableMenuStateSaving: `${isSynced}` });
  const leaveAndReturn = switchApps();
  const Services = deliveryServices(sandbox, features);
  const wrapper = ({ children }: PropsWithChildren) => (
    <Services>
      <MenuProviderAdapter>{children}</MenuProviderAdapter>
    </Services>
  );
  const { result, unmount } = renderHook(useScreen, { wrapper });
  return {
    screen: result,
    close: unmount,
    leaveAndReturn,
    choose: (refid: string, modeType?: ModeType) =>
      act(() => result.current.restaurants.setRestaurantMenu(refid, modeType)),
  };
}
