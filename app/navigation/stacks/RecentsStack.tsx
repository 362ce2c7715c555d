import { createNativeStackNavigator } from '@react-navigation/native-stack';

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
    orders: {
      screen: RecentOrdersScreen,
      options: () => ({ title: localizeString('recents.header') }),
    },
    basket_service_type: serviceTypeRoute,
  },
});
