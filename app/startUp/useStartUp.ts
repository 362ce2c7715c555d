import { useNavigation } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useState } from 'react';

import { StartupError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { ScreenNames } from '#/core/ScreenNames';
import { delay } from '#/core/time/delay';
import { getOnboardingComplete } from '#/navigation/onboardingFlag';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { useAppReadyContext } from '#/providers/AppReadyProvider';
import { useAssets } from '#/providers/AssetProvider';

type StartUp = {
  isReady: boolean;
  /** When that was, on the clock of `performance`. */
  readyAt: number;
  /** Whether the customer still has to choose a restaurant. */
  needsOnboarding: boolean;
};

/** How long the splash waits for the restaurant's newest record; the stored one serves until then. */
export const PATIENCE = 2500;

/** Whether the service knows the restaurant no more; the codes of its messages begin with a status. */
const isGone = (error: unknown) => error instanceof Error && error.message.startsWith('404.');

/** Does what has to be done before the first screen; ready when that has ended or takes too long. */
export function useStartUp(): StartUp {
  const { navigate } = useNavigation();
  const { updateActiveRestaurant } = useRestaurantsAdapter();
  const { fetchImagePaths } = useAssets();
  const { appLoaded } = useAppReadyContext();
  const [state, setState] = useState<StartUp>({
    isReady: false,
    readyAt: 0,
    needsOnboarding: false,
  });

  const handleFailure = useEffectEvent((error: unknown) => {
    logError(error, StartupError.MissingLocalizedVEXAFatalError);
    // A customer who has got to the tabs by then is not torn away from what they do.
    if (isGone(error) && !appLoaded) navigate(ScreenNames.findARestaurant, {});
  });

  // Before the effects of everything else that has been drawn, as the first screen waits for this.
  useLayoutEffect(() => {
    async function startUp() {
      const refresh = updateActiveRestaurant().catch(handleFailure);
      await Promise.race([refresh, delay(PATIENCE)]);
      fetchImagePaths().catch(logError);
      const isOnboarded = await getOnboardingComplete().catch(logError);
      setState({ isReady: true, readyAt: performance.now(), needsOnboarding: !isOnboarded });
    }
    void startUp();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once
  }, []);

  return state;
}
