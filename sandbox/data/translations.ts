/** Texts by namespace and key; what is absent here, the app's own table says. */
export type Translations = Record<string, Record<string, string>>;

export function createTranslations(): Translations {
  return {};
}
