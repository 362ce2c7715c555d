import { AppState, type AppStateStatus } from 'react-native';

export type AppStateName = 'active' | 'inactive' | 'background';

/** At launch the phone may not have told the state yet; the app is then coming to the front. */
function stateName(status: AppStateStatus): AppStateName {
  return status === 'inactive' || status === 'background' ? status : 'active';
}

/** Whether the app is in front of the customer, leaving, or in the background. */
export const appState = {
  current: () => stateName(AppState.currentState),

  /** Calls back at every change; the result ends that. */
  onChange(listener: (state: AppStateName) => void): () => void {
    const subscription = AppState.addEventListener('change', (status) =>
      listener(stateName(status)),
    );
    return () => subscription.remove();
  },
};
