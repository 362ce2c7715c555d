import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { defaultHeaderOptions } from '#/navigation/header/headerOptions';
import { lazyScreen } from '#/navigation/lazyScreen';
import { withDoubleTapShield } from '#/navigation/shields/withDoubleTapShield';
import { serviceTypeRoute } from '#/navigation/stacks/serviceTypeRoute';

const RecentOrdersScreen = lazyScreen(
  async () => (await import('#/screens/recents/RecentOrdersScreen')).RecentOrdersScreen,
);

/** The Recents tab. */
export const RecentsStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screenLayout: withDoubleTapShield,
  screens: {
    [ScreenNames.recentOrders]: {
      screen: RecentOrdersScreen,
      options: () => ({ title: localizeString('recents.header') }),
    },
    [ScreenNames.serviceTypeSelect]: serviceTypeRoute,
  },
});
