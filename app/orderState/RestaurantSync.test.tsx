import { render, waitFor } from '@testing-library/react-native';

import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { store } from '#/core/globalStore/store';
import { getUserCountryCode } from '#/core/market/country';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import { RestaurantSync } from '#/orderState/RestaurantSync';

import { deliveryServices } from '../../jest/deliveryServices';
import { openServices } from '../../jest/openServices';
import { createRestaurants } from '../../sandbox/data/restaurants';

const sandbox = openServices();

test('an app that was closed on the way abroad opens in the country of its restaurant', async () => {
  const [highStreet] = createRestaurants();
  store.dispatch(restaurantsSlice.setActiveRestaurant(highStreet));
  useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode: 'IE' });
  render(<RestaurantSync />, { wrapper: deliveryServices(sandbox) });
  await waitFor(() => expect(getUserCountryCode()).toBe('GB'));
});
