import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';

/** The Order tab. */
export const OrderStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    menu: RoutePlaceholder,
    categorised_menu_product: RoutePlaceholder,
    restaurant_information: RoutePlaceholder,
    pdp: RoutePlaceholder,
    offer_pdp: RoutePlaceholder,
    reward_pdp: RoutePlaceholder,
    basket: RoutePlaceholder,
    discountSelection: RoutePlaceholder,
    discountApply: RoutePlaceholder,
    basket_service_type: RoutePlaceholder,
  },
});
