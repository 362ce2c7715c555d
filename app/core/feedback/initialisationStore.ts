import { create } from 'zustand';

type InitialisationState = {
  isInitialised: boolean;
  setIsInitialised: () => void;
  reset: () => void;
};

/** Remembers whether an SDK is ready, for as long as the app runs. */
export const createInitialisationStore = () =>
  create<InitialisationState>()((set) => ({
    isInitialised: false,
    setIsInitialised: () => set({ isInitialised: true }),
    reset: () => set({ isInitialised: false }),
  }));

export const useUsabillaInitialisationStore = createInitialisationStore();
