/** A press on the source product asks whether the prompted one is wanted instead. */
export type Upsell = { sourcePosItem: string; promptPosItem: string; promptTitle: string };

export function createUpsells(): Upsell[] {
  return [];
}
