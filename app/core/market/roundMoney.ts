/** Digits that a sum of prices can be trusted to; what lies behind them is binary noise. */
const TRUSTED_DIGITS = 12;

/**
 * An amount rounded to `places` decimals, halves upwards: 1.005 gives 1.01. A negative amount
 * mirrors the positive one, so that a charge and its refund cancel out.
 */
export function roundMoney(value: number, places = 2): number {
  const scale = 10 ** places;
  const scaled = Math.abs(value) * scale;
  // A bigger amount needs all its digits for itself.
  const clean =
    scaled < 10 ** (TRUSTED_DIGITS - 1) ? Number(scaled.toPrecision(TRUSTED_DIGITS)) : scaled;
  const rounded = Math.round(clean) / scale;
  return value < 0 && rounded > 0 ? -rounded : rounded;
}
