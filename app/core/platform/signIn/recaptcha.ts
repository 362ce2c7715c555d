import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** The action that a token is for: a predefined one, or one of the app's own. */
type RecaptchaAction = 'login' | 'signup' | (string & {});

export type RecaptchaClient = {
  execute: (action: RecaptchaAction, timeout: number) => Promise<string>;
};

let tokens = 0;

/**
 * Prepares the client that tells people from programs. This is a stand-in, as the SDK needs the
 * chain's keys. With a key that begins with "bad" it fails to load; with "mute", every token fails.
 */
export async function initClient(siteKey: string, timeout: number): Promise<RecaptchaClient> {
  recordSdkCall('recaptcha', 'initClient', siteKey, timeout);
  if (siteKey.startsWith('bad')) throw new Error('The site key is not valid');
  return {
    async execute(action, limit) {
      recordSdkCall('recaptcha', 'execute', action, limit);
      if (siteKey.startsWith('mute')) throw new Error('No token');
      tokens += 1;
      return `sandbox.${action}.${tokens}`;
    },
  };
}
