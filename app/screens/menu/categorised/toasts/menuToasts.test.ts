import { LocationUtils } from '#/core/device/LocationUtils';
import type { MenuToastInputs } from '#/screens/menu/categorised/toasts/menuToasts';
import { findMenuToast } from '#/screens/menu/categorised/toasts/menuToasts';

import { createRestaurants } from '../../../../../sandbox/data/restaurants';

const [highStreet, closer] = createRestaurants();
const { latitude, longitude } = highStreet.geolocation;
const here = { latitude, longitude };
const farAway = { latitude: latitude + 0.05, longitude };
const distance = LocationUtils.distance(here, farAway);

const collect: MenuToastInputs = {
  modeType: 'ClickAndCollect',
  deliveryQuote: null,
  isQuoteRefused: false,
  selectedCustomerAddress: null,
  restaurantRefid: highStreet.refid,
  isRestaurantAvailable: true,
  isRestaurantClosed: false,
  restaurantGeoLocation: here,
  deviceLocation: here,
  hasLocationPermission: true,
  closestRestaurant: highStreet,
  deliveryAddressDistanceThreshold: 5000,
  collectAddressDistanceThreshold: 5000,
};
const deliver: MenuToastInputs = {
  ...collect,
  modeType: 'Delivery',
  selectedCustomerAddress: { postcode: 'SA1 1AA' },
  deliveryQuote: {
    id: 'Q1',
    validUntil: '2026-01-12T12:00:00Z',
    estimatedDuration: { begin: 'PT20M', end: 'PT35M' },
    deliveryFee: { amount: 2.5, posItemId: '9101' },
  },
};
const unlocated = { deviceLocation: undefined, hasLocationPermission: false };

test.each<[string, MenuToastInputs, string | undefined]>([
  ['a collection from nearby', collect, undefined],
  [
    'a phone not located yet',
    { ...collect, ...unlocated, hasLocationPermission: undefined },
    undefined,
  ],
  ['a refused location', { ...collect, ...unlocated }, 'LOCATION_PERMISSIONS_NOT_GRANTED'],
  [
    'a closed restaurant, whatever else holds',
    { ...collect, ...unlocated, isRestaurantClosed: true },
    'COLLECTION_UNAVAILABLE',
  ],
  [
    'no restaurant yet',
    { ...collect, restaurantRefid: undefined, isRestaurantAvailable: false },
    undefined,
  ],
  [
    'a restaurant exactly as far away as may be',
    { ...collect, deviceLocation: farAway, collectAddressDistanceThreshold: distance },
    undefined,
  ],
  [
    'one farther away, though another is closer',
    { ...collect, deviceLocation: farAway, closestRestaurant: closer },
    'COLLECT_ADDRESS_TOO_FAR_AWAY',
  ],
  [
    'another that is closer',
    { ...collect, closestRestaurant: closer },
    'COLLECT_NOT_CLOSEST_STORE',
  ],
  ['a delivery', { ...deliver, closestRestaurant: closer }, 'DELIVERY_FEES'],
  [
    'a delivery without a driver',
    { ...deliver, ...unlocated, deliveryQuote: null, isQuoteRefused: true },
    'DRIVER_UNAVAILABLE',
  ],
  [
    'a delivery that nobody knows the time of',
    { ...deliver, deliveryQuote: null },
    'DELIVERY_FEES',
  ],
  [
    'a delivery to nowhere yet',
    { ...deliver, selectedCustomerAddress: null, deliveryQuote: null },
    'DELIVERY_ADDRESS_MISSING',
  ],
  [
    'a delivery from far away',
    { ...deliver, deviceLocation: farAway },
    'DELIVERY_ADDRESS_TOO_FAR_AWAY',
  ],
])('%s', (_, inputs, id) => {
  expect(findMenuToast(inputs, false)?.id).toBe(id);
});

test('only the notice about fees can be closed', () => {
  expect(findMenuToast(deliver, true)).toBeUndefined();
  expect(findMenuToast({ ...collect, closestRestaurant: closer }, true)?.message).toBe(
    `Just so you know, we think ${closer.name} is closer to you. Would you like to order from there instead?`,
  );
});
