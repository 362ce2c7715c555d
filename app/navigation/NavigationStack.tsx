import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { OnboardingHome } from '#/screens/onboarding/OnboardingHome';

import { AppTabs } from './AppTabs';
import { defaultHeaderOptions } from './headerOptions';
import type { RouteParams } from './routeParams';
import { RoutePlaceholder } from './RoutePlaceholder';

const Stack = createNativeStackNavigator<RouteParams>();

/** The routes of a customer who hasn't chosen a restaurant yet. */
export const onboardingScreens = [
  { name: 'localise_find_local', component: OnboardingHome },
  { name: 'localise_find_a_restaurant_map', component: RoutePlaceholder },
] as const;

/** The tabs, the web pages and, until it is complete, the onboarding. */
export function NavigationStack() {
  return (
    <Stack.Navigator screenOptions={defaultHeaderOptions}>
      <Stack.Screen name="Tabs" component={AppTabs} options={{ headerShown: false }} />
      <Stack.Screen name="web" component={RoutePlaceholder} options={{ headerBackTitle: '' }} />
      {onboardingScreens.map((screen) => (
        <Stack.Screen key={screen.name} {...screen} options={{ headerShown: false }} />
      ))}
    </Stack.Navigator>
  );
}
