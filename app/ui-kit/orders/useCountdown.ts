import { useEffect, useState } from 'react';

function timeUntil(moment?: number | null): number {
  return moment == null ? 0 : moment - Date.now();
}

/** The milliseconds left until a moment, every second anew: below 0 once it has passed, 0 without one. */
export function useCountdown(expiry?: number | null): number {
  const [counted, setCounted] = useState(() => ({ expiry, left: timeUntil(expiry) }));

  // An effect would first show what was left until the old moment.
  if (!Object.is(counted.expiry, expiry)) setCounted({ expiry, left: timeUntil(expiry) });

  useEffect(() => {
    if (expiry == null) return;
    const timer = setInterval(() => setCounted({ expiry, left: timeUntil(expiry) }), 1000);
    return () => clearInterval(timer);
  }, [expiry]);

  return counted.left;
}
