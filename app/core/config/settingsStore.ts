import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { mergeDeep } from '#/core/utils/mergeDeep';

/** The remote settings as they arrive: nested records whose leaves are texts as a rule. */
export type RemoteSettings = Record<string, unknown>;

type SettingsState = {
  /** The last synced settings; null before the first sync. */
  settings: RemoteSettings | null;
  getSettings: () => RemoteSettings | null;
  updatePartialSettings: (partial: RemoteSettings) => void;
  setSettings: (settings: RemoteSettings) => void;
  reset: () => void;
};

export const useSettingsStore = createPersistedStore<SettingsState>(
  StoreName.Settings,
  (set, get) => ({
    settings: null,
    getSettings: () => get().settings,
    updatePartialSettings: (partial) => set({ settings: mergeDeep({}, get().settings, partial) }),
    setSettings: (settings) => set({ settings }),
    reset: () => set({ settings: null }),
  }),
);
