import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { mergeDeep } from '#/core/records/mergeDeep';

/** The remote feature flags: nested records. A flag is on when its value is "true". */
export type RemoteFeatures = Record<string, unknown>;

type FeaturesState = {
  /** The last synced flags; null before the first sync. */
  features: RemoteFeatures | null;
  getFeatures: () => RemoteFeatures | null;
  updatePartialFeatures: (partial: RemoteFeatures) => void;
  setFeatures: (features: RemoteFeatures) => void;
  reset: () => void;
};

export const useFeaturesStore = createPersistedStore<FeaturesState>(
  StoreName.Features,
  (set, get) => ({
    features: null,
    getFeatures: () => get().features,
    updatePartialFeatures: (partial) => set({ features: mergeDeep({}, get().features, partial) }),
    setFeatures: (features) => set({ features }),
    reset: () => set({ features: null }),
  }),
);
