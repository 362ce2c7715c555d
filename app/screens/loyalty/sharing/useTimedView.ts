import { useEffect, useState } from 'react';

import { useNow } from '#/core/device/useNow';
import { logError } from '#/core/logging/logger';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';

const minute = 60_000;

/** The same time of day, that many days on by the phone's calendar. */
function addDays(time: number, days: number): number {
  const date = new Date(time);
  date.setDate(date.getDate() + days);
  return date.getTime();
}

const store = (key: string, time: number) =>
  keyValueStorage.setItem(key, String(time)).catch((error: unknown) => logError(error));

/** When the phone first showed something; now if it never has. */
async function readFirstSight(key: string): Promise<number> {
  const stored = await keyValueStorage.getItem(key);
  if (stored !== null) return Number(stored);
  const now = Date.now();
  void store(key, now);
  return now;
}

/** Shows something until it is closed, or for `days` after its first day on this phone. */
export function useTimedView(key: string, days: number) {
  const [firstSight, setFirstSight] = useState<number>();
  const now = useNow(minute);

  useEffect(() => {
    readFirstSight(key).then(setFirstSight, (error: unknown) => logError(error));
  }, [key]);

  async function expireView() {
    const longAgo = addDays(Date.now(), -days - 2);
    setFirstSight(longAgo);
    await store(key, longAgo);
  }

  const showView = firstSight !== undefined && addDays(firstSight, days + 1) > now;
  return { showView, expireView };
}
