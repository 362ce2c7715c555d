import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { createEventTracking } from '#/core/analytics/createEventTracking';
import { EventTrackingContext } from '#/core/analytics/EventTrackingProvider';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import type * as Store from '#/restaurants/addresses/findRestaurantStore';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';

import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';

const PATH = '/dev/graphql/delivery';

const sandbox = openServices();

beforeEach(() => useFindRestaurantStore.setState(useFindRestaurantStore.getInitialState()));

const operations = () =>
  sandbox.control.requests(PATH).map(({ body }) => String(Object(body).operationName));

function renderSearch(features?: Record<string, string>) {
  const Services = deliveryServices(sandbox, features);
  const trackEvent = jest.fn(async () => {});
  const tracking = createEventTracking([{ name: 'test', trackEvent }]);
  const wrapper = ({ children }: PropsWithChildren) => (
    <Services>
      <EventTrackingContext value={tracking}>{children}</EventTrackingContext>
    </Services>
  );
  const { result } = renderHook(useFindDeliveryAddressAndStore, { wrapper });
  return { search: result, trackEvent };
}

const refids = (restaurants: { refid: string }[] | null) =>
  restaurants?.map(({ refid }) => refid).sort();

/** A full address of the sample world. */
function knownAddress(postcode: string): CustomerAddress {
  const found = sandbox.control.world().addresses.find((each) => each.postcode === postcode);
  return { ...found, accurate: true };
}

const swansea = { latitude: 51.6221, longitude: -3.9429 };
const edinburgh = { latitude: 55.9741, longitude: -3.1745 };

test('leads from a typed postcode to the restaurants that deliver there', async () => {
  const { search } = renderSearch();

  await act(() => search.current.searchForAddress('SA1 1AA'));
  const [street] = search.current.foundAddresses;
  expect(street).toMatchObject({ title: 'High Street, Swansea, SA1 1AA', accurate: false });

  await act(() => search.current.selectCustomerAddress(street));
  expect(search.current).toMatchObject({ addressQuery: 'SA1 1AA', pathFilter: street.id });
  expect(search.current.foundAddresses).toHaveLength(2);

  await act(() => search.current.selectCustomerAddress(search.current.foundAddresses[1]));
  const [address] = search.current.foundAccurateAddresses;
  expect(address).toMatchObject({ id: '0', accurate: true, title: address.summaryline });
  expect(search.current.userGeoLocation).toEqual(swansea);

  await act(() => search.current.selectCustomerAddress(address));
  expect(search.current).toMatchObject({
    selectedCustomerAddress: address,
    deliveryAddress: address,
    pathFilter: '',
    closestStores: null,
  });

  await act(() => search.current.fetchStores(address));
  expect(refids(search.current.closestStores)).toEqual(['R101', 'R102']);
  expect(Object(sandbox.control.requests(PATH).at(-1)?.body).variables).toEqual({
    search: {
      address: {
        city: 'Swansea',
        countryCode: 'GB',
        line1: 'Flat 2',
        line2: '14 High Street',
        postcode: 'SA1 1AA',
      },
      location: { lat: swansea.latitude, lon: swansea.longitude },
    },
  });
});

test('a group with one address is that address', async () => {
  const { search } = renderSearch();
  await act(() => search.current.searchForAddress('SA1 1AA'));
  sandbox.control.world().addresses.splice(1, 1);
  await act(() => search.current.selectCustomerAddress(search.current.foundAddresses[0]));
  expect(search.current.foundAccurateAddresses).toMatchObject([{ number: '12' }]);
});

test('a wrong record hides none of the others', async () => {
  const { search } = renderSearch();
  const street = { id: 'GB|1', summaryline: 'High Street', type: 'STR' };
  const [restaurant] = sandbox.control.world().restaurants;
  const facilities = [null, { name: 'Free Wifi' }];
  const data = {
    findAddress: [null, street],
    searchRestaurants: [null, { ...restaurant, facilities, openingTimes: [null] }],
  };
  sandbox.control.addFault({ path: PATH, times: 2, answer: { body: { data } } });

  await act(() => search.current.searchForAddress('SA1 1AA'));
  expect(search.current.foundAddresses).toMatchObject([street]);
  await act(() => search.current.fetchStores(knownAddress('SA1 1AA')));
  expect(search.current.closestStores).toMatchObject([
    { refid: restaurant.refid, facilities: [{ name: 'Free Wifi' }], openingTimes: [] },
  ]);
});

test('looks nothing up for three characters, and says so when nothing is found', async () => {
  const { search, trackEvent } = renderSearch();
  useFindRestaurantStore.getState().setFoundSearchedAddresses([{ summaryline: 'High Street' }]);
  await act(() => search.current.searchForAddress('SW1'));
  expect(search.current).toMatchObject({ addressQuery: 'SW1', foundAddresses: [] });
  expect(operations()).toEqual([]);

  await act(() => search.current.searchForAddress('SW1A'));
  expect(operations()).toEqual(['findAddress']);
  expect(trackEvent).toHaveBeenCalledWith(
    'error_popup',
    expect.objectContaining({ form_error_message: 'invalid_address' }),
  );
});

test('the newest search wins, whichever answer comes last', async () => {
  const { search } = renderSearch();
  sandbox.control.addFault({ path: PATH, operation: 'findAddress', delay: 100 });
  sandbox.control.addFault({ path: PATH, operation: 'searchRestaurants', delay: 100 });

  await act(() =>
    Promise.all([
      search.current.searchForAddress('SA1 1AA'),
      search.current.searchForAddress('TR18 9ZZ'),
    ]),
  );
  expect(search.current.foundAddresses.map(({ title }) => title)).toEqual([
    expect.stringContaining('Lighthouse Road'),
  ]);

  await act(() =>
    Promise.all([
      search.current.fetchStores(knownAddress('SA1 1AA'), swansea),
      search.current.fetchStores(knownAddress('EH6 9ZZ'), edinburgh),
    ]),
  );
  expect(refids(search.current.closestStores)).toEqual(['R107']);
  expect(search.current.isLoadingRestaurants).toBe(false);
});

type Search = ReturnType<typeof useFindDeliveryAddressAndStore>;

test.each([
  ['chosen', (search: Search) => search.selectCustomerAddress(knownAddress('EH6 9ZZ'))],
  ['typed', (search: Search) => search.searchForAddress('EH6')],
])('restaurants of the address before never show under another one: %s', async (_, goOn) => {
  const { search } = renderSearch();
  await act(async () => {
    const answer = search.current.fetchStores(knownAddress('SA1 1AA'), swansea);
    await goOn(search.current);
    expect(useFindRestaurantStore.getState().isLoadingRestaurants).toBe(false);
    await answer;
  });
  expect(search.current.closestStores).toBeNull();
});

test('a failed search leaves no restaurants and no spinner', async () => {
  const { search } = renderSearch();
  sandbox.control.addFault({ path: PATH, answer: { body: { errors: [{ message: 'No.' }] } } });
  await act(() => search.current.fetchStores(knownAddress('SA1 1AA'), swansea));
  expect(search.current).toMatchObject({
    closestStores: null,
    isLoadingRestaurants: false,
    isFetchingStores: false,
  });
});

test.each([
  ['true', 1],
  ['false', undefined],
])(
  'with menu state saving %s a reset leaves %s restaurant',
  async (enableMenuStateSaving, left) => {
    const { search } = renderSearch({ enableMenuStateSaving });
    await act(() => search.current.fetchStores(knownAddress('EH6 9ZZ'), edinburgh));
    act(() => search.current.reset());
    expect(search.current.closestStores?.length).toBe(left);
  },
);

test('a search that the app was closed in does not go on after a restart', () => {
  const { setAddressQuery, setIsLoadingRestaurants } = useFindRestaurantStore.getState();
  setAddressQuery('SA1 1AA');
  setIsLoadingRestaurants(true);

  jest.resetModules();
  const restarted = jest.requireActual<typeof Store>('./findRestaurantStore');
  expect(restarted.useFindRestaurantStore.getState()).toMatchObject({
    addressQuery: 'SA1 1AA',
    isLoadingRestaurants: false,
  });
});
