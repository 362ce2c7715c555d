import { useRef } from 'react';

/** Runs a task unless the one before it is still at work: two quick presses are one. */
export function useOneAtATime() {
  // State would be one drawing late for the second press.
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
