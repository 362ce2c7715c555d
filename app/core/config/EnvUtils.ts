import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import type { AppConfiguration } from '#/core/config/appConfigurationStore';
import { useSettingsStore } from '#/core/config/settingsStore';
import type { RemoteSettings } from '#/core/config/settingsStore';
import { getParamFromObject } from '#/core/utils/getParamFromObject';

type Replacements = Record<string, string | number>;

const escapePattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/**
 * A value as one segment of a path. "." and ".." would still step up a path when their dots are
 * percent-encoded, so these are encoded twice: the service looks for a name that doesn't exist.
 */
function encodeSegment(value: string | number): string {
  const text = String(value);
  return encodeURIComponent(/^\.{1,2}$/.test(text) ? text.replaceAll('.', '%2E') : text);
}

/** Fills "{name}" in a path. Values may come from outside, so none can change where it leads. */
function fillPlaceholders(path: string, replacements: Replacements): string {
  return Object.entries(replacements).reduce(
    (filled, [name, value]) =>
      filled.replace(new RegExp(`\\{${escapePattern(name)}\\}`, 'gi'), () => encodeSegment(value)),
    path,
  );
}

/** Configuration by dotted path: remote settings first, then what is built in. */
export class Settings {
  subscribeToSettingsChange(callback: (settings: RemoteSettings) => void) {
    return useSettingsStore.subscribe(({ settings }) => {
      if (settings) callback(settings);
    });
  }

  subscribeToAllAppConfigurationChanges(callback: (configuration: AppConfiguration) => void) {
    return useAppConfigurationStore.subscribe(({ appConfigurations }) => {
      if (appConfigurations) callback(appConfigurations);
    });
  }

  get settings() {
    return useSettingsStore.getState().settings;
  }

  get configs() {
    return useAppConfigurationStore.getState().appConfigurations;
  }

  updateSettings(settings: RemoteSettings) {
    useSettingsStore.getState().setSettings(settings);
  }

  /**
   * The value at a path, or null. False, 0 and "" count as absent, so a remote setting can't blank
   * out a built-in one. The caller knows the type of what it asks for; by default it is a text.
   */
  getEnvParam<Value = string>(path: string, replacements?: Replacements): Value | null {
    const value =
      getParamFromObject(this.settings, path) || getParamFromObject(this.configs, path) || null;
    if (replacements && typeof value === 'string') {
      return fillPlaceholders(value, replacements) as Value;
    }
    return value as Value | null;
  }

  getEnvParamOrThrow<Value = string>(path: string, replacements?: Replacements): Value {
    const value = this.getEnvParam<Value>(path, replacements);
    if (value === null) throw new Error(`Missing env param: ${path}`);
    return value;
  }

  getSettings() {
    return this.settings;
  }

  getConfigs() {
    return this.configs;
  }

  /** Calls back after every write, whether or not this member changed. */
  subscribeToAppConfigurationChange<Value = string>(key: string, callback: (value: Value) => void) {
    return this.subscribeToAllAppConfigurationChanges((configuration) => {
      const value = configuration[key];
      if (value) callback(value as Value);
    });
  }
}

export const EnvUtils = new Settings();
