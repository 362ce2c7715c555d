let moments = 0;

/**
 * The number of this moment: of two, the later one has the higher. A phone's clock won't do for that,
 * as it can be put back. It tells an answer that was asked for before another came, or before a
 * change that it can't know of.
 */
export const nextSequenceNumber = () => ++moments;

/**
 * Begins a request that makes the earlier ones of its kind stale. Returns a function that tells,
 * once the answer is in, whether the request is still the newest.
 */
type BeginRequest = () => () => boolean;

export function numberRequests(): BeginRequest {
  let newest = 0;
  return () => {
    const own = nextSequenceNumber();
    newest = own;
    return () => own === newest;
  };
}
