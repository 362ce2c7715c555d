import { useSyncExternalStore } from 'react';

import { persistor } from '#/core/globalStore/store';

const isRestored = () => persistor.getState().bootstrapped;

/** Whether what the app kept is back, so that somebody who is signed in no longer looks like a guest. */
export function useIsRestored(): boolean {
  return useSyncExternalStore(persistor.subscribe, isRestored);
}
