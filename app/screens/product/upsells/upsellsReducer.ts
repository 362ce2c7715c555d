/** How many of each upsell are wanted, by `posItemId`; none has no entry. */
export type UpsellsState = Readonly<Record<string, number>>;

export const initialUpsellsState: UpsellsState = {};

export type UpsellsAction = { id: string; change: 1 | -1 };

export function upsellsReducer(counts: UpsellsState, { id, change }: UpsellsAction): UpsellsState {
  const { [id]: count = 0, ...others } = counts;
  const next = count + change;
  return next > 0 ? { ...others, [id]: next } : others;
}
