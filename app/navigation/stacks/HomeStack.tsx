import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { NativeStackNavigationOptions } from '@react-navigation/native-stack';

import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { lazyScreen } from '#/navigation/lazyScreen';
import { serviceTypeRoute } from '#/navigation/stacks/serviceTypeRoute';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { colors } from '#/ui-kit/theme/theme';

const HomeScreenV2 = lazyScreen(
  async () => (await import('#/screens/home/HomeScreenV2')).HomeScreenV2,
);

const homeScreenV2Options: NativeStackNavigationOptions = {
  headerTitle: () => <Icon name="vexaWithWhite" width={75} height={23} />,
  headerStyle: { backgroundColor: colors.primary },
  headerShadowVisible: false,
};

/** The Home tab. */
export const HomeStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    home_screen: { screen: HomeScreenV2, options: homeScreenV2Options },
    basket_service_type: serviceTypeRoute,
  },
});
