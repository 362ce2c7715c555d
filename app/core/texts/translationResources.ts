import type { TranslationTable } from './TranslationTable';
import { accountTexts } from './en/account';
import { addressesTexts } from './en/addresses';
import { basketTexts } from './en/basket';
import { checkoutTexts } from './en/checkout';
import { discountsTexts } from './en/discounts';
import { generalTexts } from './en/general';
import { homeTexts } from './en/home';
import { menuTexts } from './en/menu';
import { ordersTexts } from './en/orders';
import { restaurantsTexts } from './en/restaurants';
import { rewardsTexts } from './en/rewards';
import { signInTexts } from './en/signIn';

type TranslationResources = {
  /** By market code. */
  translations: { readonly [marketCode: string]: TranslationTable | undefined };
  /** The language code of each market. */
  locales: { readonly [marketCode: string]: 'en' | undefined };
};

/** The texts delivered with the app. */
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
