import { useNavigation } from '@react-navigation/native';
import { useEffect, useState } from 'react';

import { StartupError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { ScreenNames } from '#/core/ScreenNames';
import { getOnboardingComplete } from '#/navigation/onboardingFlag';
import { useAssets } from '#/providers/AssetProvider';
import { useRestaurantsAdapter } from '#/restaurants/useRestaurantsAdapter';

type StartUp = {
  isReady: boolean;
  /** When that was, on the clock of `performance`. */
  readyAt: number;
  /** Whether the customer still has to choose a restaurant. */
  needsOnboarding: boolean;
};

/** Does what has to be done before the first screen; ready when that has ended, well or badly. */
export function useStartUp(): StartUp {
  const { navigate } = useNavigation();
  const { updateActiveRestaurant } = useRestaurantsAdapter();
  const { fetchImagePaths } = useAssets();
  const [state, setState] = useState<StartUp>({
    isReady: false,
    readyAt: 0,
    needsOnboarding: false,
  });

  useEffect(() => {
    async function startUp() {
      try {
        await updateActiveRestaurant();
      } catch (error) {
        logError(error, StartupError.MissingLocalizedVEXAFatalError);
        navigate(ScreenNames.findARestaurant, {});
      }
      fetchImagePaths().catch(logError);
      const isOnboarded = await getOnboardingComplete().catch(logError);
      setState({ isReady: true, readyAt: performance.now(), needsOnboarding: !isOnboarded });
    }
    void startUp();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once
  }, []);

  return state;
}
