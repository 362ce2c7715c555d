import * as AppleAuthentication from 'expo-apple-authentication';

/** A customer's Apple account. Name and e-mail address come with the first sign-in only. */
type AppleCredential = {
  user: string;
  identityToken: string | null;
  email?: string | null;
  fullName?: { givenName?: string | null; familyName?: string | null } | null;
};

export type AppleSignIn = {
  isSupported: () => Promise<boolean>;
  signIn: () => Promise<AppleCredential>;
  isAuthorized: (user: string) => Promise<boolean>;
};

const { AppleAuthenticationScope: Scope, AppleAuthenticationCredentialState: State } =
  AppleAuthentication;

export const appleSignIn: AppleSignIn = {
  isSupported: () => AppleAuthentication.isAvailableAsync(),
  signIn: () =>
    AppleAuthentication.signInAsync({ requestedScopes: [Scope.FULL_NAME, Scope.EMAIL] }),
  isAuthorized: async (user) =>
    (await AppleAuthentication.getCredentialStateAsync(user)) === State.AUTHORIZED,
};
