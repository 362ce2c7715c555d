import { useEffect, useEffectEvent, useState } from 'react';

import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { useReturnToNetwork } from '#/core/device/useReturnToNetwork';
import { logError } from '#/core/logging/logger';
import { getStatusTime } from '#/orders/status/awaitOrderStatus';

/** Milliseconds between two questions, at least, when the answer would surprise everybody. */
const UNHURRIED = 15_000;

/**
 * Repeats a question about orders, at once when the customer or the connection is back. The longer
 * the wait, the more seldom: the answer comes at most a tenth later than it could. `ask` gives true
 * while the customer knows how all of them have ended, so that there is no hurry.
 * `isWanted` turns false once a newer question has overtaken the answer, or nobody waits for it.
 */
export function useOrderPolling(
  isWaiting: boolean,
  ask: (isWanted: () => boolean) => Promise<boolean | void>,
) {
  const askNow = useEffectEvent((isWanted: () => boolean) => ask(isWanted).catch(logError));
  const [returns, setReturns] = useState(0);
  const askAnew = () => setReturns((count) => count + 1);
  useReturnToForeground(askAnew);
  useReturnToNetwork(askAnew);

  useEffect(() => {
    if (!isWaiting) return;
    let begun = performance.now();
    let wasSettled = false;
    let timer: ReturnType<typeof setTimeout> | undefined;
    let hasEnded = false;
    async function repeat() {
      const isSettled = (await askNow(() => !hasEnded)) === true;
      // An order is on its way after all, and its end may be near.
      if (wasSettled && !isSettled) begun = performance.now();
      wasSettled = isSettled;
      const shortest = isSettled ? UNHURRIED : getStatusTime('interval');
      const pause = Math.max(shortest, (performance.now() - begun) / 10);
      if (!hasEnded) timer = setTimeout(repeat, pause);
    }
    void repeat();
    return () => {
      hasEnded = true;
      clearTimeout(timer);
    };
  }, [isWaiting, returns]);
}
