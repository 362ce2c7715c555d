import { act } from '@testing-library/react-native/pure';

import { appState } from '#/core/platform/device/appState';
import type { AppStateName } from '#/core/platform/device/appState';

/** Stands in for the phone: returns a function that leaves the app for another and comes back. */
export function switchApps() {
  const listeners = new Set<(state: AppStateName) => void>();
  jest.spyOn(appState, 'current').mockReturnValue('active');
  jest.spyOn(appState, 'onChange').mockImplementation((listener) => {
    listeners.add(listener);
    return () => listeners.delete(listener);
  });

  return function leaveAndReturn() {
    return act(async () => {
      const tell = (state: AppStateName) => listeners.forEach((listener) => listener(state));
      tell('background');
      tell('active');
    });
  };
}
