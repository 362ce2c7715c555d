import { InitializationError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { buildEnv } from '#/core/platform/app/buildEnv';
import { isRecord } from '#/core/records/isRecord';
import { translationResources } from '#/core/texts/translationResources';
import type { TranslationTable } from '#/core/texts/TranslationTable';

type TranslationsState = {
  translations: TranslationTable;
  getTranslations: () => TranslationTable;
  setTranslations: (translations: TranslationTable) => void;
  reset: () => void;
};

/** The built-in texts of the build's market. */
export const builtInTranslations: TranslationTable = translationResources.translations[
  buildEnv('MARKET_CODE') || 'UK'
] ?? { en: {} };

function isTranslationTable(value: unknown): value is TranslationTable {
  return isRecord(value) && isRecord(value.en);
}

export const useTranslationsStore = createPersistedStore<TranslationsState>(
  StoreName.Translations,
  (set, get) => ({
    translations: builtInTranslations,
    getTranslations: () => get().translations,
    setTranslations: (translations) => set({ translations }),
    // Without their version, so that the next sync brings those of the country that has changed.
    reset: () => set({ translations: { en: builtInTranslations.en } }),
  }),
  {
    // Only fetched texts are stored: stored built-in ones would outlast an app update.
    partialize: ({ translations }) => ({
      translations: translations.en === builtInTranslations.en ? { en: {} } : translations,
    }),
    merge: (stored, initial) => {
      if (!isRecord(stored) || !('translations' in stored)) return initial;
      if (isTranslationTable(stored.translations)) {
        return { ...initial, translations: stored.translations };
      }
      logError(new Error('The stored texts are no table'), InitializationError.i18nInitError);
      return initial;
    },
  },
);
