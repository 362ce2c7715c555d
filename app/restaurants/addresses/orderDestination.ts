import {
  beginAddressSearch,
  beginLocating,
  beginRestaurantSearch,
} from '#/restaurants/addresses/addressRequests';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { withOrderDestination } from '#/restaurants/addresses/slices/destinationSlice';

const { getState: readStore, setState: updateStore } = useFindRestaurantStore;

/**
 * Address and position of the current delivery order, even while the customer looks at others.
 * Without such an order, those chosen in the search.
 */
export function getOrderDestination() {
  const store = readStore();
  const { selectedCustomerAddress, userGeoLocation } = store.orderDestination ?? store;
  return { address: selectedCustomerAddress, position: userGeoLocation };
}

/**
 * Remembers the address that the customer is looking at. Returns a function that makes it the
 * order's own, to call when the restaurant that delivers there is ready.
 */
export function holdNewDestination() {
  const { selectedCustomerAddress, deliveryAddress, userGeoLocation } = readStore();
  return () =>
    updateStore({
      selectedCustomerAddress,
      deliveryAddress,
      userGeoLocation,
      orderDestination: null,
    });
}

/** Brings back the order's address when the customer ends a search without a new order. */
export function restoreOrderDestination() {
  const { orderDestination } = readStore();
  if (!orderDestination) return;
  beginAddressSearch();
  beginRestaurantSearch();
  beginLocating();
  updateStore(withOrderDestination(orderDestination));
}
