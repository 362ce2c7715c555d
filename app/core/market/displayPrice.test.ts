import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { EnvUtils } from '#/core/config/EnvUtils';
import { getCurrencyCode } from '#/core/market/currencyCode';
import { displayPrice } from '#/core/market/displayPrice';

type Case = [Parameters<typeof displayPrice>[0], Parameters<typeof displayPrice>[1], string];

test.each<Case>([
  [0.29, {}, '29p'],
  [0.5, { allowSmallSymbol: false }, '£0.50'],
  [0.5, { countryCode: 'IE' }, '€0.50'],
  [0.996, {}, '£1.00'],
  [1.005, {}, '£1.01'],
  [1234.5, {}, '£1234.50'],
  ['4.5', {}, '£4.50'],
  [2.5, { countryCode: 'uk' }, '£2.50'],
  [0, {}, 'FREE'],
  [0.1 + 0.2 - 0.3, {}, 'FREE'],
  [0, { allowZero: true }, '0p'],
  [0, { allowZero: true, allowSmallSymbol: false }, '£0.00'],
  [3, { negativeValue: true }, '-£3.00'],
  [-3, { negativeValue: true }, '-£3.00'],
  [-1.5, {}, '-£1.50'],
  [-0.5, {}, '-50p'],
  [null, {}, ''],
  ['', {}, ''],
  ['free', {}, ''],
])('%p with %p reads "%s"', (value, options, text) => {
  expect(displayPrice(value, options)).toBe(text);
});

test('the remote settings may put the symbol behind the amount', () => {
  const currency = {
    symbol: 'kr',
    smallSymbol: '',
    separator: ',',
    position: 'end',
    space: 'true',
  };
  EnvUtils.updateSettings({ availableCountryCodes: [{ value: 'SE', currency }] });
  expect(displayPrice(2.5, { countryCode: 'SE', negativeValue: true })).toBe('-2,50 kr');
});

test('the customer pays in the money of their country unless the remote settings name another', () => {
  const { updatePartialAppConfig } = useAppConfigurationStore.getState();
  EnvUtils.updateSettings({ ordering: { currency: '£' } });
  expect(getCurrencyCode()).toBe('GBP');
  EnvUtils.updateSettings({ ordering: { currency: 'USD' } });
  expect(getCurrencyCode()).toBe('USD');
  // As before the settings of the new country have arrived.
  updatePartialAppConfig({ countryCode: 'IE' });
  expect(getCurrencyCode()).toBe('EUR');
});
