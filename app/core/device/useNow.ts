import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

import { appState } from '#/core/platform/device/appState';

/**
 * The time as state, in steps of an interval, for whatever a screen judges by it: a call whose inputs stay
 * the same is worked out once. It rests while the screen has no focus or nobody needs it to pass.
 */
export function useNow(interval: number, isPassing = true): number {
  // Providers, alerts and the gallery are on no screen, and always in front.
  const screen = use(NavigationContext);

  function subscribe(onChange: () => void) {
    if (!isPassing) return () => {};

    let timer: ReturnType<typeof setTimeout> | undefined;
    const rest = () => clearTimeout(timer);
    function run() {
      rest();
      timer = setTimeout(run, interval - (Date.now() % interval));
      onChange();
    }
    if (screen?.isFocused() ?? true) run();
    const stops = [
      rest,
      screen?.addListener('focus', run),
      screen?.addListener('blur', rest),
      // Phones stop the timers of an app in the background.
      appState.onChange(onChange),
    ];
    return () => stops.forEach((stop) => stop?.());
  }

  return useSyncExternalStore(subscribe, () => Math.floor(Date.now() / interval) * interval);
}
