import { NavigationContext } from '@react-navigation/native';
import { use, useSyncExternalStore } from 'react';

import { appState } from '#/core/platform/device/appState';

/**
 * The current time as state, rounded down to `interval` ms. Pass it to whatever depends on the
 * clock, as the React compiler repeats a call only when its inputs change. The time stops while the
 * screen has no focus or `isPassing` is false.
 */
export function useNow(interval: number, isPassing = true): number {
  // Providers, alerts and the gallery are outside of screens, so they count as always in front.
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
