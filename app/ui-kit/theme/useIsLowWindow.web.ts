import { useSyncExternalStore } from 'react';

// A phone's keyboard changes the window's dimensions, but not the answer to this.
const lowWindow = window.matchMedia('(max-height: 449px)');

function subscribe(onChange: () => void) {
  lowWindow.addEventListener('change', onChange);
  return () => lowWindow.removeEventListener('change', onChange);
}

export const useIsLowWindow = () => useSyncExternalStore(subscribe, () => lowWindow.matches);
