import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { useReturnToNetwork } from '#/core/device/useReturnToNetwork';
import { isRefusal } from '#/core/rest/isRefusal';

/** In ms. */
const FIRST_PAUSE = 2000;
const LONGEST_PAUSE = 60_000;

/** Up to a half more or less, as phones that have failed together mustn't ask together. */
const spread = (pause: number) => pause * (0.5 + Math.random());

/**
 * Repeats a question that the app has asked by itself and that has failed, until it has the answer:
 * after some seconds, then more seldom, and at once when the customer or the connection is back. What
 * was refused, and is once more, waits for that return. Only for reading, as what changes something may
 * have worked though its answer was lost.
 */
export function useAskAgain(failure: unknown, ask: () => Promise<unknown>) {
  const hasFailed = Boolean(failure);
  const isRefused = isRefusal(failure);
  /** Whether the service has refused. */
  const askNow = useEffectEvent(() => ask().then(() => false, isRefusal));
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
        const isRefusedNow = await askNow();
        // After an outage, a gateway can be up before its services, and refuse what they would answer.
        if (hasEnded || (isRefused && isRefusedNow)) return;
        askAfter(Math.min(Math.max(2 * pause, FIRST_PAUSE), LONGEST_PAUSE));
      }, spread(pause));
    }
    askAfter(isBack ? 0 : FIRST_PAUSE);
    return () => {
      hasEnded = true;
      clearTimeout(timer);
    };
  }, [hasFailed, isRefused, returns]);
}
