import {
  getBrightnessAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync,
} from 'expo-brightness';

import { platformName } from '#/core/platform/app/platformName';

export type ScreenBrightness = {
  /** From 0 to 1. */
  read: () => Promise<number>;
  /** As bright as it gets. */
  raise: () => Promise<void>;
  /** Ends the raise; iOS needs to be told how bright it was before. */
  restore: (before: number) => Promise<void>;
};

/** How bright the app is shown; the phone's own setting stays as it is. */
export const screenBrightness: ScreenBrightness = {
  read: getBrightnessAsync,
  raise: () => setBrightnessAsync(1),
  restore: (before) =>
    platformName === 'android' ? restoreSystemBrightnessAsync() : setBrightnessAsync(before),
};
