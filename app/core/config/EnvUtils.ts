import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import type { AppConfiguration } from '#/core/config/appConfigurationStore';
import type { SettingAt, SettingPath, TextPath } from '#/core/config/settingPaths';
import { useSettingsStore } from '#/core/config/settingsStore';
import type { RemoteSettings } from '#/core/config/settingsStore';
import { getParamFromObject } from '#/core/records/getParamFromObject';

type Replacements = Record<string, string | number>;

const escapePattern = (text: string) => text.replace(/[.*+?^${}()|[\]\\]/g, '\\$&');

/**
 * A value as one segment of a path. "." and ".." step up a path even when percent-encoded, so they
 * are encoded twice: the service then looks for a name that doesn't exist.
 */
function encodeSegment(value: string | number): string {
  const text = String(value);
  return encodeURIComponent(/^\.{1,2}$/.test(text) ? text.replaceAll('.', '%2E') : text);
}

/** Fills the "{name}" placeholders of a path. No value can change the path around it. */
function fillPlaceholders(path: string, replacements: Replacements): string {
  return Object.entries(replacements).reduce(
    (filled, [name, value]) =>
      filled.replace(new RegExp(`\\{${escapePattern(name)}\\}`, 'gi'), () => encodeSegment(value)),
    path,
  );
}

/**
 * A remote setting whose built-in value is a text, or that has none, becomes a text, since its
 * readers rely on that. Records and lists in its place count as absent.
 */
function asBuiltIn(remote: unknown, builtIn: unknown = ''): unknown {
  if (typeof builtIn !== 'string' || !remote) return remote;
  return typeof remote === 'object' ? null : String(remote);
}

/** Whether a remote setting would replace an https address by an http one. */
const isUnsafe = (remote: unknown, builtIn: unknown) =>
  /^http:/i.test(String(remote)) && /^https:/i.test(String(builtIn));

/** The configuration by dotted path: remote settings first, then built-in ones. */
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
   * The value at a path, or null. False, 0 and "" count as absent, so a remote setting can't remove
   * a built-in value.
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

  /** The built-in text at a path, whatever the remote settings say. */
  getBuiltInText(path: SettingPath): string {
    return String(getParamFromObject(this.configs, path) ?? '');
  }

  getSettings() {
    return this.settings;
  }

  getConfigs() {
    return this.configs;
  }

  /** Calls back after every write, even if the value at `key` stays the same. */
  subscribeToAppConfigurationChange(key: TextPath, callback: (value: string) => void) {
    return this.subscribeToAllAppConfigurationChanges((configuration) => {
      const value = getParamFromObject(configuration, key);
      if (value) callback(String(value));
    });
  }
}

export const EnvUtils = new Settings();
