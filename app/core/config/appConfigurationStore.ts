import { appConfigurationTables } from '#/core/config/appConfigurationTables';
import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { buildEnv } from '#/core/platform/app/buildEnv';
import { getParamFromObject } from '#/core/records/getParamFromObject';
import { mergeDeep } from '#/core/records/mergeDeep';

export type AppConfiguration = Record<string, unknown>;

type AppConfigurationState = {
  appConfigurations: AppConfiguration;
  getAppConfiguration: () => AppConfiguration;
  updatePartialAppConfig: (partial: AppConfiguration) => void;
  setAppConfiguration: (configuration: AppConfiguration) => void;
  reset: () => void;
};

/** The tables as one record: what a build flavour says wins over defaults, a market over all. */
export function mergeBuiltInTables(build: string, market: string): AppConfiguration {
  const { default: everywhere } = appConfigurationTables;
  const inMarket = Object.hasOwn(appConfigurationTables, market)
    ? appConfigurationTables[market]
    : undefined;
  return {
    ...everywhere.default,
    ...inMarket?.default,
    ...everywhere[build],
    ...inMarket?.[build],
  };
}

const builtIn = mergeBuiltInTables(buildEnv('APP_BUILD'), buildEnv('MARKET_CODE'));

/**
 * The built-in configuration with the customer's country. Only the country is stored: all else must
 * come from the running build, and its keys and tokens don't belong into an unencrypted record.
 */
export const useAppConfigurationStore = createPersistedStore<AppConfigurationState>(
  StoreName.AppConfigurations,
  (set, get) => ({
    appConfigurations: builtIn,
    getAppConfiguration: () => get().appConfigurations,
    updatePartialAppConfig: (partial) =>
      set({ appConfigurations: mergeDeep({}, get().appConfigurations, partial) }),
    setAppConfiguration: (appConfigurations) => set({ appConfigurations }),
    reset: () => set({ appConfigurations: builtIn }),
  }),
  {
    partialize: ({ appConfigurations: { countryCode } }) => ({
      appConfigurations: { countryCode },
    }),
    merge: (stored, initial) => {
      const countryCode = getParamFromObject(stored, 'appConfigurations.countryCode');
      if (typeof countryCode !== 'string') return initial;
      return { ...initial, appConfigurations: { ...initial.appConfigurations, countryCode } };
    },
  },
);
