import { Activity, useEffect, useState } from 'react';

import { logError } from '#/core/logging/logger';
import { platformName } from '#/core/platform/app/platformName';
import { hideNativeSplash } from '#/core/platform/screen/nativeSplash';
import { delay } from '#/core/time/delay';
import { loadPatiently } from '#/core/time/loadPatiently';
import { attPermissionUtils } from '#/navigation/attPermissionUtils';
import { loadScreensAhead } from '#/navigation/lazyScreen';
import type { MainStack } from '#/navigation/MainStack';
import { useAppReadyContext } from '#/providers/AppReadyProvider';
import { SplashScreen } from '#/screens/splash/SplashScreen';
import { useStartUp } from '#/startUp/useStartUp';
import { loadFirstFonts } from '#/ui-kit/theme/carriedFonts';

/** From the end of the start-up work to the first screen. */
export const LOADING_TIME = 1000;

/** What follows the splash. Its code loads while that shows, so that the app opens without it. */
async function loadMainStack() {
  const [main] = await Promise.all([
    loadPatiently(() => import('#/navigation/MainStack')),
    // It tells of a lost connection, and must not need one for that.
    loadPatiently(() => import('#/screens/alerts/Alert')),
  ]);
  return main.MainStack;
}

type Props = { route: { params?: object } };

/** The splash while the app starts, then its screens. */
export function NavigationStack({ route }: Props) {
  const { setAppLoaded } = useAppReadyContext();
  const [Screens, setScreens] = useState<typeof MainStack>();
  const [isLoading, setLoading] = useState(true);
  // Decided once: a customer who completes onboarding must not lose the screen that does it.
  const { isReady, readyAt, needsOnboarding } = useStartUp();

  useEffect(hideNativeSplash, []);

  useEffect(() => {
    if (!isReady) return;
    let isShown = true;
    loadFirstFonts().catch(logError);
    const loading = loadMainStack().then((loaded) => setScreens(() => loaded));
    // The time counts from the end of the work, which may have been a while ago on a slow phone.
    const wait = delay(readyAt + LOADING_TIME - performance.now());
    Promise.all([loading, wait]).then(
      () => {
        if (!isShown) return;
        setAppLoaded();
        setLoading(false);
      },
      (error) =>
        // Thrown while drawing, where the error boundary catches it.
        setScreens(() => {
          throw error;
        }),
    );
    return () => {
      isShown = false;
    };
  }, [isReady, readyAt, setAppLoaded]);

  useEffect(() => {
    if (isLoading) return;
    if (platformName === 'ios') attPermissionUtils().handleAttPermission().catch(logError);
    return loadScreensAhead();
  }, [isLoading]);

  const screens = Screens ? <Screens needsOnboarding={needsOnboarding} /> : null;
  if (!isLoading) return screens;
  return (
    <>
      <SplashScreen />
      {/*
       * A rehearsal: what was drawn before is drawn faster. The screens that are seen are made anew, as hidden
       * ones hear nothing of the stores. A link that arrives meanwhile is left for them.
       */}
      {route.params ? null : <Activity mode="hidden">{screens}</Activity>}
    </>
  );
}
