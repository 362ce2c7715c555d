import { useEffect, useState } from 'react';

/** Calls `poll` after every period, and leaves it alone for the length of a pause when it fails. */
export function usePollingInterval(
  poll: () => Promise<unknown>,
  period = 30_000,
  pause = 60_000,
): void {
  const [isPaused, setIsPaused] = useState(false);

  useEffect(() => {
    if (isPaused) return undefined;
    const timer = setInterval(() => {
      poll().catch(() => setIsPaused(true));
    }, period);
    return () => clearInterval(timer);
  }, [isPaused, period, poll]);

  useEffect(() => {
    if (!isPaused) return undefined;
    const timer = setTimeout(() => setIsPaused(false), pause);
    return () => clearTimeout(timer);
  }, [isPaused, pause]);
}
