import { useEffect, useEffectEvent, useState } from 'react';

import { useReturnToNetwork } from '#/core/device/useReturnToNetwork';
import { logError } from '#/core/logging/logger';
import { getStatusTime } from '#/orders/status/awaitOrderStatus';

/**
 * Repeats a question about orders that are being placed, at once when the phone is back online. The
 * longer the wait, the more seldom: the answer comes at most a tenth later than it could.
 * `isWanted` turns false once a newer question has overtaken the answer, or nobody waits for it.
 */
export function useOrderPolling(
  isWaiting: boolean,
  ask: (isWanted: () => boolean) => Promise<unknown>,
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
      await askNow(() => !hasEnded);
      const pause = Math.max(getStatusTime('interval'), (performance.now() - begun) / 10);
      if (!hasEnded) timer = setTimeout(repeat, pause);
    }
    void repeat();
    return () => {
      hasEnded = true;
      clearTimeout(timer);
    };
  }, [isWaiting, returns]);
}
