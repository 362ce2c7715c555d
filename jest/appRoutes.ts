import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { RoutePlaceholder } from './RoutePlaceholder';
import { ScreenNames } from '#/core/ScreenNames';

type Config = NonNullable<Parameters<typeof createNativeStackNavigator<ParamListBase>>[0]>;
type Screens = NonNullable<Config['screens']>;

/** Routes that a test only leads to. */
export const placeholders = (...names: ScreenNames[]): Screens =>
  Object.fromEntries(names.map((name) => [name, RoutePlaceholder]));

/** Routes nested as in the app: a stack in each tab, and what opens above the tabs. */
export function appRoutes(tabs: Record<string, Screens>, above: Screens) {
  const stacks = Object.entries(tabs).map(([name, screens]) => [
    name,
    createNativeStackNavigator({ screens }),
  ]);
  const Tabs = createBottomTabNavigator({ screens: Object.fromEntries(stacks) });
  const Main = createNativeStackNavigator({ screens: { [ScreenNames.tabs]: Tabs } });
  return createNativeStackNavigator({
    screens: { [ScreenNames.rootStack]: Main, ...above },
  }).getComponent();
}
