import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { localizeString } from '#/core/texts/localizeString';
import { defaultHeaderOptions } from '#/navigation/headerOptions';
import { lazyScreen } from '#/navigation/lazyScreen';
import { RoutePlaceholder } from '#/navigation/RoutePlaceholder';

const AddressBook = lazyScreen(
  async () => (await import('#/screens/account/AddressBook')).AddressBook,
);
const DiscountHomeScreen = lazyScreen(
  async () => (await import('#/screens/discounts/DiscountHomeScreen')).DiscountHomeScreen,
);
const DiscountScreen = lazyScreen(
  async () => (await import('#/screens/discounts/DiscountScreen')).DiscountScreen,
);
const HelpScreen = lazyScreen(async () => (await import('#/screens/more/HelpScreen')).HelpScreen);
const MoreScreen = lazyScreen(async () => (await import('#/screens/more/MoreScreen')).MoreScreen);
const YourAccountScreen = lazyScreen(
  async () => (await import('#/screens/account/YourAccountScreen')).YourAccountScreen,
);

const titled = (key: string) => () => ({ title: localizeString(key) });

/** The More tab. */
export const MoreStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screens: {
    more: { screen: MoreScreen, options: titled('more.header') },
    account: { screen: YourAccountScreen, options: titled('accountScreen.header') },
    discounts: { screen: DiscountHomeScreen, options: titled('discountsScreen.header') },
    // Each is titled by the screen, which knows the discount.
    staffDiscount: DiscountScreen,
    studentDiscount: DiscountScreen,
    blueLightDiscount: DiscountScreen,
    defenceDiscount: DiscountScreen,
    help: { screen: HelpScreen, options: titled('helpScreen.header') },
    message_centre: RoutePlaceholder,
    message_screen: RoutePlaceholder,
    developer: RoutePlaceholder,
    developer_network: RoutePlaceholder,
    developer_branch_sharing: RoutePlaceholder,
    developer_feature_flags: RoutePlaceholder,
    address_book: { screen: AddressBook, options: titled('addressBook.header') },
    playground: RoutePlaceholder,
  },
});
