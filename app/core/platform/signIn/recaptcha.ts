import { recordSdkCall } from '#/core/platform/sdks/sdkCalls';

/** What a client tells of an action: one of its own, or a name of the app's. */
export type RecaptchaAction = 'login' | 'signup' | (string & {});

export type RecaptchaClient = {
  execute: (action: RecaptchaAction, timeout: number) => Promise<string>;
};

let tokens = 0;

/**
 * Prepares the client that tells people from programs. It stands in for the SDK, which needs keys of
 * the chain: a key that begins with "bad" fails to load, one that begins with "mute" at every token.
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
