import { useEffect, useEffectEvent, useState } from 'react';

import { useReturnToNetwork } from '#/core/device/useReturnToNetwork';
import { logError } from '#/core/logging/logger';
import { getStatusTime } from '#/orders/status/awaitOrderStatus';

/** Milliseconds between two questions whose answer would surprise everybody. */
const UNHURRIED = 5 * 60_000;

/**
 * Repeats a question about orders, at once when the phone is back online. The longer the wait, the
 * more seldom: the answer comes at most a tenth later than it could. `ask` gives true once the
 * customer knows how all of them have ended, so that there is no hurry.
 * `isWanted` turns false once a newer question has overtaken the answer, or nobody waits for it.
 */
export function useOrderPolling(
  isWaiting: boolean,
  ask: (isWanted: () => boolean) => Promise<boolean | void>,
) {
  const askNow = useEffectEvent((isWanted: () => boolean) => ask(isWanted).catch(logError));
  const [returns, setReturns] = useState(0);
  useReturnToNetwork(() => setReturns((count) => count + 1));

  useEffect(() => {
    if (!isWaiting) return;
    const begun = performance.now();
    let timer: ReturnType<typeof setTimeout> | undefined;
    let hasEnded = false;
    async function repeat() {
      const isSettled = await askNow(() => !hasEnded);
      const time = performance.now() - begun;
      const pause = isSettled
        ? Math.max(UNHURRIED, time)
        : Math.max(getStatusTime('interval'), time / 10);
      if (!hasEnded) timer = setTimeout(repeat, pause);
    }
    void repeat();
    return () => {
      hasEnded = true;
      clearTimeout(timer);
    };
  }, [isWaiting, returns]);
}
