import { localizeString } from '#/core/texts/localizeString';

/**
 * A text with prices in place of its `{...}` placeholders. Removes a currency symbol before a
 * placeholder, as the prices have their own.
 */
export const localizePriceText = (key: string) => localizeString(key).replace(/[£€$]\s*(?={)/g, '');
