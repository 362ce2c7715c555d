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

/**
 * Merges the tables into one record. The build flavour's values replace defaults; the market's
 * values replace both.
 */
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
 * The built-in configuration with the customer's country. Only the country is stored: everything
 * else must come from the running build, and its keys and tokens must not lie in an unencrypted
 * record.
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
