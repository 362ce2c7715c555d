import { create } from 'zustand';

type InitialisationState = {
  isInitialised: boolean;
  setIsInitialised: () => void;
  reset: () => void;
};

/** Remembers, for as long as the app runs, that an SDK is ready. */
export const createInitialisationStore = () =>
  create<InitialisationState>()((set) => ({
    isInitialised: false,
    setIsInitialised: () => set({ isInitialised: true }),
    reset: () => set({ isInitialised: false }),
  }));

export const useUsabillaInitialisationStore = createInitialisationStore();
