import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { layOver } from '#/core/records/layOver';
import {
  beginAddressSearch,
  beginLocating,
  beginQuoteRequest,
  beginRestaurantSearch,
} from '#/restaurants/addresses/addressRequests';
import type { CustomerAddress, GeoPoint } from '#/restaurants/addresses/addressTypes';
import { timeLeft } from '#/restaurants/deliveryQuote/timeLeft';
import type { DeliveryQuote, RestaurantRecord } from '#/restaurants/restaurantTypes';

/** The search screen shows recent and saved addresses while fewer characters are typed. */
export const DISPLAY_SAVED_ADDRESS_THRESHOLD = 3;

export type AddressSearchSettings = {
  /** The line that a suggestion shows in lists. */
  title: (address: CustomerAddress) => string;
};

export function defaultAddressTitleFormat({ summaryline, locationsummary }: CustomerAddress) {
  return [summaryline, locationsummary].filter(Boolean).join(', ');
}

export const defaultAddressSearchSettings: AddressSearchSettings = {
  title: defaultAddressTitleFormat,
};

/** The address field that is on screen. */
export type AddressSearchHandle = {
  setText: (text: string) => void;
  close: () => void;
  clear: () => void;
};

/** "null", as a text, until a quote was asked for. */
export type QuoteStatus = 'null' | 'fetching' | 'fetched' | 'retrying' | 'failed';

type TimerId = ReturnType<typeof setTimeout> | number;

export const NO_TIMER = -1;
const nowhere: GeoPoint = { longitude: 0, latitude: 0 };

type FindRestaurantFields = {
  /** The delivering restaurant that the customer chose. */
  selectedStore: RestaurantRecord | null;
  foundSearchedAddresses: CustomerAddress[];
  accurateSearchedAddresses: CustomerAddress[];
  /** The last look-up has answered, and with nothing. */
  isAddressUnknown: boolean;
  /** Where the delivery goes: the located address, then the pin on the map. */
  userGeoLocation: GeoPoint;
  selectedCustomerAddress: CustomerAddress | null;
  deliveryAddress: CustomerAddress | null;
  addressQuery: string;
  /** The suggestion whose addresses are looked through. */
  pathFilter: string;
  /** Null until a search has answered; empty when nobody delivers there. */
  closestStores: RestaurantRecord[] | null;
  isLoadingRestaurants: boolean;
  getQuoteStatus: QuoteStatus;
  deliveryQuote: DeliveryQuote | null;
  /** The delivery service has said that it can't deliver now. */
  isQuoteRefused: boolean;
  /** Timer of the next quote request: a retry, or the renewal of this quote. */
  fetchQuoteTimeoutId: TimerId;
  /** What to open once there is a menu. */
  goToProduct: { posItemId: string } | null;
  goToMenuCategory: string | null;
  goToOnSpecificOrderMode: string | null;
  activeDeepLink: string;
  addressSearchRef: AddressSearchHandle | null;
  /** The order's own address, while the customer looks at others. */
  orderDestination: Destination | null;
};

type Destination = Pick<
  FindRestaurantFields,
  'selectedCustomerAddress' | 'deliveryAddress' | 'userGeoLocation'
>;

type FindRestaurantState = FindRestaurantFields & {
  setFoundSearchedAddresses: (
    addresses: CustomerAddress[],
    settings?: AddressSearchSettings,
  ) => void;
  setAccurateSearchedAddresses: (addresses: CustomerAddress[]) => void;
  setUserGeoLocation: (location: GeoPoint) => void;
  setChosenAddress: (address: CustomerAddress | null) => void;
  setDeliveryAddress: (address: CustomerAddress | null) => void;
  setAddressQuery: (text: string) => void;
  selectStore: (restaurant: RestaurantRecord | null) => void;
  setPathFilter: (id: string) => void;
  setClosestStores: (restaurants: RestaurantRecord[] | null) => void;
  setIsLoadingRestaurants: (isLoading: boolean) => void;
  setGetQuoteStatus: (status: QuoteStatus) => void;
  setDeliveryQuote: (quote: DeliveryQuote | null) => void;
  setFetchQuoteTimeoutId: (id: TimerId) => void;
  setGoToProduct: (product: { posItemId: string } | null) => void;
  setGoToMenuCategory: (category: string | null) => void;
  setgoToOnSpecificOrderMode: (mode: string | null) => void;
  setActiveDeepLink: (link: string) => void;
  setAddressSearchRef: (handle: AddressSearchHandle | null) => void;
  /** Clears the search. The delivery address, its quote and the go-to intents stay. */
  reset: () => void;
  resetAddressSuggestionList: () => void;
};

const noSuggestions = {
  pathFilter: '',
  foundSearchedAddresses: [],
  accurateSearchedAddresses: [],
  isAddressUnknown: false,
} satisfies Partial<FindRestaurantFields>;

const noSearch = {
  ...noSuggestions,
  selectedStore: null,
  userGeoLocation: nowhere,
  selectedCustomerAddress: null,
  addressQuery: '',
  closestStores: null,
  isLoadingRestaurants: false,
  fetchQuoteTimeoutId: NO_TIMER,
  orderDestination: null,
} satisfies Partial<FindRestaurantFields>;

/** Clears what belongs to other addresses once the order's own is back. */
export const nothingElsewhere = {
  ...noSuggestions,
  addressQuery: '',
  // These restaurants may not deliver to the order's address.
  closestStores: null,
  isLoadingRestaurants: false,
  orderDestination: null,
} satisfies Partial<FindRestaurantFields>;

/** Keeps the order's address when the customer first looks at another one. */
function keepDestination({
  selectedStore,
  orderDestination,
  selectedCustomerAddress,
  deliveryAddress,
  userGeoLocation,
}: FindRestaurantFields): Pick<FindRestaurantFields, 'orderDestination'> {
  const isKept = !selectedStore || orderDestination;
  return {
    orderDestination: isKept
      ? orderDestination
      : { selectedCustomerAddress, deliveryAddress, userGeoLocation },
  };
}

/** How the quote stands once nobody asks for it any more. */
const endAsking = (status: QuoteStatus): QuoteStatus =>
  status === 'fetching' || status === 'retrying' ? 'null' : status;

// What a closed app was in the middle of must not seem to go on when it is opened again.
const leaveOut = ['isLoadingRestaurants', 'fetchQuoteTimeoutId', 'addressSearchRef'] as const;

/** Drops a quote that has run out meanwhile, and ends a search that the app was closed in. */
function restore(stored: unknown, initial: FindRestaurantState): FindRestaurantState {
  const kept = layOver(stored, initial, leaveOut);
  const { orderDestination } = kept;
  const state = orderDestination ? { ...kept, ...orderDestination, ...nothingElsewhere } : kept;
  const { deliveryQuote, getQuoteStatus } = state;
  if (deliveryQuote && !(timeLeft(deliveryQuote) > 0)) {
    return { ...state, deliveryQuote: null, getQuoteStatus: 'null' };
  }
  return { ...state, getQuoteStatus: endAsking(getQuoteStatus) };
}

/** The way from a typed address to the restaurants that deliver there. */
export const useFindRestaurantStore = createPersistedStore<FindRestaurantState>(
  StoreName.FindRestaurant,
  (set, get) => ({
    ...noSearch,
    deliveryAddress: null,
    getQuoteStatus: 'null',
    deliveryQuote: null,
    isQuoteRefused: false,
    goToProduct: null,
    goToMenuCategory: null,
    goToOnSpecificOrderMode: null,
    activeDeepLink: '',
    addressSearchRef: null,

    setFoundSearchedAddresses: (addresses, { title } = defaultAddressSearchSettings) =>
      set({
        foundSearchedAddresses: addresses.map((address) => ({
          ...address,
          title: title(address),
          accurate: false,
        })),
        isAddressUnknown: addresses.length === 0,
      }),
    setAccurateSearchedAddresses: (addresses) =>
      set({
        accurateSearchedAddresses: addresses.map((address, index) => ({
          ...address,
          title: address.summaryline,
          accurate: true,
          id: String(index),
        })),
      }),
    setUserGeoLocation(userGeoLocation) {
      // Makes look-ups stale that are still on their way: this place is newer.
      beginLocating();
      set((state) => ({ ...keepDestination(state), userGeoLocation }));
    },
    setChosenAddress: (selectedCustomerAddress) =>
      set((state) => ({
        ...keepDestination(state),
        selectedCustomerAddress,
        // Without a chosen restaurant, the quote is left over from an order to another address.
        ...(!state.selectedStore && { deliveryQuote: null }),
      })),
    setDeliveryAddress: (deliveryAddress) =>
      set((state) => ({ ...keepDestination(state), deliveryAddress })),
    setAddressQuery: (addressQuery) => set({ addressQuery }),
    selectStore: (selectedStore) => set({ selectedStore }),
    setPathFilter: (pathFilter) => set({ pathFilter }),
    setClosestStores: (closestStores) => set({ closestStores }),
    setIsLoadingRestaurants: (isLoadingRestaurants) => set({ isLoadingRestaurants }),
    setGetQuoteStatus: (getQuoteStatus) => set({ getQuoteStatus }),
    setDeliveryQuote: (deliveryQuote) => set({ deliveryQuote }),
    setFetchQuoteTimeoutId: (fetchQuoteTimeoutId) => set({ fetchQuoteTimeoutId }),
    setGoToProduct: (goToProduct) => set({ goToProduct }),
    setGoToMenuCategory: (goToMenuCategory) => set({ goToMenuCategory }),
    setgoToOnSpecificOrderMode: (goToOnSpecificOrderMode) => set({ goToOnSpecificOrderMode }),
    setActiveDeepLink: (activeDeepLink) => set({ activeDeepLink }),
    setAddressSearchRef: (addressSearchRef) => set({ addressSearchRef }),

    reset() {
      clearTimeout(get().fetchQuoteTimeoutId);
      beginAddressSearch();
      beginRestaurantSearch();
      beginLocating();
      beginQuoteRequest();
      set({ ...noSearch, getQuoteStatus: endAsking(get().getQuoteStatus) });
    },
    resetAddressSuggestionList: () => set(noSuggestions),
  }),
  { leaveOut, merge: restore },
);
