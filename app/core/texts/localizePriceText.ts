import { localizeString } from '#/core/texts/localizeString';

/**
 * A text whose `{...}` placeholders stand for prices. Those bring their own currency, so that which
 * a synced text may have in front of them goes.
 */
export const localizePriceText = (key: string) => localizeString(key).replace(/[£€$]\s*(?={)/g, '');
