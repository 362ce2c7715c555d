import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { localizeString } from '#/core/texts/localizeString';
import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { lazyScreen } from '#/navigation/lazyScreen';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';

const BagChargeScreen = lazyScreen(
  async () => (await import('#/screens/checkout/bag/BagChargeScreen')).BagChargeScreen,
);

/** The checkout, from the basket to the payment. */
export const CreateCheckoutStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    basket_payment: RoutePlaceholder,
    basket_payment_vexa_delivery: RoutePlaceholder,
    bag_charge: {
      screen: BagChargeScreen,
      options: () => ({ title: localizeString('basket.bagChargeHeader') }),
    },
    billing_address_selection: RoutePlaceholder,
    billing_address_entry: RoutePlaceholder,
    payment_card_selection: RoutePlaceholder,
  },
});
