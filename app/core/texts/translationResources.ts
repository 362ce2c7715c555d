import type { TranslationTable } from './TranslationTable';

type TranslationResources = {
  /** By market code. */
  translations: { readonly [marketCode: string]: TranslationTable | undefined };
  /** The language code of each market. */
  locales: { readonly [marketCode: string]: 'en' | undefined };
};

/** The texts delivered with the app. */
export const translationResources: TranslationResources = {
  translations: { UK: { languageVersion: '270', en: {} } },
  locales: { UK: 'en' },
};
