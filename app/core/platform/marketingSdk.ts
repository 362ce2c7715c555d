import { recordSdkCall } from '#/core/platform/sdkCalls';

/** The marketing SDK. A stand-in that remembers what it was told; the real one plugs in here. */
export const marketingSdk = {
  changeUser(id: string) {
    recordSdkCall('marketing', 'changeUser', id);
  },

  /** The link of the message that opened the app. */
  async launchLink(): Promise<string | null> {
    return null;
  },
};
