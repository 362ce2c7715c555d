import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { mergeMatchingFields } from '#/core/records/mergeMatchingFields';
import {
  beginAddressSearch,
  beginLocating,
  beginQuoteRequest,
  beginRestaurantSearch,
} from '#/restaurants/addresses/addressRequests';
import {
  createAddressSearchSlice,
  noAddressSearch,
} from '#/restaurants/addresses/slices/addressSearchSlice';
import type { AddressSearchSlice } from '#/restaurants/addresses/slices/addressSearchSlice';
import {
  createDestinationSlice,
  noDestination,
  withOrderDestination,
} from '#/restaurants/addresses/slices/destinationSlice';
import type { DestinationSlice } from '#/restaurants/addresses/slices/destinationSlice';
import { createPendingNavigationSlice } from '#/restaurants/addresses/slices/pendingNavigationSlice';
import type { PendingNavigationSlice } from '#/restaurants/addresses/slices/pendingNavigationSlice';
import {
  createQuoteSlice,
  NO_TIMER,
  quoteAfterRestart,
  toIdleQuoteStatus,
} from '#/restaurants/addresses/slices/quoteSlice';
import type { QuoteSlice } from '#/restaurants/addresses/slices/quoteSlice';

type FindRestaurantState = AddressSearchSlice &
  DestinationSlice &
  QuoteSlice &
  PendingNavigationSlice & {
    /** Clears the search. The delivery address, its quote and what to open next stay. */
    reset: () => void;
  };

// What a closed app was in the middle of must not seem to go on when it is opened again.
const leaveOut = ['isLoadingRestaurants', 'fetchQuoteTimeoutId', 'addressSearchRef'] as const;

/** Ends a search that the app was closed in. */
function restore(stored: unknown, initial: FindRestaurantState): FindRestaurantState {
  const kept = mergeMatchingFields(stored, initial, leaveOut);
  const { orderDestination } = kept;
  return {
    ...kept,
    ...(orderDestination && withOrderDestination(orderDestination)),
    ...quoteAfterRestart(kept),
  };
}

/** The way from a typed address to the restaurants that deliver there. */
export const useFindRestaurantStore = createPersistedStore<FindRestaurantState>(
  StoreName.FindRestaurant,
  (set, get) => ({
    ...createAddressSearchSlice(set),
    ...createDestinationSlice(set),
    ...createQuoteSlice(set),
    ...createPendingNavigationSlice(set),

    reset() {
      clearTimeout(get().fetchQuoteTimeoutId);
      beginAddressSearch();
      beginRestaurantSearch();
      beginLocating();
      beginQuoteRequest();
      set({
        ...noAddressSearch,
        ...noDestination,
        fetchQuoteTimeoutId: NO_TIMER,
        getQuoteStatus: toIdleQuoteStatus(get().getQuoteStatus),
      });
    },
  }),
  { leaveOut, merge: restore },
);
