import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { defaultHeaderOptions } from '#/navigation/header/headerOptions';
import { makeScreenOptions } from '#/navigation/header/makeScreenOptions';
import { lazyScreen } from '#/navigation/lazyScreen';
import { withDoubleTapShield } from '#/navigation/shields/withDoubleTapShield';
import { useHideTabBar } from '#/navigation/tabs/useHideTabBar';

const ArcadeVideo = lazyScreen(
  async () => (await import('#/screens/ArcadeVideo/ArcadeVideo')).ArcadeVideo,
);
const LoyaltyScreen = lazyScreen(
  async () => (await import('#/screens/loyalty/hub/LoyaltyScreen')).LoyaltyScreen,
);
const RewardShareReceived = lazyScreen(
  async () => (await import('#/screens/loyalty/sharing/RewardShareReceived')).RewardShareReceived,
);
const YourRewardScreen = lazyScreen(
  async () => (await import('#/screens/loyalty/rewardDetail/YourRewardScreen')).YourRewardScreen,
);

const withoutTabBar = [ScreenNames.arcadeVideo, ScreenNames.rewardShareReceived];

const useRewardSharing = () => useConfig().isRewardSharingAvailable;

function OfferLayout({ children }: PropsWithChildren) {
  useHideTabBar(withoutTabBar);
  return children;
}

/** The Offers tab. */
export const OfferStack = createNativeStackNavigator({
  layout: ({ children }) => <OfferLayout>{children}</OfferLayout>,
  screenOptions: defaultHeaderOptions,
  screenLayout: withDoubleTapShield,
  screens: {
    [ScreenNames.rewardsAndOffers]: {
      screen: LoyaltyScreen,
      options: makeScreenOptions(() => ({
        title: localizeString('loyalty.header'),
        headerLeft: () => null,
        headerBackVisible: false,
        headerShadowVisible: false,
      })),
    },
    [ScreenNames.yourRewardScreen]: {
      screen: YourRewardScreen,
      options: () => ({ title: localizeString('yourReward.rewardTitle') }),
    },
    [ScreenNames.yourOfferScreen]: {
      screen: YourRewardScreen,
      options: () => ({ title: localizeString('yourReward.offerTitle') }),
    },
    [ScreenNames.rewardShareReceived]: {
      if: useRewardSharing,
      screen: RewardShareReceived,
      options: () => ({ headerShown: false, title: localizeString('rewardShare.signInTitle') }),
    },
    [ScreenNames.arcadeVideo]: {
      screen: ArcadeVideo,
      options: () => ({
        headerShown: false,
        gestureEnabled: false,
        title: localizeString('accessibility.playGame'),
      }),
    },
  },
});
