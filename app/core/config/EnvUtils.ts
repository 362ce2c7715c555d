import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import type { AppConfiguration } from '#/core/config/appConfigurationStore';
import type { SettingAt, SettingPath, TextPath } from '#/core/config/settingPaths';
import { useSettingsStore } from '#/core/config/settingsStore';
import type { RemoteSettings } from '#/core/config/settingsStore';
import { getParamFromObject } from '#/core/records/getParamFromObject';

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

/**
 * A setting is a text, save where another kind is built in: its readers rely on it, some before any
 * drawing.
 */
function asBuiltIn(remote: unknown, builtIn: unknown = ''): unknown {
  if (typeof builtIn !== 'string' || !remote) return remote;
  return typeof remote === 'object' ? null : String(remote);
}

/** Whether a setting would lead a build that speaks https to an address without. */
const isUnsafe = (remote: unknown, builtIn: unknown) =>
  /^http:/i.test(String(remote)) && /^https:/i.test(String(builtIn));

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
   * out a built-in one.
   */
  getEnvParam<Path extends SettingPath>(
    path: Path,
    replacements?: Replacements,
  ): SettingAt<Path> | null {
    const builtIn = getParamFromObject(this.configs, path);
    const remote = asBuiltIn(getParamFromObject(this.settings, path), builtIn);
    const value = (!isUnsafe(remote, builtIn) && remote) || builtIn || null;
    const isFilled = replacements && typeof value === 'string';
    return (isFilled ? fillPlaceholders(value, replacements) : value) as SettingAt<Path> | null;
  }

  getEnvParamOrThrow<Path extends SettingPath>(
    path: Path,
    replacements?: Replacements,
  ): SettingAt<Path> {
    const value = this.getEnvParam(path, replacements);
    if (value === null) throw new Error(`Missing env param: ${path}`);
    return value;
  }

  /** The text at a path as it is built in, whatever the remote settings say. */
  getBuiltInText(path: SettingPath): string {
    return String(getParamFromObject(this.configs, path) ?? '');
  }

  getSettings() {
    return this.settings;
  }

  getConfigs() {
    return this.configs;
  }

  /** Calls back after every write, whether or not this member changed. */
  subscribeToAppConfigurationChange(key: TextPath, callback: (value: string) => void) {
    return this.subscribeToAllAppConfigurationChanges((configuration) => {
      const value = getParamFromObject(configuration, key);
      if (value) callback(String(value));
    });
  }
}

export const EnvUtils = new Settings();
