import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';
import { serviceTypeRoute } from '#/navigation/stacks/serviceTypeRoute';

/** The Recents tab. */
export const RecentsStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    orders: RoutePlaceholder,
    basket_service_type: serviceTypeRoute,
  },
});
