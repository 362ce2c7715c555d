import { logError } from '#/core/logging/logger';
import { getTempSsoUser, setTempSsoUser } from '#/core/member/sessionStorage';
import { textOf } from '#/core/records/textOf';

/** The sign-in providers, as events and requests name them. */
export const providers = { facebook: 'facebook', apple: 'apple' } as const;

export type Provider = keyof typeof providers;

/** A person's details at Facebook or Apple. */
export type SsoRegistrationDetails = {
  email?: string;
  firstName?: string;
  lastName?: string;
  id: string;
  origin: 'App';
  provider: Provider;
  providerToken: string;
  providerUserId: string;
  userFrom: Provider;
};

/**
 * The details with both names; undefined if the names are missing. Apple tells them only once, so
 * they are kept on the device until the registration.
 */
export async function completeSsoDetails(
  details: SsoRegistrationDetails,
): Promise<SsoRegistrationDetails | undefined> {
  if (details.firstName && details.lastName) {
    await setTempSsoUser(details).catch(logError);
    return details;
  }
  const stored = await getTempSsoUser();
  const isSamePerson =
    stored?.provider === details.provider && stored.providerUserId === details.providerUserId;
  if (!isSamePerson || !stored.firstName || !stored.lastName) return undefined;
  return {
    ...details,
    // A stored record without an address must not hide the one from the provider.
    email: textOf(stored.email) || details.email,
    firstName: textOf(stored.firstName),
    lastName: textOf(stored.lastName),
  };
}
