import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { defaultHeaderOptions } from '../headerOptions';
import { RoutePlaceholder } from '../RoutePlaceholder';

/** The Offers tab. */
export const OfferStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    offers: RoutePlaceholder,
    view_reward_detail: RoutePlaceholder,
    offer_qr: RoutePlaceholder,
    loyalty_reward_share_received: RoutePlaceholder,
    arcade_video: RoutePlaceholder,
  },
});
