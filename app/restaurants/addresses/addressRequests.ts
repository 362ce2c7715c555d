/**
 * Begins a request that makes the earlier ones of its kind stale. What it gives tells, once the
 * answer is in, whether the request still is the newest.
 */
type BeginRequest = () => () => boolean;

export function numberRequests(): BeginRequest {
  let newest = 0;
  return () => {
    const number = ++newest;
    return () => number === newest;
  };
}

// Answers come in any order, and an old one must not put another address's restaurants, or its place
// on the map, under the address that was chosen since. All screens share these, as they share the store.
export const beginAddressSearch = numberRequests();
export const beginRestaurantSearch = numberRequests();
export const beginLocating = numberRequests();
export const beginQuoteRequest = numberRequests();
