import { startTransition, useEffect, useState } from 'react';

/** As many as a slow phone draws without anybody noticing. */
const PIECE = 8;

/**
 * How many of a long list's rows to draw: more and more of them, piece by piece, between which the app
 * answers the customer.
 */
export function useArrivals(total: number): number {
  const [arrived, setArrived] = useState(PIECE);

  useEffect(() => {
    if (arrived < total) startTransition(() => setArrived(arrived + PIECE));
  }, [arrived, total]);

  return arrived;
}
