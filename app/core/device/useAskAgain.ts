import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { useReturnToNetwork } from '#/core/device/useReturnToNetwork';

/** In ms. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/**
 * Repeats a question that the app has asked by itself and that has failed, until it has the answer:
 * after some seconds, then more seldom, and at once when the customer or the connection is back. Only
 * for reading, as what changes something may have worked though its answer was lost.
 */
export function useAskAgain(hasFailed: boolean, ask: () => Promise<unknown>) {
  // The failure shows in `hasFailed`.
  const askNow = useEffectEvent(() => ask().catch(() => {}));
  const [returns, setReturns] = useState(0);
  const answeredReturns = useRef(0);

  const begin = () => setReturns((count) => count + 1);
  useReturnToForeground(begin);
  useReturnToNetwork(begin);

  useEffect(() => {
    const isBack = returns !== answeredReturns.current;
    answeredReturns.current = returns;
    if (!hasFailed) return;

    let hasEnded = false;
    let timer: ReturnType<typeof setTimeout>;
    function askAfter(pause: number) {
      timer = setTimeout(async () => {
        await askNow();
        if (!hasEnded) askAfter(Math.min(Math.max(2 * pause, FIRST_PAUSE), LONGEST_PAUSE));
      }, pause);
    }
    askAfter(isBack ? 0 : FIRST_PAUSE);
    return () => {
      hasEnded = true;
      clearTimeout(timer);
    };
  }, [hasFailed, returns]);
}
