import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';

/** The More tab. */
export const MoreStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    more: RoutePlaceholder,
    account: RoutePlaceholder,
    discounts: RoutePlaceholder,
    staffDiscount: RoutePlaceholder,
    studentDiscount: RoutePlaceholder,
    blueLightDiscount: RoutePlaceholder,
    defenceDiscount: RoutePlaceholder,
    help: RoutePlaceholder,
    message_centre: RoutePlaceholder,
    message_screen: RoutePlaceholder,
    developer: RoutePlaceholder,
    developer_network: RoutePlaceholder,
    developer_branch_sharing: RoutePlaceholder,
    developer_feature_flags: RoutePlaceholder,
    address_book: RoutePlaceholder,
    playground: RoutePlaceholder,
  },
});
