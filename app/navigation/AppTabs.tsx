import { createBottomTabNavigator } from '@react-navigation/bottom-tabs';

import { HomeStack } from './stacks/HomeStack';
import { MoreStack } from './stacks/MoreStack';
import { OfferStack } from './stacks/OfferStack';
import { OrderStack } from './stacks/OrderStack';
import { RecentsStack } from './stacks/RecentsStack';

/** The bottom tabs. */
export const AppTabs = createBottomTabNavigator({
  screenOptions: { headerShown: false },
  screens: {
    TabHome: HomeStack,
    TabOffers: OfferStack,
    TabOrder: OrderStack,
    TabRecents: RecentsStack,
    TabMore: MoreStack,
  },
}).getComponent();
