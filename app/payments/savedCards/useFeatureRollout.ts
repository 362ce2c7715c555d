import { useEffect } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import type { ConfigValues } from '#/core/config/configValues';
import { logError } from '#/core/logging/logger';
import { useUser } from '#/core/member/UserProvider';
import { sha256Hex } from '#/core/platform/ciphers/digests';

type FieldOf<Value> = {
  [Name in keyof ConfigValues]: ConfigValues[Name] extends Value ? Name : never;
}[keyof ConfigValues];

/** Fields of the configuration that a gradually released feature goes by. */
export type RolloutNames = {
  featureFlagName: FieldOf<boolean>;
  rolloutEmailRegexSettingName: FieldOf<string>;
  /** A fraction: 1 lets everybody in. */
  rolloutPercentageSettingName: FieldOf<number>;
};

const HEX_DIGITS = 15;

/** A number from 0 to 1 that is the same for an address on every device. */
export function getDeterministicPercentageFromEmail(email: string): number {
  return parseInt(sha256Hex(email).slice(0, HEX_DIGITS), 16) / 16 ** HEX_DIGITS;
}

/** Nothing for a pattern that doesn't compile. */
function readPattern(pattern: string): RegExp | undefined {
  try {
    return new RegExp(pattern);
  } catch {
    return undefined;
  }
}

/** Whether a feature that is released customer by customer is on for the one who is signed in. */
export function useFeatureRollout(names: RolloutNames): { isEnabled: boolean } {
  const config = useConfig();
  const { user } = useUser();
  const settingName = names.rolloutEmailRegexSettingName;
  const source = config[settingName];
  const percentage = config[names.rolloutPercentageSettingName];
  const email = (config[names.featureFlagName] && user?.email) || '';
  const pattern = readPattern(source);

  const isBroken = email !== '' && !pattern;
  useEffect(() => {
    if (isBroken) logError(`Invalid regex in setting '${settingName}'`);
  }, [isBroken, settingName, source]);

  const isChosen = source !== '' && pattern?.test(email);
  const isDrawn = percentage >= 1 || getDeterministicPercentageFromEmail(email) < percentage;
  return { isEnabled: email !== '' && (isChosen || isDrawn) };
}
