import { useEffect, useState } from 'react';

function timeUntil(moment?: number | null): number {
  return moment == null ? 0 : moment - Date.now();
}

/** The milliseconds until `expiry`, updated each second; negative once it has passed. */
export function useCountdown(expiry?: number | null): number {
  const [counted, setCounted] = useState(() => ({ expiry, left: timeUntil(expiry) }));

  // Updated while drawing, as an effect would first show the time left until the old `expiry`.
  if (!Object.is(counted.expiry, expiry)) setCounted({ expiry, left: timeUntil(expiry) });

  useEffect(() => {
    if (expiry == null) return;
    const timer = setInterval(() => setCounted({ expiry, left: timeUntil(expiry) }), 1000);
    return () => clearInterval(timer);
  }, [expiry]);

  return counted.left;
}
