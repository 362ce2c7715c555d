import { create } from 'zustand';

/** Asks after a press on one product whether the customer wants another with it or instead. */
export type UpsellRule = {
  /** `posItemId` of the product that was pressed. */
  sourcePosItem: string;
  /** `posItemId` of the suggested one. */
  promptPosItem: string;
  promptTitle: string;
};

type UpsellsState = { upsells: UpsellRule[]; setUpsells: (upsells: UpsellRule[]) => void };

/** The upsell rules of this run of the app; empty until they are loaded. */
export const useUpsellsStore = create<UpsellsState>((set) => ({
  upsells: [],
  setUpsells: (upsells) => set({ upsells }),
}));

export const useUpsells = () => ({ upsells: useUpsellsStore((state) => state.upsells) });
