import type { AppConfiguration } from '#/core/config/appConfigurationStore';
import type { RemoteFeatures } from '#/core/config/features/featuresStore';
import {
  convertSettingToArray,
  convertSettingToFloat,
  convertSettingToNumber,
  getDuration,
  mapFeatureToBool,
} from '#/core/config/settingConverters';
import type { RemoteSettings } from '#/core/config/settingsStore';
import { logError } from '#/core/logging/logger';
import { getParamFromObject } from '#/core/records/getParamFromObject';
import { isRecord } from '#/core/records/isRecord';

export type ConfigSources = {
  settings: RemoteSettings | null;
  /** The country for which the settings were synced. */
  settingsCountry?: string | null;
  /** The remote features after forced-off features and developer overrides. */
  features: RemoteFeatures | null;
  appConfiguration: AppConfiguration;
};

/** Reads one value of the configuration from what is stored. */
export type Reader<Value> = (sources: ConfigSources) => Value;

export function setting(path: string): Reader<unknown> {
  return ({ settings }) => getParamFromObject(settings, path);
}

/** A feature flag. */
export function flag(path: string): Reader<boolean> {
  return ({ features }) => mapFeatureToBool(getParamFromObject(features, path));
}

/** A flag that is part of the settings, not of the features. */
export function settingFlag(path: string): Reader<boolean> {
  return (sources) => mapFeatureToBool(setting(path)(sources));
}

export function number(path: string, missing = 0): Reader<number> {
  return (sources) => convertSettingToNumber(setting(path)(sources), missing);
}

export function decimal(path: string, missing = 0): Reader<number> {
  return (sources) => convertSettingToFloat(setting(path)(sources), missing);
}

export function days(path: string): Reader<number> {
  return (sources) => getDuration(setting(path)(sources));
}

export function optionalText(path: string): Reader<string | undefined> {
  return (sources) => {
    const value = setting(path)(sources);
    // The CMS sends a version such as 10.2 as a number, too.
    return typeof value === 'string' || typeof value === 'number' ? String(value) : undefined;
  };
}

export function text(path: string, missing = ''): Reader<string> {
  return (sources) => optionalText(path)(sources) ?? missing;
}

/** Returns the same object while its content stays the same, so that hooks can depend on it. */
export function withStableReference<Value extends object>(read: Reader<Value>): Reader<Value> {
  let last: { content: string; value: Value } | undefined;
  return (sources) => {
    const value = read(sources);
    const content = JSON.stringify(value);
    if (last?.content !== content) last = { content, value };
    return last.value;
  };
}

/** Reads several values into one record, which stays the same object while its content does. */
export function group<Fields extends object>(readers: {
  [Name in keyof Fields]: Reader<Fields[Name]>;
}): Reader<Fields> {
  return withStableReference((sources) => readAll(readers, sources));
}

export function readAll<Fields extends object>(
  readers: { [Name in keyof Fields]: Reader<Fields[Name]> },
  sources: ConfigSources,
): Fields {
  const entries = Object.entries<Reader<unknown>>(readers);
  return Object.fromEntries(entries.map(([name, read]) => [name, read(sources)])) as Fields;
}

/** A comma-separated list. */
export function list(path: string): Reader<string[]> {
  return withStableReference((sources) => convertSettingToArray(setting(path)(sources)));
}

/** A record from the settings. Its shape isn't checked, so every field is optional. */
export function record<Shape extends object>(path: string): Reader<Partial<Shape>> {
  return withStableReference((sources) => {
    const value = setting(path)(sources);
    return isRecord(value) ? (value as Partial<Shape>) : {};
  });
}

/** A list from a JSON text; entries of a wrong type are left out. */
export function jsonList<Item, Missing>(
  path: string,
  isItem: (value: unknown) => value is Item,
  missing: Missing,
): Reader<Item[] | Missing> {
  let last: { json: unknown; items: Item[] | Missing } | undefined;

  function parse(json: string) {
    try {
      const items: unknown = JSON.parse(json);
      if (Array.isArray(items)) return items.filter(isItem);
      throw new Error(`The setting ${path} is no list`);
    } catch (error) {
      logError(error);
      return missing;
    }
  }

  return (sources) => {
    const json = setting(path)(sources);
    // The text is parsed once for each change, so that a broken one is logged only once.
    if (!last || last.json !== json) last = { json, items: json ? parse(String(json)) : missing };
    return last.items;
  };
}
