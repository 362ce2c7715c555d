import { useSyncExternalStore } from 'react';

import { persistor } from '#/core/globalStore/store';

const isRestored = () => persistor.getState().bootstrapped;

/** Whether the stored state is restored. Until then a member looks like a guest. */
export function useIsRestored(): boolean {
  return useSyncExternalStore(persistor.subscribe, isRestored);
}
