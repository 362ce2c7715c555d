import { useLazyQuery } from '@apollo/client/react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { uncachedQuery } from '#/core/graphql/uncachedQuery';
import { VEXADeliveryError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { validRecords } from '#/core/records/validRecords';
import { useKeepsBothMenus } from '#/orderState/keepsBothMenus';
import { pointOf } from '#/restaurants/addresses/addressGeocode';
import {
  beginAddressSearch,
  beginLocating,
  beginRestaurantSearch,
} from '#/restaurants/addresses/addressRequests';
import type { CustomerAddress, GeoPoint } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { defaultAddressSearchSettings } from '#/restaurants/addresses/slices/addressSearchSlice';
import type { AddressSearchSettings } from '#/restaurants/addresses/slices/addressSearchSlice';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import {
  findDeliveryAddressQuery,
  retrieveAddress,
  searchRestaurants,
} from '#/restaurants/deliveryService/vexaDeliveryService';
import { formatDuration } from '#/restaurants/hours/formatDuration';
import { readRestaurants } from '#/restaurants/readRestaurants';

const SHORTEST_SEARCH = 4;

/** How a request ended: "overtaken" when a newer one took its place. */
export type Outcome = 'answered' | 'failed' | 'overtaken';

/** Marks a suggestion that is one address, not a group of them. */
const FULL_ADDRESS = 'ADD';

// The operations read the store when called: a screen may run several before its next drawing.
const { getState: readStore, setState: updateStore } = useFindRestaurantStore;

/** Looks up what the customer types and resolves it to a full address. */
function useAddressSearch(settings: AddressSearchSettings) {
  const client = useVexaDeliveryGraphQLClient();
  const { trackEvent } = useEventTracker();

  async function searchForAddress(
    text: string,
    pathFilter = readStore().pathFilter,
  ): Promise<Outcome> {
    const isNewest = beginAddressSearch();
    // Answers for the address before must not show under the new text.
    beginRestaurantSearch();
    beginLocating();
    updateStore({
      closestStores: null,
      isLoadingRestaurants: false,
      isAddressUnknown: false,
      addressQuery: text,
      pathFilter,
    });
    if (text.length < SHORTEST_SEARCH) {
      readStore().resetAddressSuggestionList();
      return 'answered';
    }

    const { data, error } = await client.query({
      ...uncachedQuery,
      query: findDeliveryAddressQuery,
      variables: { address: text, pathfilter: pathFilter },
    });
    if (error) logError(error, VEXADeliveryError.FindAddressRequestFail);
    if (!isNewest()) return 'overtaken';
    if (error) return 'failed';

    if (!data) {
      logError(
        new Error(`findAddress responded with ${data}`),
        VEXADeliveryError.FindAddressInvalidResponse,
      );
    }
    const suggestions = validRecords('suggestions', data?.findAddress);
    if (suggestions.length === 0) {
      trackEvent(events.errorPopup, { form_error_message: 'invalid_address' });
    }
    readStore().setFoundSearchedAddresses(suggestions, settings);
    readStore().setAccurateSearchedAddresses([]);
    return 'answered';
  }

  async function retrieve(id: string): Promise<Outcome> {
    const isNewest = beginAddressSearch();
    const { data, error } = await client.query({
      ...uncachedQuery,
      query: retrieveAddress,
      variables: { id, query: '' },
    });
    if (error) logError(error, VEXADeliveryError.RetrieveAddressRequestFail);
    if (!isNewest()) return 'overtaken';
    if (error) return 'failed';

    const addresses = validRecords('addresses', data?.retrieveAddress);
    readStore().setAccurateSearchedAddresses(addresses);
    const location = pointOf(addresses[0] ?? {});
    if (location) readStore().setUserGeoLocation(location);
    return 'answered';
  }

  async function expandSuggestion({ id, type }: CustomerAddress): Promise<Outcome> {
    if (!id) return 'failed';
    if (type === FULL_ADDRESS) return retrieve(String(id));
    const outcome = await searchForAddress(readStore().addressQuery, String(id));
    const [member, ...others] = readStore().foundSearchedAddresses;
    // A group with one address is that address.
    const isAlone = member?.type === FULL_ADDRESS && others.length === 0;
    return outcome === 'answered' && isAlone ? expandSuggestion(member) : outcome;
  }

  /** Takes a full address as the one to deliver to, and looks further into a suggestion. */
  async function selectCustomerAddress(address: CustomerAddress): Promise<Outcome> {
    if (!address.accurate) return expandSuggestion(address);
    if (!('addressline1' in address)) return 'failed';

    beginAddressSearch();
    beginRestaurantSearch();
    updateStore({
      closestStores: null,
      isLoadingRestaurants: false,
      pathFilter: '',
    });
    readStore().setChosenAddress(address);
    readStore().setDeliveryAddress(address);
    return 'answered';
  }

  return { searchForAddress, selectCustomerAddress };
}

/** Finds the restaurants that deliver to an address. */
function useRestaurantSearch() {
  const client = useVexaDeliveryGraphQLClient();
  const [search, { loading }] = useLazyQuery(searchRestaurants, { ...uncachedQuery, client });

  async function fetchStores(
    { posttown, addressline1, addressline2, postcode }: CustomerAddress,
    { latitude, longitude }: GeoPoint = readStore().userGeoLocation,
  ): Promise<Outcome> {
    const isNewest = beginRestaurantSearch();
    updateStore({ closestStores: null, isLoadingRestaurants: true });

    const { countryCode } = useAppConfigurationStore.getState().appConfigurations;
    const address = {
      city: posttown ?? '',
      countryCode: String(countryCode),
      line1: addressline1 ?? '',
      line2: addressline2,
      postcode: postcode ?? '',
    };
    const location = { lat: latitude, lon: longitude };
    const { data, error } = await search({ variables: { search: { address, location } } }).retain();
    if (error) logError(error, VEXADeliveryError.GetStoresRequestFail);
    if (!isNewest()) return 'overtaken';

    updateStore({
      closestStores: error ? null : readRestaurants(data?.searchRestaurants),
      isLoadingRestaurants: false,
    });
    return error ? 'failed' : 'answered';
  }

  return { fetchStores, isFetchingStores: loading };
}

/** The delivery address and the restaurants that deliver there: the store and what fills it. */
export function useFindDeliveryAddressAndStore(settings = defaultAddressSearchSettings) {
  const keepsBothMenus = useKeepsBothMenus();
  const store = useFindRestaurantStore();
  const addressSearch = useAddressSearch(settings);
  const restaurantSearch = useRestaurantSearch();
  const { begin, end } = store.deliveryQuote?.estimatedDuration ?? {};

  return {
    ...store,
    ...addressSearch,
    ...restaurantSearch,
    foundAddresses: store.foundSearchedAddresses,
    foundAccurateAddresses: store.accurateSearchedAddresses,
    /** Null without a quote. */
    deliveryTime: store.deliveryQuote && formatDuration(begin, end),
    /** Clears the search, unless the app keeps what was chosen for each order mode. */
    reset() {
      if (!keepsBothMenus) store.reset();
    },
  };
}
