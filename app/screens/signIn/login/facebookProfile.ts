import { logInfo } from '#/core/logging/logger';
import { platformName } from '#/core/platform/app/platformName';
import {
  facebookLogin,
  type FacebookAccessToken,
  type FacebookProfile,
} from '#/core/platform/signIn/facebookLogin';
import { localizeString } from '#/core/texts/localizeString';

type FacebookUser = {
  id: string;
  email?: string;
  firstName?: string;
  lastName?: string;
  accessToken: string;
};

/** Opens Facebook's sign-in; false when somebody leaves it or keeps a detail back. */
export async function logInWithPermissions(): Promise<boolean> {
  if (platformName === 'android') {
    logInfo('Facebook login set to web only');
    facebookLogin.setLoginBehavior('web_only');
  }
  facebookLogin.logOut();
  const { isCancelled, declinedPermissions } = await facebookLogin.logInWithPermissions([
    'email',
    'public_profile',
  ]);
  return !isCancelled && !declinedPermissions?.length;
}

/** Makes the answer of the profile request a user, or a failure that says what is missing. */
export function getFacebookMeGraphCallback(
  { accessToken, userID }: FacebookAccessToken,
  resolve: (user: FacebookUser) => void,
  reject: (error: unknown) => void,
) {
  return (error?: object, result?: FacebookProfile) => {
    const missing = localizeString('login.facebookRequestMissing');
    if (error) return reject(error);
    if (!result) return reject(new Error(`${missing}.`));
    const id = result.id || userID;
    if (!id) return reject(new Error(`${missing} ID`));
    const { email, first_name: firstName, last_name: lastName } = result;
    resolve({ id, email, firstName, lastName, accessToken });
  };
}

export async function getFBUserInfo(): Promise<FacebookUser> {
  const token = await facebookLogin.getCurrentAccessToken();
  if (!token) throw new Error(localizeString('login.facebookAccessTokenMissing'));
  return new Promise((resolve, reject) => {
    facebookLogin.requestProfile(
      { path: '/me', fields: 'id,email,first_name,last_name', accessToken: token.accessToken },
      getFacebookMeGraphCallback(token, resolve, reject),
    );
  });
}
