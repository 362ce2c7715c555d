import { getParamFromObject } from '#/core/records/getParamFromObject';
import { toLowerCase, toUpperCase } from '#/core/texts/changeCase';
import { builtInTranslations, useTranslationsStore } from '#/core/texts/translationsStore';
import type { Texts } from '#/core/texts/TranslationTable';

type TextParams = Record<string, string | number | null | undefined>;

let liveTexts: Texts = {};

/** Loads the texts that the last sync stored. */
export function initTranslations(): void {
  liveTexts = useTranslationsStore.getState().getTranslations().en;
}

/** Adds fetched texts. Each group in them replaces the whole group of the same name. */
export function addTranslations(texts: Texts): void {
  liveTexts = { ...liveTexts, ...texts };
}

/**
 * The text for a key, with its `{{name}}` placeholders filled from `params`. A key without a text
 * is returned as it is; for a failure's code use `errorKeyOf`.
 */
export function localizeString(key: string, params: TextParams = {}, textCase = ''): string {
  const text = (lookUp(key) ?? key)
    .replace(/{{\s*(\w+)\s*}}/g, (_, name: string) => String(params[name] ?? ''))
    .replaceAll('\\n', '\n');

  if (textCase === 'uppercase') return toUpperCase(text);
  if (textCase === 'lowercase') return toLowerCase(text);
  return text;
}

/** Whether a key has a text that isn't blank. */
export const hasText = (key: string) => Boolean(lookUp(key)?.trim());

const lookUp = (key: string) => findText(liveTexts, key) ?? findText(builtInTranslations.en, key);

function findText(texts: Texts, key: string): string | undefined {
  const text = getParamFromObject(texts, key);
  return typeof text === 'string' ? text : undefined;
}
