import { createContext, useContext, useState } from 'react';
import type { PropsWithChildren } from 'react';

import { assetGroups, getAssets } from '#/core/assets/assets';
import type { AssetGroup } from '#/core/assets/assets';

type AssetContextValue = {
  /** The local path of a start-up picture; "" if there is none yet. */
  getAsset: (group: AssetGroup, key: string) => string;
  fetchImagePaths: () => Promise<void>;
};

export const AssetContext = createContext<AssetContextValue>({
  getAsset: () => '',
  async fetchImagePaths() {},
});

export const useAssets = () => useContext(AssetContext);

type GroupPaths = Map<string, string>;

/** The local paths of a group's pictures, by key. */
async function loadGroup(group: AssetGroup): Promise<[AssetGroup, GroupPaths]> {
  const record = await getAssets(group);
  const pictures = Object.values(record?.images ?? {});
  return [group, new Map(pictures.map(({ key, path }) => [key, path]))];
}

/** Holds the local paths of the start-up pictures. */
export function AssetProvider({ children }: PropsWithChildren) {
  const [paths, setPaths] = useState<Map<AssetGroup, GroupPaths>>(new Map());

  async function fetchImagePaths() {
    setPaths(new Map(await Promise.all(Object.values(assetGroups).map(loadGroup))));
  }
  const getAsset = (group: AssetGroup, key: string) => paths.get(group)?.get(key) ?? '';

  return <AssetContext value={{ getAsset, fetchImagePaths }}>{children}</AssetContext>;
}
