import { AppState, type AppStateStatus } from 'react-native';

export type AppStateName = 'active' | 'inactive' | 'background';

/** At launch the status may still be unknown, which counts as active. */
function stateName(status: AppStateStatus): AppStateName {
  return status === 'inactive' || status === 'background' ? status : 'active';
}

/** Whether the app is in front ("active"), losing the focus ("inactive") or in the background. */
export const appState = {
  current: () => stateName(AppState.currentState),

  /** Calls back at every change; returns a function that stops this. */
  onChange(listener: (state: AppStateName) => void): () => void {
    const subscription = AppState.addEventListener('change', (status) =>
      listener(stateName(status)),
    );
    return () => subscription.remove();
  },

  /** Resolves when the app is in front the next time. */
  untilActive: () =>
    new Promise<void>((resolve) => {
      const stop = appState.onChange((state) => {
        if (state !== 'active') return;
        stop();
        resolve();
      });
    }),
};
