import { buildEnv } from '#/core/platform/app/buildEnv';
import { openFramedPage } from '#/core/platform/views/framedPage.web';
import { localizeString } from '#/core/texts/localizeString';

/** What the customer chose on the page that replaces the sign-in providers. */
type SignInChoice = {
  outcome: 'signedIn' | 'refused' | 'cancelled' | 'failed';
  userId: string;
  token: string;
  firstName?: string;
  lastName?: string;
  email?: string;
};

/** Lets the customer choose an account at a provider; closing the page counts as cancelled. */
export async function openSignInPage(provider: 'facebook' | 'apple'): Promise<SignInChoice> {
  const answer = await openFramedPage(`${buildEnv('SIGN_IN_PROVIDERS_URL')}/${provider}`, {
    title: localizeString('signInEmail.viewTitle'),
  });
  return (answer ?? { outcome: 'cancelled' }) as SignInChoice;
}
