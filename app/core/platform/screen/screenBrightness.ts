import {
  getBrightnessAsync,
  restoreSystemBrightnessAsync,
  setBrightnessAsync,
} from 'expo-brightness';

import { platformName } from '#/core/platform/app/platformName';

export type ScreenBrightness = {
  /** From 0 to 1. */
  read: () => Promise<number>;
  /** Sets the highest brightness. */
  raise: () => Promise<void>;
  /** Restores the earlier brightness; only iOS needs `before` for this. */
  restore: (before: number) => Promise<void>;
};

/** The brightness while the app is in front; the phone's own setting doesn't change. */
export const screenBrightness: ScreenBrightness = {
  read: getBrightnessAsync,
  raise: () => setBrightnessAsync(1),
  restore: (before) =>
    platformName === 'android' ? restoreSystemBrightnessAsync() : setBrightnessAsync(before),
};
