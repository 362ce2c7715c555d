import { startTransition, useEffect, useState } from 'react';

/**
 * How much of something long to draw: more and more of it, piece by piece, between which the app
 * answers the customer.
 */
export function useArrivals(total: number, piece = 1): number {
  const [arrived, setArrived] = useState(piece);

  useEffect(() => {
    if (arrived < total) startTransition(() => setArrived(arrived + piece));
  }, [arrived, total, piece]);

  return arrived;
}
