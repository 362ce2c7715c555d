import { images } from '#/core/assets/images';
import { logError } from '#/core/logging/logger';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { pictureUri } from '#/core/platform/views/pictures';
import { isRecord } from '#/core/records/isRecord';
import { parseJson } from '#/core/records/parseJson';
import { formatDateTime, toDateTime } from '#/core/time/dateTime';

/** The groups of pictures that must show from the first start on. */
export const assetGroups = {
  rewards: 'rewards',
  backgrounds: 'backgrounds',
  loyalty: 'loyalty',
  homePromo: 'homePromo',
} as const;

export type AssetGroup = keyof typeof assetGroups;

export const assetPrefix = 'ASSET_';

type PictureEntry = { key: string; url: string; path: string };

type AssetRecord = {
  group: string;
  images: Record<string, PictureEntry>;
  lastModifiedDate: string;
};

/** The stored record of a group; anything else in its place counts as absent. */
async function readRecord(group: string): Promise<AssetRecord | null> {
  const json = await keyValueStorage.getItem(assetPrefix + group);
  if (!json) return null;
  const record = parseJson(json);
  return isRecord(record) && isRecord(record.images) ? (record as AssetRecord) : null;
}

function builtInEntries(group: AssetGroup): Record<string, PictureEntry> {
  const entries = Object.entries(images.startup[group]).map(([key, picture]) => {
    const address = pictureUri(picture);
    return [key, { key, url: address, path: address }] as const;
  });
  return Object.fromEntries(entries);
}

/** A group's pictures by key. Built-in pictures take precedence over stored ones. */
export async function getAssets(group: AssetGroup): Promise<AssetRecord | null> {
  const stored = await readRecord(group);
  try {
    const record: AssetRecord = {
      group,
      images: { ...stored?.images, ...builtInEntries(group) },
      lastModifiedDate: formatDateTime(toDateTime(Date.now()), 'YYYY-MM-DDTHH:mm:ssZ'),
    };
    await keyValueStorage.setItem(assetPrefix + group, JSON.stringify(record));
    return record;
  } catch (error) {
    logError(error);
    return stored;
  }
}

/** Removes all groups; if one can't be removed, it still tries the others before it throws. */
export async function deleteAssets(): Promise<void> {
  const removals = Object.values(assetGroups).map((group) =>
    keyValueStorage.removeItem(assetPrefix + group),
  );
  const outcomes = await Promise.allSettled(removals);
  const failure = outcomes.find((outcome) => outcome.status === 'rejected');
  if (failure) throw failure.reason;
}
