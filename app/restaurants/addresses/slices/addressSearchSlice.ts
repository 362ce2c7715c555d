import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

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
type AddressSearchHandle = {
  setText: (text: string) => void;
  close: () => void;
  clear: () => void;
};

type AddressSearchFields = {
  addressQuery: string;
  /** The suggestion whose addresses are looked through. */
  pathFilter: string;
  foundSearchedAddresses: CustomerAddress[];
  accurateSearchedAddresses: CustomerAddress[];
  /** The last look-up has answered, and with nothing. */
  isAddressUnknown: boolean;
  /** Null until a search has answered; empty when nobody delivers there. */
  closestStores: RestaurantRecord[] | null;
  isLoadingRestaurants: boolean;
  addressSearchRef: AddressSearchHandle | null;
};

export type AddressSearchSlice = AddressSearchFields & {
  setAddressQuery: (text: string) => void;
  setPathFilter: (id: string) => void;
  setFoundSearchedAddresses: (
    addresses: CustomerAddress[],
    settings?: AddressSearchSettings,
  ) => void;
  setAccurateSearchedAddresses: (addresses: CustomerAddress[]) => void;
  resetAddressSuggestionList: () => void;
  setClosestStores: (restaurants: RestaurantRecord[] | null) => void;
  setIsLoadingRestaurants: (isLoading: boolean) => void;
  setAddressSearchRef: (handle: AddressSearchHandle | null) => void;
};

const noSuggestions = {
  pathFilter: '',
  foundSearchedAddresses: [],
  accurateSearchedAddresses: [],
  isAddressUnknown: false,
} satisfies Partial<AddressSearchFields>;

export const noAddressSearch = {
  ...noSuggestions,
  addressQuery: '',
  closestStores: null,
  isLoadingRestaurants: false,
} satisfies Partial<AddressSearchFields>;

/** What the customer types, the addresses found for it, and who delivers there. */
export const createAddressSearchSlice = (
  set: (changes: Partial<AddressSearchFields>) => void,
): AddressSearchSlice => ({
  ...noAddressSearch,
  addressSearchRef: null,

  setAddressQuery: (addressQuery) => set({ addressQuery }),
  setPathFilter: (pathFilter) => set({ pathFilter }),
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
  resetAddressSuggestionList: () => set(noSuggestions),
  setClosestStores: (closestStores) => set({ closestStores }),
  setIsLoadingRestaurants: (isLoadingRestaurants) => set({ isLoadingRestaurants }),
  setAddressSearchRef: (addressSearchRef) => set({ addressSearchRef }),
});
