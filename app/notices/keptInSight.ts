import { useEffect } from 'react';
import { create } from 'zustand';

/** How many views must not be covered by an alert now. */
const useKeptCount = create(() => 0);

const isAny = (count: number) => count > 0;

export const isAnythingKeptInSight = () => isAny(useKeptCount.getState());

/** Like `isAnythingKeptInSight`, for alerts that wait until it is false. */
export const useIsAnythingKeptInSight = () => useKeptCount(isAny);

/**
 * Makes alerts that appear by themselves wait while this view is shown, such as a QR code under a
 * scanner or the result of a payment.
 */
export function useKeepInSight(isShown: boolean) {
  useEffect(() => {
    if (!isShown) return;
    useKeptCount.setState((count) => count + 1);
    return () => useKeptCount.setState((count) => count - 1);
  }, [isShown]);
}
