import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { isRecord } from '#/core/records/isRecord';
import { mergeMatchingFields } from '#/core/records/mergeMatchingFields';

export type FeatureFlagOverride = {
  /** Dotted path of the flag in the remote features. */
  key: string;
  isEnabled: boolean;
  /** The list's length when this entry was added. Entries are found by position, not by this. */
  index: number;
};

/** Features that are forced off. */
export const DISABLED_FEATURES: Omit<FeatureFlagOverride, 'index'>[] = [
  { key: 'enableOxbowHoldEmGame', isEnabled: false },
];

type FeatureFlagOverrideState = {
  /** While false, only `disabledFeatures` applies. */
  isAllEnabled: boolean;
  featureFlags: FeatureFlagOverride[];
  disabledFeatures: typeof DISABLED_FEATURES;
  add: (key: string, isEnabled: boolean) => void;
  deleteAll: () => void;
  deleteOne: (position: number) => void;
  toggle: (position: number) => void;
  masterToggle: () => void;
};

/** A broken entry would break the configuration, and the app draws nothing without that. */
const isOverride = (value: unknown): value is FeatureFlagOverride =>
  isRecord(value) && typeof value.key === 'string';

const leaveOut = ['disabledFeatures'] as const;

export const useFeatureFlagOverrideStore = createPersistedStore<FeatureFlagOverrideState>(
  StoreName.FeatureFlagOverride,
  (set, get) => ({
    isAllEnabled: true,
    featureFlags: [],
    disabledFeatures: DISABLED_FEATURES,
    add: (key, isEnabled) => {
      const { featureFlags } = get();
      if (featureFlags.some((flag) => flag.key === key)) return;
      set({ featureFlags: [...featureFlags, { key, isEnabled, index: featureFlags.length }] });
    },
    deleteAll: () => set({ featureFlags: [] }),
    deleteOne: (position) =>
      set({ featureFlags: get().featureFlags.filter((_, index) => index !== position) }),
    toggle: (position) =>
      set({
        featureFlags: get().featureFlags.map((flag, index) =>
          index === position ? { ...flag, isEnabled: !flag.isEnabled } : flag,
        ),
      }),
    masterToggle: () => set({ isAllEnabled: !get().isAllEnabled }),
  }),
  {
    storage: keyValueStorage,
    leaveOut,
    merge(stored, initial) {
      const state = mergeMatchingFields(stored, initial, leaveOut);
      return { ...state, featureFlags: state.featureFlags.filter(isOverride) };
    },
  },
);
