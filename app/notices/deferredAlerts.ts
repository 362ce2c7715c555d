import { useEffect } from 'react';
import { create } from 'zustand';

/** How many views must not be covered by an alert now. */
const useDeferringViews = create(() => 0);

const isAny = (count: number) => count > 0;

export const areAlertsDeferred = () => isAny(useDeferringViews.getState());

/** Like `areAlertsDeferred`, for alerts that wait until it is false. */
export const useAreAlertsDeferred = () => useDeferringViews(isAny);

/**
 * Makes alerts that appear by themselves wait while this view is shown, such as a QR code under a
 * scanner or the result of a payment.
 */
export function useDeferAlerts(isShown: boolean) {
  useEffect(() => {
    if (!isShown) return;
    useDeferringViews.setState((count) => count + 1);
    return () => useDeferringViews.setState((count) => count - 1);
  }, [isShown]);
}
