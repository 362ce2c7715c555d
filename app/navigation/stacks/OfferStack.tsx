import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { makeScreenOptions } from '#/navigation/makeScreenOptions';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';
import { useHideTabBar } from '#/navigation/useHideTabBar';

const withoutTabBar = ['arcade_video', 'loyalty_reward_share_received'];

const useRewardSharing = () => useConfig().isRewardSharingAvailable;

function OfferLayout({ children }: PropsWithChildren) {
  useHideTabBar(withoutTabBar);
  return children;
}

/** The Offers tab. */
export const OfferStack = createNativeStackNavigator({
  layout: ({ children }) => <OfferLayout>{children}</OfferLayout>,
  screenOptions: defaultHeaderOptions,
  screens: {
    offers: {
      screen: RoutePlaceholder,
      options: makeScreenOptions(() => ({
        title: localizeString('loyalty.header'),
        headerLeft: () => null,
        headerBackVisible: false,
        headerShadowVisible: false,
      })),
    },
    view_reward_detail: RoutePlaceholder,
    offer_qr: RoutePlaceholder,
    loyalty_reward_share_received: {
      if: useRewardSharing,
      screen: RoutePlaceholder,
      options: { headerShown: false },
    },
    arcade_video: {
      screen: RoutePlaceholder,
      options: { headerShown: false, gestureEnabled: false },
    },
  },
});
