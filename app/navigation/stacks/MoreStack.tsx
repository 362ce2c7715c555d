import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { localizeString } from '#/core/texts/localizeString';
import { defaultHeaderOptions } from '#/navigation/header/headerOptions';
import { lazyScreen } from '#/navigation/lazyScreen';
import { withDoubleTapShield } from '#/navigation/shields/withDoubleTapShield';

const AddressBook = lazyScreen(
  async () => (await import('#/screens/account/AddressBook')).AddressBook,
);
const BranchSharingScreen = lazyScreen(
  async () => (await import('#/screens/developer/BranchSharingScreen')).BranchSharingScreen,
);
const DeveloperScreen = lazyScreen(
  async () => (await import('#/screens/developer/DeveloperScreen')).DeveloperScreen,
);
const DiscountHomeScreen = lazyScreen(
  async () => (await import('#/screens/discounts/DiscountHomeScreen')).DiscountHomeScreen,
);
const DiscountScreen = lazyScreen(
  async () => (await import('#/screens/discounts/DiscountScreen')).DiscountScreen,
);
const FeatureFlags = lazyScreen(
  async () => (await import('#/screens/developer/FeatureFlags')).FeatureFlags,
);
const HelpScreen = lazyScreen(async () => (await import('#/screens/more/HelpScreen')).HelpScreen);
const MessageCentre = lazyScreen(
  async () => (await import('#/screens/messageCentre/MessageCentre')).MessageCentre,
);
const MessageScreen = lazyScreen(
  async () => (await import('#/screens/messageCentre/MessageScreen')).MessageScreen,
);
const MoreScreen = lazyScreen(async () => (await import('#/screens/more/MoreScreen')).MoreScreen);
const NetworkScreen = lazyScreen(
  async () => (await import('#/screens/developer/NetworkScreen')).NetworkScreen,
);
const PlaygroundScreen = lazyScreen(
  async () => (await import('#/screens/developer/PlaygroundScreen')).PlaygroundScreen,
);
const YourAccountScreen = lazyScreen(
  async () => (await import('#/screens/account/YourAccountScreen')).YourAccountScreen,
);

const titled = (key: string) => () => ({ title: localizeString(key) });

/** The More tab. */
export const MoreStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screenLayout: withDoubleTapShield,
  screens: {
    more: { screen: MoreScreen, options: titled('more.header') },
    account: { screen: YourAccountScreen, options: titled('accountScreen.header') },
    discounts: { screen: DiscountHomeScreen, options: titled('discountsScreen.header') },
    // These screens set their own title, as they know the discount.
    staffDiscount: DiscountScreen,
    studentDiscount: DiscountScreen,
    blueLightDiscount: DiscountScreen,
    defenceDiscount: DiscountScreen,
    help: { screen: HelpScreen, options: titled('helpScreen.header') },
    message_centre: { screen: MessageCentre, options: titled('more.messageCentre') },
    // The screen sets the message's title.
    message_screen: { screen: MessageScreen, options: { title: '' } },
    developer: { screen: DeveloperScreen, options: { title: 'Developer' } },
    developer_network: { screen: NetworkScreen, options: { title: 'Network' } },
    developer_branch_sharing: { screen: BranchSharingScreen, options: { title: 'Branch sharing' } },
    developer_feature_flags: { screen: FeatureFlags, options: { title: 'Feature Flags' } },
    address_book: { screen: AddressBook, options: titled('addressBook.header') },
    playground: { screen: PlaygroundScreen, options: { title: 'Discount Components' } },
  },
});
