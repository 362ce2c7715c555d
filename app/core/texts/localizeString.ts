import { getParamFromObject } from '#/core/records/getParamFromObject';
import { toLowerCase, toUpperCase } from '#/core/texts/changeCase';
import { builtInTranslations, useTranslationsStore } from '#/core/texts/translationsStore';
import type { Texts } from '#/core/texts/TranslationTable';

type TextParams = Record<string, string | number | null | undefined>;

let liveTexts: Texts = {};

/** Takes up the texts that the last sync stored. */
export function initTranslations(): void {
  liveTexts = useTranslationsStore.getState().getTranslations().en;
}

/** Lays fetched texts over the live ones: each namespace in them replaces the one of that name whole. */
export function addTranslations(texts: Texts): void {
  liveTexts = { ...liveTexts, ...texts };
}

/**
 * The text under a key, with its `{{name}}` placeholders filled from `params`.
 * A key that no table holds is its own text; for a failure's code there is `errorKeyOf`.
 */
export function localizeString(key: string, params: TextParams = {}, textCase = ''): string {
  const text = (lookUp(key) ?? key)
    .replace(/{{\s*(\w+)\s*}}/g, (_, name: string) => String(params[name] ?? ''))
    .replaceAll('\\n', '\n');

  if (textCase === 'uppercase') return toUpperCase(text);
  if (textCase === 'lowercase') return toLowerCase(text);
  return text;
}

/** Whether there is anything to read under a key. */
export const hasText = (key: string) => Boolean(lookUp(key)?.trim());

const lookUp = (key: string) => findText(liveTexts, key) ?? findText(builtInTranslations.en, key);

function findText(texts: Texts, key: string): string | undefined {
  const text = getParamFromObject(texts, key);
  return typeof text === 'string' ? text : undefined;
}
