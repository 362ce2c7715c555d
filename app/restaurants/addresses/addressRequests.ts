/**
 * Begins a request that makes the earlier ones of its kind stale. Returns a function that tells,
 * once the answer is in, whether the request is still the newest.
 */
type BeginRequest = () => () => boolean;

export function numberRequests(): BeginRequest {
  let newest = 0;
  return () => {
    const number = ++newest;
    return () => number === newest;
  };
}

// Answers can overtake each other: an old one must not put its restaurants, or its place on the
// map, under an address that was chosen since. All screens share these, as they share the store.
export const beginAddressSearch = numberRequests();
export const beginRestaurantSearch = numberRequests();
export const beginLocating = numberRequests();
export const beginQuoteRequest = numberRequests();
