import { useRef, useState } from 'react';

/**
 * The busy flag of a sign-in, which refuses further presses. It stays after a success, until the
 * screen has gone.
 */
export function useBusyFlag() {
  const [loggingIn, showLoggingIn] = useState(false);
  // The flag that is drawn comes too late for a quick second press.
  const isBusy = useRef(false);

  function setLoggingIn(next: boolean) {
    isBusy.current = next;
    showLoggingIn(next);
  }

  /** Takes the busy flag; false when a press before this one has it. */
  function takeTurn(): boolean {
    if (isBusy.current) return false;
    setLoggingIn(true);
    return true;
  }

  return { loggingIn, setLoggingIn, takeTurn };
}
