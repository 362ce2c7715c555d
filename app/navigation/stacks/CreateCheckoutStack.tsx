import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';

/** The checkout, from the basket to the payment. */
export const CreateCheckoutStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    basket_payment: RoutePlaceholder,
    basket_payment_vexa_delivery: RoutePlaceholder,
    bag_charge: RoutePlaceholder,
    billing_address_selection: RoutePlaceholder,
    billing_address_entry: RoutePlaceholder,
    payment_card_selection: RoutePlaceholder,
  },
});
