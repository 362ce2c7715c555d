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
  /** When `isReady` became true, as a time of `performance.now()`. */
  readyAt: number;
  /** Whether the customer still has to choose a restaurant. */
  needsOnboarding: boolean;
};

/** In ms. After this the splash stops waiting for the restaurant, and the stored one is used. */
export const START_UP_TIMEOUT = 2500;

/** In ms. How long the splash stays after the start-up work has ended. */
export const LOADING_TIME = 1000;

/** Whether the restaurant doesn't exist any more. Message codes begin with the status. */
const isGone = (error: unknown) => error instanceof Error && error.message.startsWith('404.');

/** Runs the start-up work; `isReady` when it has ended or takes too long. */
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
    // If the tabs already show, the customer isn't interrupted.
    if (isGone(error) && !appLoaded) navigate(ScreenNames.findARestaurant, {});
  });

  // A layout effect runs before all normal effects, and the first screen waits for this work.
  useLayoutEffect(() => {
    async function startUp() {
      const refresh = updateActiveRestaurant().catch(handleFailure);
      await Promise.race([refresh, delay(START_UP_TIMEOUT)]);
      fetchImagePaths().catch(logError);
      const isOnboarded = await getOnboardingComplete().catch(logError);
      setState({ isReady: true, readyAt: performance.now(), needsOnboarding: !isOnboarded });
    }
    void startUp();
    // eslint-disable-next-line react-hooks/exhaustive-deps -- once
  }, []);

  return state;
}
