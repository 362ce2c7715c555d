import Constants from 'expo-constants';

import { platformName } from '#/core/platform/app/platformName';

import type { BuildSetting } from '../../../../app.config';

const settings: Partial<Record<BuildSetting, string>> = Constants.expoConfig?.extra ?? {};

/** Where addresses that begin with "/" are served; in a browser, where the page came from. */
function localOrigin() {
  return platformName === 'web' ? window.location.origin : (settings.SANDBOX_ORIGIN ?? '');
}

/** A build setting, or "". An address that begins with "/" becomes absolute. */
export function buildEnv(key: BuildSetting): string {
  const value = settings[key] ?? '';
  return value.startsWith('/') ? `${localOrigin()}${value}` : value;
}
