import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';
import type { FacebookLogin } from '#/core/platform/signIn/facebookLogin';
import { openSignInPage } from '#/core/platform/signIn/signInPage.web';

type Choice = Awaited<ReturnType<typeof openSignInPage>>;

let chosen: Choice | undefined;

/** In a browser a local page replaces Facebook. */
export const facebookLogin: FacebookLogin = {
  setLoginBehavior() {},
  logOut() {
    recordSdkCall('facebook', 'logOut');
    chosen = undefined;
  },
  async logInWithPermissions(permissions) {
    recordSdkCall('facebook', 'logInWithPermissions', permissions);
    const choice = await openSignInPage('facebook');
    if (choice.outcome === 'failed') throw new Error('Facebook is away');
    if (choice.outcome === 'signedIn') chosen = choice;
    return {
      isCancelled: choice.outcome === 'cancelled',
      declinedPermissions: choice.outcome === 'refused' ? ['email'] : [],
    };
  },
  async getCurrentAccessToken() {
    return chosen ? { accessToken: chosen.token, userID: chosen.userId } : null;
  },
  requestProfile({ path, fields }, callback) {
    recordSdkCall('facebook', 'requestProfile', path, fields);
    const { userId: id, email, firstName: first_name, lastName: last_name } = chosen ?? {};
    callback(undefined, { id, email, first_name, last_name });
  },
};
