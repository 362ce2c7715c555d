/** The lines, with the bag first. */
export function sortDisplayItems<Line extends { posItemId: number }>(
  lines: Line[],
  bagTaxPosItemIds: number[],
): Line[] {
  const bag = lines.find(({ posItemId }) => bagTaxPosItemIds.includes(posItemId));
  return bag ? [bag, ...lines.filter((line) => line !== bag)] : lines;
}
