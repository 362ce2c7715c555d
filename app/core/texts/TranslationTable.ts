/** Texts and groups of texts by name; a key such as "global.ok" is the path to a text. */
export type Texts = { readonly [name: string]: string | Texts };

/** All texts of one language version. */
export type TranslationTable = {
  /** Absent if the settings named no version. */
  languageVersion?: string;
  en: Texts;
};
