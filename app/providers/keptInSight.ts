import { useEffect } from 'react';

const kept = new Set<object>();

/** Whether the screen shows what the alert of a lost connection would get in the way of. */
export const isAnythingKeptInSight = () => kept.size > 0;

/** Keeps a code under a scanner, or the news of a payment, free of that alert for as long as it is shown. */
export function useKeepInSight(isShown: boolean) {
  useEffect(() => {
    if (!isShown) return;
    const thing = {};
    kept.add(thing);
    return () => void kept.delete(thing);
  }, [isShown]);
}
