import { useConfig } from '#/core/config/ConfigProvider';
import { deviceInfo } from '#/core/platform/device/deviceInfo';

/** The app's version as the customer sees it, with the build number except in production. */
export function useBuildNumber() {
  const { isPreProd } = useConfig();
  const build = isPreProd ? ` (${deviceInfo.buildNumber()})` : '';
  return { buildNumber: `v${deviceInfo.appVersion()}${build}` };
}
