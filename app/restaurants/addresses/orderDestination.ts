import {
  beginAddressSearch,
  beginLocating,
  beginRestaurantSearch,
} from '#/restaurants/addresses/addressRequests';
import {
  nothingElsewhere,
  useFindRestaurantStore,
} from '#/restaurants/addresses/findRestaurantStore';

const { getState: readStore, setState: updateStore } = useFindRestaurantStore;

/**
 * Address and position of the running delivery, whatever the customer is looking at. Without such an
 * order, those chosen in the search.
 */
export function getOrderDestination() {
  const store = readStore();
  const { selectedCustomerAddress, userGeoLocation } = store.orderDestination ?? store;
  return { address: selectedCustomerAddress, position: userGeoLocation };
}

/**
 * Holds on to the address that the customer is looking at. What it gives makes that the order's own,
 * for when the restaurant that delivers there is ready.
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

/** Gives the search back the order's address; for whoever leaves other addresses without an order. */
export function restoreOrderDestination() {
  const { orderDestination } = readStore();
  if (!orderDestination) return;
  beginAddressSearch();
  beginRestaurantSearch();
  beginLocating();
  updateStore({ ...orderDestination, ...nothingElsewhere });
}
