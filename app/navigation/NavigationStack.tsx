import { Activity, useEffect, useState } from 'react';

import { logError } from '#/core/logging/logger';
import { platformName } from '#/core/platform/app/platformName';
import { hideNativeSplash } from '#/core/platform/screen/nativeSplash';
import { delay } from '#/core/time/delay';
import { loadWithRetries } from '#/core/time/loadWithRetries';
import { attPermissionUtils } from '#/navigation/attPermissionUtils';
import { preloadScreens } from '#/navigation/lazyScreen';
import type { MainStack } from '#/navigation/MainStack';
import { useAppReadyContext } from '#/providers/AppReadyProvider';
import { SplashScreen } from '#/screens/splash/SplashScreen';
import { LOADING_TIME, useStartUp } from '#/startUp/useStartUp';
import { loadFirstFonts } from '#/ui-kit/theme/bundledFonts';

/** Loads the screens that follow the splash, while the splash shows. */
async function loadMainStack() {
  const [main] = await Promise.all([
    loadWithRetries(() => import('#/navigation/MainStack')),
    // Without its code, the alert couldn't tell of a lost connection.
    loadWithRetries(() => import('#/screens/alerts/AlertHost')),
  ]);
  return main.MainStack;
}

type Props = { route: { params?: object } };

/** The splash while the app starts, then its screens. */
export function NavigationStack({ route }: Props) {
  const { setAppLoaded } = useAppReadyContext();
  const [Screens, setScreens] = useState<typeof MainStack>();
  const [isLoading, setLoading] = useState(true);
  // `needsOnboarding` never changes, so that onboarding can show its last screen.
  const { isReady, readyAt, needsOnboarding } = useStartUp();

  useEffect(hideNativeSplash, []);

  useEffect(() => {
    if (!isReady) return;
    let isShown = true;
    loadFirstFonts().catch(logError);
    const loading = loadMainStack().then((loaded) => setScreens(() => loaded));
    // The pause counts from the end of the work, which may lie a while back on a slow phone.
    const wait = delay(readyAt + LOADING_TIME - performance.now());
    Promise.all([loading, wait]).then(
      () => {
        if (!isShown) return;
        setAppLoaded();
        setLoading(false);
      },
      (error) =>
        // Thrown while React draws, so that the error boundary catches it.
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
    return preloadScreens();
  }, [isLoading]);

  const screens = Screens ? <Screens needsOnboarding={needsOnboarding} /> : null;
  if (!isLoading) return screens;
  return (
    <>
      <SplashScreen />
      {/*
       * Drawing the screens once, hidden, makes their first visible drawing faster. They are then
       * drawn anew, because hidden screens don't hear the stores. With a link in `params` this is
       * left out: only the visible screens may follow it.
       */}
      {route.params ? null : <Activity mode="hidden">{screens}</Activity>}
    </>
  );
}
