import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';
import { serviceTypeRoute } from '#/navigation/stacks/serviceTypeRoute';

/** The Home tab. */
export const HomeStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    home_screen: RoutePlaceholder,
    basket_service_type: serviceTypeRoute,
  },
});
