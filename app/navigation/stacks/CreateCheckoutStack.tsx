import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { defaultHeaderOptions } from '#/navigation/header/headerOptions';
import { lazyScreen } from '#/navigation/lazyScreen';
import { withDoubleTapShield } from '#/navigation/shields/withDoubleTapShield';
import { colors } from '#/ui-kit/theme/theme';

const loadScreens = () => import('#/screens/checkout/checkoutScreens');

const BagChargeScreen = lazyScreen(async () => (await loadScreens()).BagChargeScreen);
const CollectCheckoutScreen = lazyScreen(async () => (await loadScreens()).CollectCheckoutScreen);
const PaymentCardSelectionScreen = lazyScreen(
  async () => (await loadScreens()).PaymentCardSelectionScreen,
);
const BillingAddressSelectionScreen = lazyScreen(
  async () => (await loadScreens()).BillingAddressSelectionScreen,
);
const BillingAddressEntryScreen = lazyScreen(
  async () => (await loadScreens()).BillingAddressEntryScreen,
);
const DeliveryCheckoutScreen = lazyScreen(async () => (await loadScreens()).DeliveryCheckoutScreen);

const titled = (titleKey: string) => () => ({ title: localizeString(titleKey) });

/** The checkout, from the basket to the payment. */
export const CreateCheckoutStack = createNativeStackNavigator({
  screenOptions: {
    ...defaultHeaderOptions,
    headerStyle: { backgroundColor: colors.white },
    headerShadowVisible: false,
  },
  screenLayout: withDoubleTapShield,
  screens: {
    [ScreenNames.collectCheckout]: {
      screen: CollectCheckoutScreen,
      options: titled('checkout.header'),
    },
    [ScreenNames.deliveryCheckout]: {
      screen: DeliveryCheckoutScreen,
      options: titled('checkout.header'),
    },
    [ScreenNames.bagCharge]: { screen: BagChargeScreen, options: titled('basket.bagChargeHeader') },
    [ScreenNames.billingAddressSelection]: {
      screen: BillingAddressSelectionScreen,
      options: titled('checkout.billingAddressSelectionScreenTitle'),
    },
    [ScreenNames.billingAddressEntry]: {
      screen: BillingAddressEntryScreen,
      options: titled('checkout.billingAddressEntryScreenTitle'),
    },
    [ScreenNames.paymentCardSelection]: {
      screen: PaymentCardSelectionScreen,
      options: titled('checkout.paymentCardsScreenTitle'),
    },
  },
});
