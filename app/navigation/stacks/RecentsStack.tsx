import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';

/** The Recents tab. */
export const RecentsStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    orders: RoutePlaceholder,
    basket_service_type: RoutePlaceholder,
  },
});
