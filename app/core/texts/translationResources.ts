import { accountTexts } from '#/core/texts/en/account';
import { addressesTexts } from '#/core/texts/en/addresses';
import { basketTexts } from '#/core/texts/en/basket';
import { checkoutTexts } from '#/core/texts/en/checkout';
import { discountsTexts } from '#/core/texts/en/discounts';
import { generalTexts } from '#/core/texts/en/general';
import { homeTexts } from '#/core/texts/en/home';
import { menuTexts } from '#/core/texts/en/menu';
import { ordersTexts } from '#/core/texts/en/orders';
import { restaurantsTexts } from '#/core/texts/en/restaurants';
import { rewardsTexts } from '#/core/texts/en/rewards';
import { signInTexts } from '#/core/texts/en/signIn';
import type { TranslationTable } from '#/core/texts/TranslationTable';

type TranslationResources = {
  /** By market code. */
  translations: { readonly [marketCode: string]: TranslationTable | undefined };
  /** The language code of each market. */
  locales: { readonly [marketCode: string]: 'en' | undefined };
};

/** The texts that are part of the app. */
export const translationResources: TranslationResources = {
  translations: {
    UK: {
      languageVersion: '270',
      en: {
        ...generalTexts,
        ...homeTexts,
        ...accountTexts,
        ...signInTexts,
        ...restaurantsTexts,
        ...addressesTexts,
        ...menuTexts,
        ...basketTexts,
        ...checkoutTexts,
        ...discountsTexts,
        ...ordersTexts,
        ...rewardsTexts,
      },
    },
  },
  locales: { UK: 'en' },
};
