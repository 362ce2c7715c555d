import { createContext, useContext } from 'react';
import type { PropsWithChildren } from 'react';

import type { AssetGroup } from '#/core/utils/assets';

export type AssetContextValue = {
  /** The local path of a start-up picture; "" while or where there is none. */
  getAsset: (group: AssetGroup, key: string) => string;
  fetchImagePaths: () => Promise<void>;
};

export const AssetContext = createContext<AssetContextValue>({
  getAsset: () => '',
  async fetchImagePaths() {},
});

export const useAssets = () => useContext(AssetContext);

/** Keeps the local paths of the start-up pictures. */
export function AssetProvider({ children }: PropsWithChildren) {
  return children;
}
