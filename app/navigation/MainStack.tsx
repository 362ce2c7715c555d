import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { ScreenNames } from '#/core/ScreenNames';
import { defaultHeaderOptions } from '#/navigation/header/headerOptions';
import { LazyWebViewScreen } from '#/navigation/LazyWebViewScreen';
import { onboardingScreens } from '#/navigation/onboardingScreens';
import { getTitle } from '#/navigation/routeParams';
import type { RouteParams } from '#/navigation/routeParams';
import { withDoubleTapShield } from '#/navigation/shields/withDoubleTapShield';
import { AppTabs } from '#/navigation/tabs/AppTabs';

const Stack = createNativeStackNavigator<RouteParams>();

type Props = { needsOnboarding: boolean };

/** The tabs, the web pages and, when needed, onboarding. */
export function MainStack({ needsOnboarding }: Props) {
  return (
    <Stack.Navigator
      initialRouteName={needsOnboarding ? ScreenNames.onboardingHome : ScreenNames.tabs}
      screenOptions={defaultHeaderOptions}
      screenLayout={withDoubleTapShield}
    >
      <Stack.Screen name={ScreenNames.tabs} component={AppTabs} options={{ headerShown: false }} />
      <Stack.Screen
        name={ScreenNames.webView}
        component={LazyWebViewScreen}
        options={({ route }) => ({ title: getTitle(route.params), headerBackTitle: '' })}
      />
      {needsOnboarding
        ? onboardingScreens.map((screen) => <Stack.Screen key={screen.name} {...screen} />)
        : null}
    </Stack.Navigator>
  );
}
