import { buildEnv } from '#/core/platform/app/buildEnv';
import { openFramedPage } from '#/core/platform/views/framedPage.web';
import { localizeString } from '#/core/texts/localizeString';

/** What the page that stands in for the sign-in providers tells of the choice made there. */
type SignInChoice = {
  outcome: 'signedIn' | 'refused' | 'cancelled' | 'failed';
  userId: string;
  token: string;
  firstName?: string;
  lastName?: string;
  email?: string;
};

/** Lets somebody choose who they are at a provider; a closed page counts as a cancel. */
export async function chooseWhoToBe(provider: 'facebook' | 'apple'): Promise<SignInChoice> {
  const answer = await openFramedPage(`${buildEnv('SIGN_IN_PROVIDERS_URL')}/${provider}`, {
    title: localizeString('signInEmail.viewTitle'),
  });
  return (answer ?? { outcome: 'cancelled' }) as SignInChoice;
}
