/** A price of the menu file, a number or its text; absent when it is neither. */
export function parsePrice(price: number | string | null | undefined): number | undefined {
  const value = typeof price === 'string' ? Number.parseFloat(price) : price;
  return typeof value === 'number' && Number.isFinite(value) ? value : undefined;
}
