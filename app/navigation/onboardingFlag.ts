import { EnvUtils } from '#/core/config/EnvUtils';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';

const COMPLETE = 'true';

const flagKey = () => EnvUtils.getEnvParamOrThrow('constants.onboardingComplete');

/** Remembers that the customer has chosen a restaurant, so that later starts open on the tabs. */
export async function setOnboardingComplete() {
  await keyValueStorage.setItem(flagKey(), COMPLETE);
}

export async function getOnboardingComplete(): Promise<boolean> {
  return (await keyValueStorage.getItem(flagKey())) === COMPLETE;
}

/** Makes the next start begin with onboarding. */
export async function clearOnboardingComplete() {
  await keyValueStorage.removeItem(flagKey());
}
