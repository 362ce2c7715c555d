import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';

/** The Home tab. */
export const HomeStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    home_screen: RoutePlaceholder,
    basket_service_type: RoutePlaceholder,
  },
});
