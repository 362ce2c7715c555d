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
  /** The country in which they were synced. */
  settingsCountry?: string | null;
  /** With forced-off features and developer overrides laid over them. */
  features: RemoteFeatures | null;
  appConfiguration: AppConfiguration;
};

/** Makes one value of the configuration out of what is stored. */
export type Reader<Value> = (sources: ConfigSources) => Value;

export function setting(path: string): Reader<unknown> {
  return ({ settings }) => getParamFromObject(settings, path);
}

/** A feature flag. */
export function flag(path: string): Reader<boolean> {
  return ({ features }) => mapFeatureToBool(getParamFromObject(features, path));
}

/** A flag that lies among the settings. */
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

/** Gives the same object again while its content is equal, so that hooks can depend on it. */
export function steady<Value extends object>(read: Reader<Value>): Reader<Value> {
  let last: { content: string; value: Value } | undefined;
  return (sources) => {
    const value = read(sources);
    const content = JSON.stringify(value);
    if (last?.content !== content) last = { content, value };
    return last.value;
  };
}

/** The readers' values as one steady record. */
export function group<Fields extends object>(readers: {
  [Name in keyof Fields]: Reader<Fields[Name]>;
}): Reader<Fields> {
  return steady((sources) => readAll(readers, sources));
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
  return steady((sources) => convertSettingToArray(setting(path)(sources)));
}

/** A record as the settings hold it. Its shape is the caller's claim, so every field is optional. */
export function record<Shape extends object>(path: string): Reader<Partial<Shape>> {
  return steady((sources) => {
    const value = setting(path)(sources);
    return isRecord(value) ? (value as Partial<Shape>) : {};
  });
}

/** A list that comes as JSON text, of which only entries of the right kind count. */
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
    // Parsed once for each change, so that an unreadable one is logged once.
    if (!last || last.json !== json) last = { json, items: json ? parse(String(json)) : missing };
    return last.items;
  };
}
