import { startTransition, useEffect, useState } from 'react';

/** As many rows as a slow phone draws without a noticeable pause. */
const PIECE = 8;

/**
 * How many rows of a long list to draw. The number grows step by step, so that the app can answer
 * the customer in between.
 */
export function useIncrementalRows(total: number): number {
  const [arrived, setArrived] = useState(PIECE);

  useEffect(() => {
    if (arrived < total) startTransition(() => setArrived(arrived + PIECE));
  }, [arrived, total]);

  return arrived;
}
