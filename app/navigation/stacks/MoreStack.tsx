import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { ScreenNames } from '#/core/ScreenNames';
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
    [ScreenNames.more]: { screen: MoreScreen, options: titled('more.header') },
    [ScreenNames.account]: { screen: YourAccountScreen, options: titled('accountScreen.header') },
    [ScreenNames.discounts]: {
      screen: DiscountHomeScreen,
      options: titled('discountsScreen.header'),
    },
    // These screens set their own title, as they know the discount.
    [ScreenNames.staffDiscount]: DiscountScreen,
    [ScreenNames.studentDiscount]: DiscountScreen,
    [ScreenNames.blueLightDiscount]: DiscountScreen,
    [ScreenNames.defenceDiscount]: DiscountScreen,
    [ScreenNames.help]: { screen: HelpScreen, options: titled('helpScreen.header') },
    [ScreenNames.messageCentre]: { screen: MessageCentre, options: titled('more.messageCentre') },
    // The screen sets the message's title.
    [ScreenNames.messageScreen]: { screen: MessageScreen, options: { title: '' } },
    [ScreenNames.developer]: { screen: DeveloperScreen, options: { title: 'Developer' } },
    [ScreenNames.developerNetwork]: { screen: NetworkScreen, options: { title: 'Network' } },
    [ScreenNames.developerBranchSharing]: {
      screen: BranchSharingScreen,
      options: { title: 'Branch sharing' },
    },
    [ScreenNames.developerFeatureFlags]: {
      screen: FeatureFlags,
      options: { title: 'Feature Flags' },
    },
    [ScreenNames.addressBook]: { screen: AddressBook, options: titled('addressBook.header') },
    [ScreenNames.playground]: {
      screen: PlaygroundScreen,
      options: { title: 'Discount Components' },
    },
  },
});
