import type { Config } from '#/core/config/ConfigProvider';
import { readConfig } from '#/core/config/configValues';
import { EnvUtils } from '#/core/config/EnvUtils';
import type { RemoteFeatures } from '#/core/config/features/featuresStore';

/** What `useConfig` gives once these settings and features have arrived. */
export function syncedConfig(
  settings: Record<string, unknown>,
  features: RemoteFeatures = {},
): Config {
  return {
    ...readConfig({ settings, features, appConfiguration: EnvUtils.getConfigs() }),
    hasSyncedOnce: true,
    isPreProd: false,
    isProd: false,
  };
}
