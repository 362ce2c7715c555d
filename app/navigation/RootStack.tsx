import {
  createNativeStackNavigator,
  type NativeStackNavigationOptions,
} from '@react-navigation/native-stack';
import { lazy, Suspense } from 'react';

import { buildEnv } from '#/core/platform/app/buildEnv';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { defaultHeaderOptions } from '#/navigation/header/headerOptions';
import { lazyScreen } from '#/navigation/lazyScreen';
import { LazyWebViewScreen } from '#/navigation/LazyWebViewScreen';
import { NavigationStack } from '#/navigation/NavigationStack';
import { getTitle } from '#/navigation/routeParams';
import { withDoubleTapShield } from '#/navigation/shields/withDoubleTapShield';
import { CreateAddressStack } from '#/navigation/stacks/CreateAddressStack';
import { CreateCheckoutStack } from '#/navigation/stacks/CreateCheckoutStack';
import { CreatePhoneVerificationStack } from '#/navigation/stacks/CreatePhoneVerificationStack';
import { serviceTypeRoute } from '#/navigation/stacks/serviceTypeRoute';
import { colors } from '#/ui-kit/theme/theme';

const DeletingAddressModal = lazyScreen(
  async () => (await import('#/screens/account/DeletingAddressModal')).DeletingAddressModal,
);
const FindARestaurant = lazyScreen(
  async () => (await import('#/screens/finder/FindARestaurant')).FindARestaurant,
);
const ForgotPasswordScreen = lazyScreen(
  async () => (await import('#/screens/signIn/ForgotPasswordScreen')).ForgotPasswordScreen,
);
const OptionPickerModal = lazyScreen(
  async () => (await import('#/screens/optionPicker/OptionPickerModal')).OptionPickerModal,
);
const OrderDetailScreen = lazyScreen(
  async () => (await import('#/screens/recents/OrderDetailScreen')).OrderDetailScreen,
);
const OxbowHoldEmGame = lazyScreen(
  async () => (await import('#/screens/loyalty/game/OxbowHoldEmGame')).OxbowHoldEmGame,
);
const PdfViewerScreen = lazyScreen(
  async () => (await import('#/screens/pdf/PdfViewerScreen')).PdfViewerScreen,
);
const SignInEmailScreen = lazyScreen(
  async () => (await import('#/screens/signIn/SignInEmailScreen')).SignInEmailScreen,
);
const SignUpFormScreen = lazyScreen(
  async () => (await import('#/screens/signIn/registration/SignUpFormScreen')).SignUpFormScreen,
);
const SignUpScreen = lazyScreen(
  async () => (await import('#/screens/signIn/SignUpScreen')).SignUpScreen,
);
const TooltipModal = lazyScreen(
  async () => (await import('#/screens/tooltips/TooltipModal')).TooltipModal,
);
const TutorialScreen = lazyScreen(
  async () => (await import('#/screens/tutorial/TutorialScreen')).TutorialScreen,
);

const UserLocationDetails = lazyScreen(
  async () => (await import('#/screens/delivery/pin/UserLocationDetails')).UserLocationDetails,
);
const VexaDeliverySearchScreen = lazyScreen(
  async () =>
    (await import('#/screens/delivery/VexaDeliverySearchScreen')).VexaDeliverySearchScreen,
);

// Not a `lazyScreen`, as those load soon after every start and the catalogue is large. Builds
// without the flag leave it out.
const ComponentCatalogueRoot = lazy(async () => ({
  default: (await import('#/stories/ComponentCatalogueRoot')).ComponentCatalogueRoot,
}));

/** A full-screen modal with a header; the title is the text of `titleKey`. */
export const generateFullScreenModalOptions = (titleKey: string) =>
  ({
    ...defaultHeaderOptions,
    presentation: 'transparentModal',
    contentStyle: { backgroundColor: colors.backgroundColor },
    animation: 'slide_from_bottom',
    headerShown: true,
    title: localizeString(titleKey),
  }) as const;

/** A modal that lets the route beneath show through. Only browsers show the title. */
const modalOn = (backgroundColor: string) => (title?: string) =>
  ({
    presentation: 'transparentModal',
    contentStyle: { backgroundColor },
    animation: 'slide_from_bottom',
    title,
  }) as const;

const dimmedModal = modalOn('rgba(30,30,30,0.8)');
const clearModal = modalOn('transparent');

/** A card that slides up. Only browsers show the title, as the screen draws its own header. */
const verticalCard = (backgroundColor: string, titleKey?: string) => () =>
  ({
    contentStyle: { backgroundColor },
    animation: 'slide_from_bottom',
    title: titleKey && localizeString(titleKey),
  }) as const;

/** The routes that are no modals. */
const cards: string[] = [
  ScreenNames.rootStack,
  ScreenNames.createAddressStack,
  ScreenNames.phoneVerificationStack,
  ScreenNames.checkoutStack,
  ScreenNames.findARestaurant,
  ScreenNames.deliveryAddress,
  ScreenNames.userLocationDetails,
  ScreenNames.tutorial,
];

type Place = {
  route: { key: string };
  navigation: { getState: () => { routes: { key: string; name: string }[] } };
};

/**
 * iOS can't push a card over a modal. By default it becomes a sheet there, which leaves a gap at the
 * top and closes when the customer pulls it down.
 */
function coverModals({ route, navigation }: Place): NativeStackNavigationOptions {
  const { routes } = navigation.getState();
  const below = routes.slice(
    0,
    routes.findIndex(({ key }) => key === route.key),
  );
  const isOverModal = below.some(({ name }) => !cards.includes(name));
  return {
    headerShown: false,
    presentation: isOverModal ? 'fullScreenModal' : undefined,
    fullScreenGestureEnabled: defaultHeaderOptions.fullScreenGestureEnabled,
  };
}

const hasCatalogue = buildEnv('USE_COMPONENT_CATALOGUE') === 'true';

/** What covers the tabs: flows and modals that any screen opens by name. */
export const RootStack = createNativeStackNavigator({
  screenOptions: coverModals,
  screenLayout: withDoubleTapShield,
  screens: {
    NavigationStack,
    [ScreenNames.createAddressStack]: CreateAddressStack,
    [ScreenNames.phoneVerificationStack]: CreatePhoneVerificationStack,
    [ScreenNames.checkoutStack]: CreateCheckoutStack,
    [ScreenNames.signUp]: {
      screen: SignUpScreen,
      options: () => generateFullScreenModalOptions('signUp.title'),
    },
    [ScreenNames.signInEmail]: {
      screen: SignInEmailScreen,
      options: () => generateFullScreenModalOptions('signInEmail.viewTitle'),
    },
    [ScreenNames.signUpEmail]: {
      screen: SignUpFormScreen,
      options: () => generateFullScreenModalOptions('register.signUpForm'),
    },
    [ScreenNames.forgotPassword]: {
      screen: ForgotPasswordScreen,
      options: () => dimmedModal(localizeString('forgotPassword.forgotPassword')),
    },
    [ScreenNames.pdfViewer]: {
      screen: PdfViewerScreen,
      options: ({ route }) => dimmedModal(getTitle(route.params)),
    },
    [ScreenNames.orderDetail]: {
      screen: OrderDetailScreen,
      options: () => dimmedModal(localizeString('orderDetail.title')),
    },
    [ScreenNames.serviceTypeSelect]: {
      screen: serviceTypeRoute.screen,
      options: () => dimmedModal(localizeString('serviceTypeSelect.header')),
    },
    [ScreenNames.findARestaurant]: {
      screen: FindARestaurant,
      options: verticalCard(colors.white, 'findRestaurant.heading'),
    },
    [ScreenNames.deliveryAddress]: {
      screen: VexaDeliverySearchScreen,
      options: verticalCard(colors.ivory, 'deliveryAddress.header'),
    },
    [ScreenNames.userLocationDetails]: {
      screen: UserLocationDetails,
      options: verticalCard(colors.ivory, 'deliveryAddress.header'),
    },
    [ScreenNames.tutorial]: { screen: TutorialScreen, options: verticalCard(colors.ivory) },
    [ScreenNames.deleteAddressModal]: {
      screen: DeletingAddressModal,
      options: () => clearModal(localizeString('addressBook.deleteAddressText')),
    },
    [ScreenNames.toolTipModal]: { screen: TooltipModal, options: clearModal() },
    [ScreenNames.optionPicker]: {
      screen: OptionPickerModal,
      options: () => generateFullScreenModalOptions(''),
    },
    [ScreenNames.oxbowHoldEmGame]: {
      screen: OxbowHoldEmGame,
      options: () => ({
        ...defaultHeaderOptions,
        headerShown: true,
        headerTitle: () => null,
        title: localizeString('accessibility.playGame'),
        gestureEnabled: false,
      }),
    },
    // The tabs' stack has this route, too, but opened there it would close a form.
    [ScreenNames.webView]: {
      screen: LazyWebViewScreen,
      options: ({ route }) => ({
        ...generateFullScreenModalOptions(''),
        title: getTitle(route.params),
      }),
    },
    [ScreenNames.componentCatalogue]: {
      if: () => hasCatalogue,
      screen: ComponentCatalogueRoot,
      layout: ({ children }) => <Suspense fallback={null}>{children}</Suspense>,
      options: { ...defaultHeaderOptions, headerShown: true, title: 'Component catalogue' },
    },
  },
}).getComponent();
