import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';

type OtpSkipCounterState = {
  /** Deliveries ordered without a verified phone number. After a few, the checkout requires one. */
  numberOfSkips: number;
  increment: () => void;
  clear: () => void;
};

export const useOtpSkipCounterStore = createPersistedStore<OtpSkipCounterState>(
  StoreName.OtpSkipCounter,
  (set) => ({
    numberOfSkips: 0,
    increment: () => set(({ numberOfSkips }) => ({ numberOfSkips: numberOfSkips + 1 })),
    clear: () => set({ numberOfSkips: 0 }),
  }),
);
