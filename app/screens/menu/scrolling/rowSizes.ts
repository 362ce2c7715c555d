type RowKey = string | number;

/**
 * The sizes of rows that lie one behind the other in a scroll view. Places are worked out from
 * them, since a browser doesn't tell when a row was moved.
 */
type RowSizes = ReadonlyMap<RowKey, number>;

/** Where a row begins; nothing until it and all before it are laid out. */
export function findStart(keys: RowKey[], sizes: RowSizes, row: number): number | undefined {
  let start = 0;
  for (const key of keys.slice(0, row)) {
    const size = sizes.get(key);
    if (size === undefined) return undefined;
    start += size;
  }
  return row === 0 || sizes.has(keys[row]) ? start : undefined;
}

/** The first row that is seen whole or fills a fifth of the view; 0 if there is none. */
export function findFirstInView(
  keys: RowKey[],
  sizes: RowSizes,
  view: { offset: number; size: number },
): number {
  let start = -view.offset;
  const row = keys.findIndex((key) => {
    // A row that isn't laid out yet counts as endless.
    const size = sizes.get(key) ?? Infinity;
    const visible = Math.min(start + size, view.size) - Math.max(start, 0);
    start += size;
    return visible > 0 && visible >= Math.min(size, view.size / 5);
  });
  return Math.max(row, 0);
}
