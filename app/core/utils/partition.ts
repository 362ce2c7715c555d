/** The items for which the test holds, and the others, each in their order. */
export function partition<Item>(
  list: readonly Item[],
  test: (item: Item, index: number, list: readonly Item[]) => unknown,
): [matching: Item[], others: Item[]] {
  const matching: Item[] = [];
  const others: Item[] = [];
  list.forEach((item, index) => (test(item, index, list) ? matching : others).push(item));
  return [matching, others];
}
