import type { BuiltInSettings } from '#/core/config/appConfigurationTables';
import { EnvUtils } from '#/core/config/EnvUtils';
import { logError } from '#/core/logging/logger';
import { sha256Hex } from '#/core/platform/ciphers/digests';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { localizeString } from '#/core/texts/localizeString';

type SettingName = keyof BuiltInSettings['login'];

/** How many failures lock an address, and for how many seconds. */
type AttemptLimits = {
  level1: number;
  level2: number;
  max: number;
  interval1: number;
  interval2: number;
};

/** The settings bring them as numbers or texts. */
export function getAttemptLimits(): AttemptLimits {
  const limit = (name: SettingName) => Number(EnvUtils.getEnvParam(`login.${name}`));
  return {
    level1: limit('maxUnsuccessfulLoginsLevel1'),
    level2: limit('maxUnsuccessfulLoginsLevel2'),
    max: limit('maxUnsuccessfulLogins'),
    interval1: limit('blockIntervalLevel1'),
    interval2: limit('blockIntervalLevel2'),
  };
}

export const lockedMessage = (seconds: number) =>
  localizeString('loginAttempt.loginLockedMessage', { time: seconds / 60 });

/** The message after this many failures. */
export function getAttemptMessage(count: number, limits: AttemptLimits): string {
  const { level1, level2, max, interval1, interval2 } = limits;
  if (count >= max) return localizeString('loginAttempt.userBlockedMessage');
  if (count >= level2) return lockedMessage(interval2);
  if (count >= level1) return lockedMessage(interval1);
  return localizeString('loginAttempt.firstWarningMessage', { attemptsRemaining: level1 - count });
}

/** Whether a try is refused this many seconds after the last failure. */
export function isLocked(count: number, elapsed: number, limits: AttemptLimits): boolean {
  if (count >= limits.max) return true;
  if (count >= limits.level2) return elapsed < limits.interval2;
  return count >= limits.level1 && elapsed < limits.interval1;
}

/** Item names lie open on the phone, so they don't tell who has tried to sign in. */
const recordKey = (name: SettingName, email: string) =>
  `${EnvUtils.getEnvParamOrThrow(`login.${name}`)}-${sha256Hex(email)}`;

/** The failed sign-ins of one address, in the case in which it was typed, on this device. */
export function attemptsOf(email: string) {
  const first = recordKey('firstLoginRequest', email);
  const count = recordKey('invalidAttemptCount', email);
  const last = recordKey('lastLoginRequest', email);
  // Failures of the storage are only logged; the next try goes by what is stored.
  const clear = () => keyValueStorage.multiRemove([first, count, last]).catch(logError);
  const keep = (key: string, text: string) => keyValueStorage.setItem(key, text).catch(logError);

  async function readCount(): Promise<number> {
    return Number(await keyValueStorage.getItem(count)) || 0;
  }

  return {
    clear,
    readCount,

    /** Counts and locks end with the calendar day on which the first try was made. */
    async clearOfOtherDays() {
      const stored = await keyValueStorage.getItem(first);
      if (!stored) await keep(first, new Date().toISOString());
      else if (new Date(stored).toDateString() !== new Date().toDateString()) await clear();
    },

    async secondsSinceLast(): Promise<number> {
      const stored = await keyValueStorage.getItem(last);
      return stored ? Math.floor((Date.now() - Date.parse(stored)) / 1000) : Infinity;
    },

    /** Lets one try through at once, for a new password. A blocked address stays blocked. */
    allowOneTry: () => keyValueStorage.removeItem(last).catch(logError),

    /** Counts one more failure. */
    async add(): Promise<number> {
      const next = (await readCount()) + 1;
      await keep(last, new Date().toISOString());
      await keep(count, String(next));
      return next;
    },
  };
}
