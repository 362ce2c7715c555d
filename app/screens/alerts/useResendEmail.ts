import { useEffect, useEffectEvent, useState } from 'react';

import { EnvUtils } from '#/core/config/EnvUtils';
import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { logError } from '#/core/logging/logger';
import { sendEmail } from '#/core/member/memberCalls';
import type { UserRecord } from '#/core/member/userSlice';
import { appState } from '#/core/platform/device/appState';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { isApiFailure } from '#/core/rest/ApiResult';
import { useAlert } from '#/providers/AlertProvider';

/** Seconds between two e-mails. */
const COOLDOWN = 60;

const nowInSeconds = () => Math.round(Date.now() / 1000);

/**
 * The stored start of the cooldown, which outlives the prompt: a time in seconds, or the text
 * "true" right after a registration, which has just sent an e-mail.
 */
const storedStart = {
  key: () => EnvUtils.getEnvParamOrThrow('login.firstLoginRequest'),
  read: () => keyValueStorage.getItem(storedStart.key()),
  write: (second: number) => keyValueStorage.setItem(storedStart.key(), String(second)),
  remove: () => keyValueStorage.removeItem(storedStart.key()),
};

async function isStoredCooldownOver() {
  const start = Number(await storedStart.read());
  return nowInSeconds() - start > COOLDOWN;
}

/** Sends the activation e-mail again, at most once a minute. */
export function useResendEmail(user: UserRecord | null) {
  const { displayEmailSentAlert } = useAlert();
  const [errorKey, setErrorKey] = useState<string>();
  /** When the cooldown on screen began, in seconds; undefined while none runs. */
  const [start, setStart] = useState<number>();
  const oneAtATime = useOneAtATime();

  useEffect(() => {
    if (start === undefined) return;
    const timer = setTimeout(() => {
      setStart(undefined);
      setErrorKey(undefined);
    }, COOLDOWN * 1000);
    return () => clearTimeout(timer);
  }, [start]);

  useEffect(() => {
    let isOpen = true;
    async function takeUpCooldown() {
      if (!(await storedStart.read()) || !isOpen) return;
      setStart(nowInSeconds());
      await storedStart.remove();
    }
    takeUpCooldown().catch(logError);
    return () => {
      isOpen = false;
    };
  }, []);

  const leaveApp = useEffectEvent(async () => {
    // Phones stop the timers of an app in the background, so the start is stored.
    setStart(undefined);
    if (!(await storedStart.read())) await storedStart.write(start ?? nowInSeconds());
  });

  useEffect(
    () =>
      appState.onChange((state) => {
        if (state === 'background') leaveApp().catch(logError);
      }),
    [],
  );

  async function returnToApp() {
    if (!(await isStoredCooldownOver())) return;
    setErrorKey(undefined);
    await storedStart.remove();
  }
  useReturnToForeground(() => void returnToApp().catch(logError));

  async function resend() {
    const isCoolingDown = start !== undefined || !(await isStoredCooldownOver());
    setErrorKey(isCoolingDown ? 'register.emailLimit' : undefined);
    if (isCoolingDown) return;

    await storedStart.remove();
    const { email } = user ?? {};
    if (!email) return;
    const answer = await sendEmail({ email });
    // Without an error, the member would wait for an e-mail that never comes.
    if (isApiFailure(answer)) return setErrorKey('500.error');
    storedStart.write(nowInSeconds()).catch(logError);
    displayEmailSentAlert(email);
  }

  return {
    errorKey,
    resendVerificationEmail: () => oneAtATime(() => resend().catch(logError)),
  };
}
