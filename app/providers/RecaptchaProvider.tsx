import { createContext, useContext, useEffect, useRef, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { RecaptchaError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import {
  CustomRecaptchaActions,
  RecaptchaPredefinedLoginAction,
  RecaptchaPredefinedSignUpAction,
} from '#/core/member/phone/recaptchaActions';
import { initClient, type RecaptchaClient } from '#/core/platform/signIn/recaptcha';

const TIME_OUT = 10_000;

type LoadingState = 'notLoaded' | 'loading' | 'loaded' | 'invalidKey';

/** Each function resolves with a token, or with "" if there is none; they never reject. */
type RecaptchaContextValue = {
  loadingState: LoadingState;
  login: () => Promise<string>;
  signup: () => Promise<string>;
  generateOtp: () => Promise<string>;
};

/** Empty outside the provider; in the running app everything is inside. */
export const RecaptchaContext = createContext({} as RecaptchaContextValue);

export const useRecaptcha = () => useContext(RecaptchaContext);

/** Provides tokens which prove that a person signs in, registers or asks for a code. */
export function RecaptchaProvider({ children }: PropsWithChildren) {
  const { recaptchaSiteKey, isRecaptchaEnabled } = useConfig();
  const [loadingState, setLoadingState] = useState<LoadingState>('notLoaded');
  const client = useRef<RecaptchaClient>(undefined);
  const lastKey = useRef<string>(undefined);
  const isEnabled = Boolean(recaptchaSiteKey) && isRecaptchaEnabled;

  useEffect(() => {
    const mayLoad = loadingState === 'notLoaded' || loadingState === 'invalidKey';
    if (!mayLoad || !isEnabled || recaptchaSiteKey === lastKey.current) return;
    lastKey.current = recaptchaSiteKey;
    setLoadingState('loading');
    initClient(recaptchaSiteKey, TIME_OUT).then(
      (loaded) => {
        client.current = loaded;
        setLoadingState('loaded');
      },
      () => setLoadingState('invalidKey'),
    );
  }, [loadingState, isEnabled, recaptchaSiteKey]);

  async function tokenFor(action: string): Promise<string> {
    if (!isEnabled || !client.current) return '';
    try {
      return await client.current.execute(action, TIME_OUT);
    } catch (error) {
      logError(error, RecaptchaError.RecaptchaGenerationFailedError);
      return '';
    }
  }

  const value: RecaptchaContextValue = {
    loadingState,
    login: () => tokenFor(RecaptchaPredefinedLoginAction),
    signup: () => tokenFor(RecaptchaPredefinedSignUpAction),
    generateOtp: () => tokenFor(CustomRecaptchaActions.GENERATE_OTP),
  };
  return <RecaptchaContext value={value}>{children}</RecaptchaContext>;
}
