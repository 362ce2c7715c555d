import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { AppTabs } from './AppTabs';
import { defaultHeaderOptions } from './headerOptions';
import { onboardingScreens } from './onboardingScreens';
import { getTitle } from './routeParams';
import type { RouteParams } from './routeParams';
import { WebViewScreen } from './WebViewScreen';

const Stack = createNativeStackNavigator<RouteParams>();

type Props = { needsOnboarding: boolean };

/** The tabs, the web pages and, when needed, onboarding. */
export function MainStack({ needsOnboarding }: Props) {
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
