import type { ScreenBrightness } from '#/core/platform/screen/screenBrightness';
import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** Does nothing, as a browser can't change the brightness. */
export const screenBrightness: ScreenBrightness = {
  read: async () => 1,
  raise: async () => recordSdkCall('brightness', 'raise'),
  restore: async () => recordSdkCall('brightness', 'restore'),
};
