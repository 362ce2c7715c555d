import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { useEffect, useState } from 'react';

import { logError } from '#/core/logging/logger';
import { hideNativeSplash } from '#/core/platform/nativeSplash';
import { platformName } from '#/core/platform/platformName';
import { useAppReadyContext } from '#/providers/AppReadyProvider';
import { SplashScreen } from '#/screens/splash/SplashScreen';
import { loadFonts } from '#/ui-kit/theme/carriedFonts';

import { AppTabs } from './AppTabs';
import { attPermissionUtils } from './attPermissionUtils';
import { defaultHeaderOptions } from './headerOptions';
import { lazyScreen, loadScreensAhead } from './lazyScreen';
import { getOnboardingComplete } from './onboardingFlag';
import { onboardingScreens } from './onboardingScreens';
import { getTitle } from './routeParams';
import type { RouteParams } from './routeParams';
import { useStartUp } from './useStartUp';

export const WebViewScreen = lazyScreen(
  async () => (await import('#/screens/web/WebViewScreen')).WebViewScreen,
);

const Stack = createNativeStackNavigator<RouteParams>();

/** From the end of the start-up work to the first screen. */
export const LOADING_TIME = 1000;

/** Whether the customer still has to choose a restaurant; nothing until start-up work has ended. */
function useOnboardingNeed() {
  const { isReady } = useStartUp();
  const [isNeeded, setNeeded] = useState<boolean>();

  useEffect(() => {
    if (!isReady) return;
    getOnboardingComplete()
      .catch(logError)
      .then((isComplete) => setNeeded(!isComplete));
  }, [isReady]);

  return isNeeded;
}

/** The splash while the app starts, then the tabs, the web pages and, when needed, onboarding. */
export function NavigationStack() {
  const { setAppLoaded } = useAppReadyContext();
  const [isLoading, setLoading] = useState(true);
  // Decided once: a customer who completes onboarding must not lose the screen that does it.
  const needsOnboarding = useOnboardingNeed();

  useEffect(hideNativeSplash, []);

  useEffect(() => {
    if (needsOnboarding === undefined) return;
    const timer = setTimeout(() => {
      setAppLoaded();
      setLoading(false);
    }, LOADING_TIME);
    return () => clearTimeout(timer);
  }, [needsOnboarding, setAppLoaded]);

  useEffect(() => {
    if (isLoading) return;
    loadFonts().catch(logError);
    void loadScreensAhead();
    if (platformName === 'ios') attPermissionUtils().handleAttPermission().catch(logError);
  }, [isLoading]);

  if (isLoading) return <SplashScreen />;

  return (
    <Stack.Navigator
      initialRouteName={needsOnboarding ? 'localise_find_local' : 'Tabs'}
      screenOptions={defaultHeaderOptions}
    >
      <Stack.Screen name="Tabs" component={AppTabs} options={{ headerShown: false }} />
      <Stack.Screen
        name="web"
        component={WebViewScreen}
        options={({ route }) => ({ title: getTitle(route.params), headerBackTitle: '' })}
      />
      {needsOnboarding
        ? onboardingScreens.map((screen) => <Stack.Screen key={screen.name} {...screen} />)
        : null}
    </Stack.Navigator>
  );
}
