import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { defaultHeaderOptions } from '#/navigation/header/headerOptions';
import { makeScreenOptions } from '#/navigation/header/makeScreenOptions';
import { QrCodeButton } from '#/navigation/header/QrCodeButton';
import { lazyScreen } from '#/navigation/lazyScreen';
import { withDoubleTapShield } from '#/navigation/shields/withDoubleTapShield';
import { serviceTypeRoute } from '#/navigation/stacks/serviceTypeRoute';
import { Icon } from '#/ui-kit/components/drawings/Icon';
import { colors } from '#/ui-kit/theme/theme';

const HomeScreenV2 = lazyScreen(
  async () => (await import('#/screens/home/HomeScreenV2')).HomeScreenV2,
);

const homeScreenV2Options = makeScreenOptions(() => ({
  title: localizeString('appTabs.home'),
  headerTitle: () => <Icon name="vexaWithWhite" width={75} height={23} />,
  headerStyle: { backgroundColor: colors.primary },
  headerRight: () => <QrCodeButton darkContent />,
  headerShadowVisible: false,
}));

/** The Home tab. */
export const HomeStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screenLayout: withDoubleTapShield,
  screens: {
    [ScreenNames.home]: { screen: HomeScreenV2, options: homeScreenV2Options },
    [ScreenNames.serviceTypeSelect]: serviceTypeRoute,
  },
});
