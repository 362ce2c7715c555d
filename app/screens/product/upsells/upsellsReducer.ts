/** How many of each upsell are wanted, by `posItemId`; none has no entry. */
export type UpsellsState = Readonly<Record<string, number>>;

export const initialUpsellsState: UpsellsState = {};

type UpsellsAction = { id: string; change: 1 | -1; max: number };

export function upsellsReducer(
  counts: UpsellsState,
  { id, change, max }: UpsellsAction,
): UpsellsState {
  const { [id]: count = 0, ...others } = counts;
  const next = Math.min(count + change, max);
  return next > 0 ? { ...others, [id]: next } : others;
}
