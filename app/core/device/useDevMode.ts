import { useEffect, useRef, useState } from 'react';

import { logError } from '#/core/logging/logger';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';

export const DEV_MODE_KEY = 'DEV_MODE_ENABLED';

/** Switches the testers' tools on and off by many quick presses on one spot. */
export function useDevMode(windowLength = 10_000, pressesNeeded = 10) {
  const [isDevMode, setIsDevMode] = useState(false);
  // A ref, as several presses can come before React draws again.
  const isOn = useRef(false);
  const presses = useRef({ start: 0, count: 0 });

  function change(next: boolean) {
    isOn.current = next;
    setIsDevMode(next);
  }

  useEffect(() => {
    keyValueStorage.getItem(DEV_MODE_KEY).then((stored) => change(stored === 'true'), logError);
  }, []);

  function onTriggerPress() {
    const { start, count } = presses.current;
    const isOpen = count > 0 && Date.now() - start < windowLength;
    presses.current = isOpen ? { start, count: count + 1 } : { start: Date.now(), count: 1 };
    if (presses.current.count < pressesNeeded) return;

    presses.current = { start: 0, count: 0 };
    change(!isOn.current);
    keyValueStorage.setItem(DEV_MODE_KEY, String(isOn.current)).catch(logError);
  }

  return { isDevMode, onTriggerPress };
}
