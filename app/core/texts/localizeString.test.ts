import type * as Lookup from '#/core/texts/localizeString';
import type * as Store from '#/core/texts/translationsStore';
import type { Texts } from '#/core/texts/TranslationTable';

/** Loads the modules anew, as a restart does; what earlier starts stored is still there. */
function startApp() {
  jest.resetModules();
  const lookup = jest.requireActual<typeof Lookup>('./localizeString');
  const { useTranslationsStore } = jest.requireActual<typeof Store>('./translationsStore');
  lookup.initTranslations();
  return { ...lookup, translations: useTranslationsStore.getState() };
}

test.each([
  ['a text', '500.error', {}, '', 'Oops, something went wrong. Please try again.'],
  [
    'a number',
    'forms.defaultRequiredMinLengthError',
    { length: 2 },
    '',
    'Must be at least 2 characters',
  ],
  ['a value that is absent', 'discountBasket.activeDiscountTitle', {}, '', ' Active'],
  ['a value with "$&" in it', 'drs.nameAndValue', { value: '$&' }, '', 'Deposit Return Scheme +$&'],
  ['a group in a namespace', 'ProductScreen.upsells.addToOrder', {}, '', 'Add to order'],
  ['capitals', 'loyalty.noOffers', {}, 'uppercase', 'YOU CURRENTLY HAVE NO OFFERS'],
  ['an unknown case', 'loyalty.noOffers', {}, 'title', 'You currently have no offers'],
  ['a single space', 'orderStatus.draft', {}, '', ' '],
  ['an empty text', 'home.homeScreenPromoTitle', {}, '', ''],
  ['a group', 'ProductScreen.upsells', {}, '', 'ProductScreen.upsells'],
  ['what every object has', 'global.constructor.name', {}, '', 'global.constructor.name'],
  ['a message of a service', 'Sorry. Try later\\nplease', {}, '', 'Sorry. Try later\nplease'],
])('%s', (_, key, params, textCase, expected) => {
  expect(startApp().localizeString(key, params, textCase)).toBe(expected);
});

test('fetched texts come before built-in ones, also after a restart', () => {
  const en: Texts = { global: { ok: 'Fine' }, newNamespace: { key: 'two\\nlines' } };
  const first = startApp();
  first.translations.setTranslations({ languageVersion: '271', en });
  first.addTranslations(en);

  for (const { localizeString } of [first, startApp()]) {
    expect(localizeString('global.ok')).toBe('Fine');
    expect(localizeString('global.whoops')).toBe('Whoops!');
    expect(localizeString('newNamespace.key')).toBe('two\nlines');
    expect(localizeString('drs.name')).toBe('Deposit Return Scheme');
  }

  startApp().translations.reset();
  const { localizeString, translations } = startApp();
  expect(localizeString('global.ok')).toBe('Ok');
  // The app may have been updated since.
  expect(translations.getTranslations().en).toEqual({});
});

test('a stored log-in page of a Wi-Fi is not used as texts', () => {
  const page = JSON.parse('{ "en": "<html>" }');
  startApp().translations.setTranslations(page);
  const { localizeString, translations } = startApp();
  expect(localizeString('global.ok')).toBe('Ok');
  expect(translations.getTranslations().languageVersion).toBe('270');
});
