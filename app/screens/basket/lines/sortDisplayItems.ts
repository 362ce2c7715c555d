/** The lines with the first bag in front of all others. */
export function sortDisplayItems<Line extends { posItemId: number }>(
  lines: Line[],
  bagTaxPosItemIds: number[],
): Line[] {
  const bag = lines.find(({ posItemId }) => bagTaxPosItemIds.includes(posItemId));
  return bag ? [bag, ...lines.filter((line) => line !== bag)] : lines;
}
