import { useEffect, useEffectEvent } from 'react';

import { appState } from '#/core/platform/device/appState';

/** Calls back each time the customer comes back to the app. */
export function useReturnToForeground(onReturn: () => void) {
  const notify = useEffectEvent(onReturn);

  useEffect(() => {
    let previous = appState.current();
    return appState.onChange((state) => {
      if (state === 'active' && previous !== 'active') notify();
      previous = state;
    });
  }, []);
}
