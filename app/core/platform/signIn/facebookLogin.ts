type FacebookLoginResult = { isCancelled: boolean; declinedPermissions?: string[] };

export type FacebookAccessToken = { accessToken: string; userID?: string };

export type FacebookProfile = {
  id?: string;
  email?: string;
  first_name?: string;
  last_name?: string;
};

type ProfileCallback = (error?: object, result?: FacebookProfile) => void;

/** The functions of the Facebook SDK that the app uses. */
export type FacebookLogin = {
  setLoginBehavior: (behaviour: 'web_only') => void;
  logOut: () => void;
  logInWithPermissions: (permissions: string[]) => Promise<FacebookLoginResult>;
  getCurrentAccessToken: () => Promise<FacebookAccessToken | null>;
  requestProfile: (
    request: { path: '/me'; fields: string; accessToken: string },
    callback: ProfileCallback,
  ) => void;
};

async function missing(): Promise<never> {
  // The real SDK needs the chain's app id when the app is built.
  throw new Error('This build has no Facebook SDK');
}

export const facebookLogin: FacebookLogin = {
  setLoginBehavior() {},
  logOut() {},
  logInWithPermissions: missing,
  getCurrentAccessToken: missing,
  requestProfile: (_, callback) => callback(new Error('This build has no Facebook SDK')),
};
