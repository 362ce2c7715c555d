/** Splits a list into the items that pass the test and the others, both in their order. */
export function partition<Item>(
  list: readonly Item[],
  test: (item: Item, index: number, list: readonly Item[]) => unknown,
): [matching: Item[], others: Item[]] {
  const matching: Item[] = [];
  const others: Item[] = [];
  list.forEach((item, index) => (test(item, index, list) ? matching : others).push(item));
  return [matching, others];
}
