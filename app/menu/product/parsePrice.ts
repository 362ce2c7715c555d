/** The price of a product or a level; undefined for one that makes no sense and isn't charged. */
export function parseSalesPrice(price: unknown): number | undefined {
  const value = parsePrice(price);
  return value !== undefined && value >= 0 ? value : undefined;
}

/** A price of a service, a number or its text; absent when it is neither, such as "5,99". */
export function parsePrice(price: unknown): number | undefined {
  const value = typeof price === 'string' && price.trim() ? Number(price) : price;
  return typeof value === 'number' && Number.isFinite(value) ? value : undefined;
}
