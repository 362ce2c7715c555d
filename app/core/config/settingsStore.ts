import { getUserCountryCode } from '#/core/market/country';
import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { getParamFromObject } from '#/core/records/getParamFromObject';
import { mergeDeep } from '#/core/records/mergeDeep';

/** The remote settings as they arrive: nested records, mostly of texts. */
export type RemoteSettings = Record<string, unknown>;

type SettingsState = {
  /** The last synced settings; null before the first sync. */
  settings: RemoteSettings | null;
  /** The customer's country when the settings were synced; null when it isn't known. */
  settingsCountry: string | null;
  getSettings: () => RemoteSettings | null;
  updatePartialSettings: (partial: RemoteSettings) => void;
  setSettings: (settings: RemoteSettings) => void;
  reset: () => void;
};

type SyncedSettings = Partial<Pick<SettingsState, 'settings' | 'settingsCountry'>>;

/** The currency in the settings; undefined if they were synced for another country. */
export function getSettingsCurrency(
  { settings, settingsCountry }: SyncedSettings,
  countryCode: unknown,
): string {
  if ((settingsCountry ?? countryCode) !== countryCode) return '';
  const currency = getParamFromObject(settings, 'ordering.currency');
  return typeof currency === 'string' ? currency : '';
}

export const useSettingsStore = createPersistedStore<SettingsState>(
  StoreName.Settings,
  (set, get) => ({
    settings: null,
    settingsCountry: null,
    getSettings: () => get().settings,
    updatePartialSettings: (partial) => set({ settings: mergeDeep({}, get().settings, partial) }),
    setSettings: (settings) => set({ settings, settingsCountry: getUserCountryCode() }),
    reset: () => set({ settings: null, settingsCountry: null }),
  }),
);
