import { useEffect, useState } from 'react';

import { logError } from '#/core/logging/logger';
import { useAssets } from '#/providers/AssetProvider';

/** Does what has to be done before the first screen; ready when that has ended, well or badly. */
export function useStartUp() {
  const { fetchImagePaths } = useAssets();
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    fetchImagePaths().catch(logError);
    setReady(true);
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once
  }, []);

  return { isReady };
}
