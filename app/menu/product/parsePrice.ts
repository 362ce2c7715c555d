/** What a product or a size costs; absent when it can't be had, since its price makes no sense. */
export function parseSalesPrice(price: unknown): number | undefined {
  const value = parsePrice(price);
  return value !== undefined && value >= 0 ? value : undefined;
}

/** A price of a service, a number or its text; absent when it is neither, such as "5,99". */
export function parsePrice(price: unknown): number | undefined {
  const value = typeof price === 'string' && price.trim() ? Number(price) : price;
  return typeof value === 'number' && Number.isFinite(value) ? value : undefined;
}
