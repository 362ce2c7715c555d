import { EnvUtils } from '#/core/config/EnvUtils';
import type { RemoteFeatures } from '#/core/config/features/featuresStore';
import { FeatureUtils } from '#/core/config/features/FeatureUtils';
import type { TextPath } from '#/core/config/settingPaths';
import { useSettingsStore } from '#/core/config/settingsStore';
import type { RemoteSettings } from '#/core/config/settingsStore';
import { logError } from '#/core/logging/logger';
import { getUserCountryCode } from '#/core/market/country';
import { isRecord } from '#/core/records/isRecord';
import { mergeDeep } from '#/core/records/mergeDeep';
import { isApiFailure } from '#/core/rest/ApiResult';
import type { RequestOptions } from '#/core/rest/RestClient';
import { restGet } from '#/core/rest/restRequest';
import { withBuiltInFallback } from '#/core/rest/withBuiltInFallback';
import { addTranslations } from '#/core/texts/localizeString';
import { useTranslationsStore } from '#/core/texts/translationsStore';
import type { Texts } from '#/core/texts/TranslationTable';
import { versionCompare } from '#/core/utils/versionCompare';

type RemoteDocument = Record<string, unknown>;

function syncError(path: string, answer: unknown): Error {
  const { message, status } = isRecord(answer) ? answer : {};
  const reason = [message, status].filter(Boolean).join(', status ') || 'the answer is no document';
  return new Error(`Can't sync ${path}: ${reason}`);
}

/**
 * Fetches a document for the country in which the sync began. Throws if the customer has changed
 * the country since, as the answer is for the old one.
 */
async function fetchDocument(
  path: string,
  country: string,
  options?: RequestOptions,
): Promise<RemoteDocument> {
  const answer = await restGet(path, options);
  if (!isRecord(answer) || answer.error) throw syncError(path, answer);
  if (getUserCountryCode() !== country) {
    throw new Error(`Can't sync ${path}: the country has changed`);
  }
  return answer;
}

/** In settings and texts, each top-level entry is a group. */
const isGrouped = (document: RemoteDocument) => Object.values(document).some(isRecord);

const hasFlag = (value: unknown): boolean =>
  isRecord(value) ? Object.values(value).some(hasFlag) : value === 'true' || value === 'false';

/** Fetches settings or features. Any other document is refused, as it would replace them. */
function fetchConfiguration(
  pathName: TextPath,
  country: string,
  isWanted: (document: RemoteDocument) => boolean,
): Promise<RemoteDocument> {
  return withBuiltInFallback(pathName, async (path, options) => {
    const configuration = await fetchDocument(path, country, options);
    if (!isWanted(configuration)) throw syncError(path, {});
    return configuration;
  });
}

async function fetchTexts(pathName: TextPath, country: string): Promise<RemoteDocument> {
  const path = EnvUtils.getEnvParam(pathName) ?? '';
  const texts = await fetchDocument(path, country);
  const isEmpty = Object.keys(texts).length === 0;
  if (isApiFailure(texts) || !(isEmpty || isGrouped(texts))) throw syncError(path, texts);
  return texts;
}

/** Fetches the texts if the settings name a new version or `force` is set. */
async function syncTranslations(force: boolean) {
  const country = getUserCountryCode();
  const { getTranslations, setTranslations } = useTranslationsStore.getState();
  const languageVersion = EnvUtils.getEnvParam('languageVersion') ?? undefined;
  if (!force && getTranslations().languageVersion === languageVersion) return;

  const texts = await fetchTexts('apiEndpoints.translations', country);
  const newerTexts = await fetchTexts('apiEndpoints.translationsV10', country);
  const en = mergeDeep({}, texts, newerTexts) as Texts;
  setTranslations({ languageVersion, en });
  addTranslations(en);
}

/** The new settings, with the last good group in place of each damaged one. */
function keepGroups(fresh: RemoteDocument, last: RemoteDocument): RemoteDocument {
  const kept = { ...fresh };
  for (const [name, group] of Object.entries(last)) {
    if (!isRecord(group) || !(name in fresh)) continue;
    const { [name]: now } = fresh;
    if (!isRecord(now)) logError(new Error(`The settings have come with a damaged "${name}"`));
    kept[name] = isRecord(now) ? keepGroups(now, group) : group;
  }
  return kept;
}

/** A missing group may be intended, except "ordering": without it deliveries would cost no fees. */
function repairSettings(settings: RemoteSettings, country: string): RemoteSettings {
  const { settings: last, settingsCountry } = useSettingsStore.getState();
  if (!last || settingsCountry !== country) return settings;
  return keepGroups({ ordering: null, ...settings }, last);
}

async function syncSettings(): Promise<RemoteSettings> {
  const country = getUserCountryCode();
  const answer = await fetchConfiguration('apiEndpoints.settings', country, isGrouped);
  const settings = repairSettings(answer, country);
  EnvUtils.updateSettings(settings);
  return settings;
}

async function syncFeatures(): Promise<RemoteFeatures> {
  const country = getUserCountryCode();
  const features = await fetchConfiguration('apiEndpoints.features', country, hasFlag);
  await FeatureUtils.updateFeatures(features);
  return features;
}

/** Brings the stored configuration up to date. A failed sync leaves what is stored as it was. */
export const SyncUtils = { syncSettings, syncTranslations, syncFeatures, versionCompare };
