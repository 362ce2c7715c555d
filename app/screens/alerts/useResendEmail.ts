import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { EnvUtils } from '#/core/config/EnvUtils';
import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { logError } from '#/core/logging/logger';
import { sendEmail } from '#/core/member/memberCalls';
import type { UserRecord } from '#/core/member/userSlice';
import { appState } from '#/core/platform/device/appState';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { isError } from '#/core/rest/ApiResult';
import { useAlert } from '#/providers/AlertProvider';

/** Seconds between two e-mails. */
const COOLDOWN = 60;

const nowInSeconds = () => Math.round(Date.now() / 1000);

/**
 * Outlives the prompt: the second in which the cooldown began or, right after a registration, which
 * has just sent an e-mail, the text "true".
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
  /** The second in which the cooldown on screen began; none while it doesn't run. */
  const [start, setStart] = useState<number>();
  const isSending = useRef(false);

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
    // The phone stops the timer of an app that nobody sees, so the count goes on in the item.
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
    // The prompt says that an e-mail was sent: without a word, the member would wait for it.
    if (isError(answer)) return setErrorKey('500.error');
    storedStart.write(nowInSeconds()).catch(logError);
    displayEmailSentAlert(email);
  }

  async function resendVerificationEmail() {
    // A second press must not send a second e-mail while the first is on its way.
    if (isSending.current) return;
    isSending.current = true;
    await resend().catch(logError);
    isSending.current = false;
  }

  return { errorKey, resendVerificationEmail };
}
