import { getDeviceModel } from '#/core/platform/device/deviceModel';
import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';
import type { AppleSignIn } from '#/core/platform/signIn/appleSignIn';
import { openSignInPage } from '#/core/platform/signIn/signInPage.web';

let refusedUser: string | undefined;

/** In a browser a local page replaces Apple's sheet. */
export const appleSignIn: AppleSignIn = {
  isSupported: async () => /^(iPhone|iPad)$/.test(getDeviceModel().name),
  async signIn() {
    recordSdkCall('apple', 'signIn');
    const { outcome, userId, token, email, firstName, lastName } = await openSignInPage('apple');
    if (outcome === 'cancelled' || outcome === 'failed') throw new Error(`Apple sheet ${outcome}`);
    const user = userId ?? 'refused';
    refusedUser = outcome === 'refused' ? user : undefined;
    return {
      user,
      identityToken: token ?? null,
      email,
      fullName: { givenName: firstName, familyName: lastName },
    };
  },
  isAuthorized: async (user) => user !== refusedUser,
};
