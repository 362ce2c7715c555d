/** A press on the source product asks whether the prompted one is wanted instead. */
export type Upsell = { sourcePosItem: string; promptPosItem: string; promptTitle: string };

export function createUpsells(): Upsell[] {
  return [
    // The app ends the question with its own question mark.
    { sourcePosItem: '1001', promptPosItem: '1501', promptTitle: 'Make it a meal' },
    { sourcePosItem: '1004', promptPosItem: '1504', promptTitle: 'Make it a meal' },
    { sourcePosItem: '1301', promptPosItem: '1601', promptTitle: 'Make it a meal' },
    { sourcePosItem: '1101', promptPosItem: '1151', promptTitle: 'Go large' },
    // For a reward.
    { sourcePosItem: '1190', promptPosItem: '1151', promptTitle: 'Go large' },
  ];
}
