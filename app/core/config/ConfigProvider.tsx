import { createContext, useContext, useEffect, useEffectEvent, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { mapOverrides, readConfig } from '#/core/config/configValues';
import type { ConfigValues } from '#/core/config/configValues';
import { Environment, getEnvironment } from '#/core/config/environment';
import { EnvUtils } from '#/core/config/EnvUtils';
import { useFeatureFlagOverrideStore } from '#/core/config/features/featureFlagOverrideStore';
import { FeatureUtils } from '#/core/config/features/FeatureUtils';
import { useSettingsStore } from '#/core/config/settingsStore';
import { SyncUtils } from '#/core/config/SyncUtils';
import { useAskAgain } from '#/core/device/useAskAgain';
import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { logError } from '#/core/logging/logger';
import { mergeDeep } from '#/core/records/mergeDeep';

export type Config = ConfigValues & {
  /** The sync at the start has ended, successfully or not. */
  hasSyncedOnce: boolean;
  isPreProd: boolean;
  isProd: boolean;
};

/** Empty outside the provider, where nobody asks in the running app. */
export const ConfigContext = createContext({} as Config);

export const useConfig = () => useContext(ConfigContext);

async function syncAll(force: boolean) {
  await SyncUtils.syncSettings();
  // Missing texts must not keep the features away.
  const [texts] = await Promise.allSettled([SyncUtils.syncTranslations(force)]);
  await SyncUtils.syncFeatures();
  if (texts.status === 'rejected') throw texts.reason;
}

/**
 * Keeps the remote configuration up to date; true once the first sync has ended. `isMissing` says that
 * nothing is stored to go on with.
 */
function useSync(isMissing: boolean): boolean {
  const [hasSyncedOnce, setHasSyncedOnce] = useState(false);
  const [hasFailed, setHasFailed] = useState(false);
  /** Something may still be the last country's. Only a forced sync asks for everything anew. */
  const [hasForcedFailed, setHasForcedFailed] = useState(false);

  function sync(force: boolean) {
    const keepOutcome = (isFailure: boolean) => {
      setHasFailed(isFailure);
      if (force) setHasForcedFailed(isFailure);
    };
    return syncAll(force).then(
      () => keepOutcome(false),
      (error: unknown) => {
        keepOutcome(true);
        throw error;
      },
    );
  }
  const syncNow = useEffectEvent(sync);

  useEffect(() => {
    syncNow(false)
      .catch(logError)
      .finally(() => setHasSyncedOnce(true));
  }, []);

  useEffect(
    () =>
      EnvUtils.subscribeToAppConfigurationChange(
        'countryCode',
        () => void syncNow(true).catch(logError),
      ),
    [],
  );

  const isStuck = hasForcedFailed || (hasFailed && isMissing);
  useAskAgain(isStuck, () => sync(hasForcedFailed));
  // If this sync fails, the stored configuration stays in use until the next return.
  useReturnToForeground(() => {
    if (!isStuck) void sync(false).catch(() => {});
  });

  return hasSyncedOnce;
}

/** The stored configuration. A reset store keeps its last record until the next one arrives. */
function useStoredConfiguration() {
  const [settings, setSettings] = useState(() => EnvUtils.getSettings());
  const [features, setFeatures] = useState(() => FeatureUtils.getFeatures());
  const [appConfiguration, setAppConfiguration] = useState(() => EnvUtils.getConfigs());

  useEffect(() => EnvUtils.subscribeToSettingsChange(setSettings), []);
  useEffect(() => FeatureUtils.subscribeToFeatureChanges(setFeatures), []);
  useEffect(() => EnvUtils.subscribeToAllAppConfigurationChanges(setAppConfiguration), []);

  return { settings, features, appConfiguration };
}

/** Counts while no features have come yet: a link to a reward would find no page otherwise. */
const firstFeatures = {
  // Or every restaurant would take no orders.
  collect: 'true',
  loyalty: 'true',
  offers: 'true',
  loyaltySettings: { rewardSharing: 'true' },
  // Or the counter would be shown the member's fixed code, which it may refuse.
  qrCodeRefresh: 'true',
};

/** Offers the app's configuration as typed values with defaults. */
export function ConfigProvider({ children }: PropsWithChildren) {
  const { settings, features, appConfiguration } = useStoredConfiguration();
  const { featureFlags, isAllEnabled, disabledFeatures } = useFeatureFlagOverrideStore();
  const settingsCountry = useSettingsStore((state) => state.settingsCountry);
  const [environment] = useState(getEnvironment);
  const { countryCode } = appConfiguration;
  const isOfAnotherCountry = (settingsCountry ?? countryCode) !== countryCode;
  const hasSyncedOnce = useSync(!settings || !features || isOfAnotherCountry);

  const mergedFeatures = mergeDeep(
    {},
    features ?? firstFeatures,
    mapOverrides(disabledFeatures),
    isAllEnabled ? mapOverrides(featureFlags) : null,
  );

  const config: Config = {
    ...readConfig({ settings, settingsCountry, features: mergedFeatures, appConfiguration }),
    hasSyncedOnce,
    isPreProd: environment === Environment.Preproduction,
    isProd: environment === Environment.Production,
  };
  return <ConfigContext value={config}>{children}</ConfigContext>;
}
