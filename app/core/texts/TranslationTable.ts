/** A text, or a group of them, under each name; a key such as "global.ok" is the path to one. */
export type Texts = { readonly [name: string]: string | Texts };

/** All texts of one language version, as built in, fetched and stored. */
export type TranslationTable = {
  /** Absent when the settings that announced the table named none. */
  languageVersion?: string;
  en: Texts;
};
