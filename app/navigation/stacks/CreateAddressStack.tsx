import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';

/** The road to a saved address. */
export const CreateAddressStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    address_search: RoutePlaceholder,
    manual_address_entry: RoutePlaceholder,
    map_pin_location: RoutePlaceholder,
    save_new_address: RoutePlaceholder,
  },
});
