/** Texts by namespace and key; those that are missing here come from the app's own table. */
export type Translations = Record<string, Record<string, string>>;

export function createTranslations(): Translations {
  return {};
}
