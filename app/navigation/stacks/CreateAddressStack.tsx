import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { defaultHeaderOptions } from '#/navigation/header/headerOptions';
import { lazyScreen } from '#/navigation/lazyScreen';
import { withDoubleTapShield } from '#/navigation/shields/withDoubleTapShield';
import { colors } from '#/ui-kit/theme/theme';

const AddressSearchScreen = lazyScreen(
  async () => (await import('#/screens/createAddress/AddressSearchScreen')).AddressSearchScreen,
);
// Lazy, because the app's start imports this file.
const CreateAddressProvider = lazyScreen(
  async () => (await import('#/ordering/CreateAddressProvider')).CreateAddressProvider,
);
const ManualEntryScreen = lazyScreen(
  async () => (await import('#/screens/createAddress/ManualEntryScreen')).ManualEntryScreen,
);
const MapPinLocationScreen = lazyScreen(
  async () => (await import('#/screens/createAddress/MapPinLocationScreen')).MapPinLocationScreen,
);
const SavingAddressModal = lazyScreen(
  async () => (await import('#/screens/createAddress/SavingAddressModal')).SavingAddressModal,
);

/** The screens that lead to a saved address. */
export const CreateAddressStack = createNativeStackNavigator({
  layout: ({ children }) => <CreateAddressProvider>{children}</CreateAddressProvider>,
  screenOptions: () => ({
    ...defaultHeaderOptions,
    headerStyle: { backgroundColor: colors.ivory },
    headerShadowVisible: false,
    title: localizeString('addressSearch.navigationHeader'),
  }),
  screenLayout: withDoubleTapShield,
  screens: {
    [ScreenNames.addressSearch]: AddressSearchScreen,
    [ScreenNames.manualAddressEntry]: ManualEntryScreen,
    [ScreenNames.mapPinLocation]: MapPinLocationScreen,
    [ScreenNames.saveAddressModal]: {
      screen: SavingAddressModal,
      options: {
        presentation: 'transparentModal',
        contentStyle: { backgroundColor: 'transparent' },
        animation: 'fade',
        headerShown: false,
      },
    },
  },
});
