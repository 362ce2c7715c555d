import { EnvUtils } from '#/core/config/EnvUtils';
import { getUserCountryCode } from '#/core/market/country';
import { roundMoney } from '#/core/market/roundMoney';
import { isRecord } from '#/core/records/isRecord';
import { localizeString } from '#/core/texts/localizeString';

type CurrencyDetails = {
  symbol: string;
  /** The symbol of a hundredth, "p"; empty if the currency has none. */
  smallSymbol: string;
  /** The decimal point. */
  separator: string;
  /** "start" puts the symbol before the amount, anything else after it. */
  position: string;
  /** "true" puts a space between symbol and amount. */
  space: string;
};

type Options = {
  /** By default the customer's country. */
  countryCode?: string;
  allowSmallSymbol?: boolean;
  negativeValue?: boolean;
  /** Shows 0 as an amount instead of "FREE". */
  allowZero?: boolean;
};

function toCurrency(setting: unknown): CurrencyDetails {
  const fields = isRecord(setting) ? setting : {};
  const text = (name: keyof CurrencyDetails, missing = '') => String(fields[name] ?? missing);
  return {
    symbol: text('symbol'),
    smallSymbol: text('smallSymbol'),
    separator: text('separator', '.'),
    position: text('position', 'start'),
    space: text('space'),
  };
}

/** How a country writes prices; a country without its own rules uses the market's. */
export function getCurrencyDetails(countryCode?: string): CurrencyDetails {
  const countries = EnvUtils.getEnvParam('availableCountryCodes');
  const country =
    Array.isArray(countries) && countryCode !== undefined
      ? countries.filter(isRecord).find(({ value }) => value === countryCode)
      : undefined;
  return toCurrency(country?.currency ?? EnvUtils.getEnvParam('currency'));
}

/** For functions that components call: those get it from `useDisplayPrice`. */
export type DisplayPrice = typeof displayPrice;

/** A price as text: "£2.50", "50p", "FREE"; empty if it isn't a number. All prices use this. */
export function displayPrice(
  value: number | string | null | undefined,
  {
    countryCode = getUserCountryCode(),
    allowSmallSymbol = true,
    negativeValue = false,
    allowZero = false,
  }: Options = {},
): string {
  const price = typeof value === 'string' && value.trim() !== '' ? Number(value) : value;
  if (typeof price !== 'number' || !Number.isFinite(price)) return '';

  const amount = roundMoney(Math.abs(price));
  if (amount === 0 && !allowZero) return localizeString('global.free', {}, 'uppercase');

  const { symbol, smallSymbol, separator, position, space } = getCurrencyDetails(countryCode);
  const sign = negativeValue || (price < 0 && amount > 0) ? '-' : '';
  if (smallSymbol && amount < 1 && allowSmallSymbol) {
    return `${sign}${Math.round(amount * 100)}${smallSymbol}`;
  }

  const digits = amount.toFixed(2).replace('.', separator);
  const blank = space === 'true' ? ' ' : '';
  return position === 'start'
    ? `${sign}${symbol}${blank}${digits}`
    : `${sign}${digits}${blank}${symbol}`;
}
