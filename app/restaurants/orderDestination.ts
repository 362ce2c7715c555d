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

/** Makes the address that the customer looks at the order's own, together with a new restaurant. */
export function replaceOrderDestination() {
  updateStore({ orderDestination: null });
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
