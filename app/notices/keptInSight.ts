import { useEffect } from 'react';
import { create } from 'zustand';

/** How many things the customer is to see without an alert in the way. */
const useKeptCount = create(() => 0);

const isAny = (count: number) => count > 0;

export const isAnythingKeptInSight = () => isAny(useKeptCount.getState());

/** The same, for what then waits until nothing is. */
export const useIsAnythingKeptInSight = () => useKeptCount(isAny);

/**
 * Keeps a code under a scanner, or the news of a payment, free of alerts that come by themselves, for as
 * long as it is shown.
 */
export function useKeepInSight(isShown: boolean) {
  useEffect(() => {
    if (!isShown) return;
    useKeptCount.setState((count) => count + 1);
    return () => useKeptCount.setState((count) => count - 1);
  }, [isShown]);
}
