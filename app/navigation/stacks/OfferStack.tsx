import { createNativeStackNavigator } from '@react-navigation/native-stack';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';

import { defaultHeaderOptions } from '../headerOptions';
import { RoutePlaceholder } from '../RoutePlaceholder';
import { useHideTabBar } from '../useHideTabBar';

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
    offers: RoutePlaceholder,
    view_reward_detail: RoutePlaceholder,
    offer_qr: RoutePlaceholder,
    loyalty_reward_share_received: {
      if: useRewardSharing,
      screen: RoutePlaceholder,
    },
    arcade_video: RoutePlaceholder,
  },
});
