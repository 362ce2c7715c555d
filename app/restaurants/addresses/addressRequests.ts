import { numberRequests } from '#/core/time/numberRequests';

// Answers can overtake each other: an old one must not put its restaurants, or its place on the
// map, under an address that was chosen since. All screens share these, as they share the store.
export const beginAddressSearch = numberRequests();
export const beginRestaurantSearch = numberRequests();
export const beginLocating = numberRequests();
export const beginQuoteRequest = numberRequests();
