import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { StartupError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { ScreenNames } from '#/core/ScreenNames';
import { useAssets } from '#/providers/AssetProvider';
import { useRestaurantsAdapter } from '#/restaurants/useRestaurantsAdapter';

/** Does what has to be done before the first screen; ready when that has ended, well or badly. */
export function useStartUp() {
  const { navigate } = useNavigation();
  const { updateActiveRestaurant } = useRestaurantsAdapter();
  const { fetchImagePaths } = useAssets();
  const [isReady, setReady] = useState(false);

  useEffect(() => {
    async function startUp() {
      try {
        await updateActiveRestaurant();
      } catch (error) {
        logError(error, StartupError.MissingLocalizedVEXAFatalError);
        navigate(ScreenNames.findARestaurant, {});
      }
      fetchImagePaths().catch(logError);
      setReady(true);
    }
    void startUp();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once
  }, []);

  return { isReady };
}
