/** Significant digits of a sum that are reliable; later ones may come from binary rounding. */
const TRUSTED_DIGITS = 12;

/**
 * Rounds an amount to `places` decimals, halves up: 1.005 gives 1.01. Negative amounts round like
 * positive ones, so that a charge and its refund add up to 0.
 */
export function roundMoney(value: number, places = 2): number {
  const scale = 10 ** places;
  const scaled = Math.abs(value) * scale;
  // A bigger amount needs all its digits.
  const clean =
    scaled < 10 ** (TRUSTED_DIGITS - 1) ? Number(scaled.toPrecision(TRUSTED_DIGITS)) : scaled;
  const rounded = Math.round(clean) / scale;
  return value < 0 && rounded > 0 ? -rounded : rounded;
}
