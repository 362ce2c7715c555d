import { render, waitFor } from '@testing-library/react-native';

import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { store } from '#/core/globalStore/store';
import { getUserCountryCode } from '#/core/market/country';
import { setActiveRestaurant } from '#/orderState/oneMenu/restaurantsSlice';
import { RestaurantInForce } from '#/orderState/RestaurantInForce';

import { createRestaurants } from '../../sandbox/data/restaurants';

test('an app that was closed on the way abroad opens in the country of its restaurant', async () => {
  const [highStreet] = createRestaurants();
  store.dispatch(setActiveRestaurant(highStreet));
  useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode: 'IE' });
  render(<RestaurantInForce />);
  await waitFor(() => expect(getUserCountryCode()).toBe('GB'));
});
