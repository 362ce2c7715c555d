import { useSyncExternalStore } from 'react';

import { appState } from '#/core/platform/device/appState';

const isActive = () => appState.current() === 'active';

/** Whether the app is in front of the customer. */
export const useAppIsActive = () => useSyncExternalStore(appState.onChange, isActive);
