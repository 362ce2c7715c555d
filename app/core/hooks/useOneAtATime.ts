import { useRef } from 'react';

/** Runs a task unless the last one is still running, so that two quick presses count as one. */
export function useOneAtATime() {
  // A ref, as state would change too late for the second press.
  const isBusy = useRef(false);

  return async function run(task: () => Promise<void>): Promise<void> {
    if (isBusy.current) return;
    isBusy.current = true;
    try {
      await task();
    } finally {
      isBusy.current = false;
    }
  };
}
