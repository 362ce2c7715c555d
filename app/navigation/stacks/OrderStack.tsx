import { createNativeStackNavigator } from '@react-navigation/native-stack';

import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { defaultHeaderOptions } from '#/navigation/header/headerOptions';
import { lazyScreen } from '#/navigation/lazyScreen';
import { withDoubleTapShield } from '#/navigation/shields/withDoubleTapShield';
import { MenuScreen } from '#/navigation/stacks/MenuScreen';
import { MenuTitle } from '#/navigation/stacks/MenuTitle';
import { serviceTypeRoute } from '#/navigation/stacks/serviceTypeRoute';

const CategorisedMenuProductScreen = lazyScreen(
  async () =>
    (await import('#/screens/menu/categorised/CategorisedMenuProductScreen'))
      .CategorisedMenuProductScreen,
);
const RestaurantInformation = lazyScreen(
  async () =>
    (await import('#/screens/menu/categorised/information/RestaurantInformation'))
      .RestaurantInformation,
);
const DiscountScreen = lazyScreen(
  async () => (await import('#/screens/discounts/DiscountScreen')).DiscountScreen,
);
const BasketScreen = lazyScreen(
  async () => (await import('#/screens/basket/BasketScreen')).BasketScreen,
);
const DiscountSelectionScreen = lazyScreen(
  async () =>
    (await import('#/screens/basket/discounts/DiscountSelectionScreen')).DiscountSelectionScreen,
);
const ProductScreen = lazyScreen(
  async () => (await import('#/screens/product/ProductScreen')).ProductScreen,
);

const ofMenu = () => ({ title: localizeString('appTabs.order'), headerTitle: () => <MenuTitle /> });
const ofProduct = () => ({ title: localizeString('ProductScreen.header') });

/** The Order tab. */
export const OrderStack = createNativeStackNavigator({
  screenOptions: defaultHeaderOptions,
  screenLayout: withDoubleTapShield,
  screens: {
    [ScreenNames.menu]: { screen: MenuScreen, options: ofMenu },
    [ScreenNames.categorisedMenuProduct]: { screen: CategorisedMenuProductScreen, options: ofMenu },
    [ScreenNames.restaurantInformation]: {
      screen: RestaurantInformation,
      // No modal, as iOS would open what follows from here underneath it.
      options: {
        animation: 'slide_from_bottom',
        headerLeft: () => null,
        headerBackVisible: false,
      },
    },
    [ScreenNames.product]: { screen: ProductScreen, options: ofProduct },
    [ScreenNames.offerProduct]: { screen: ProductScreen, options: ofProduct },
    [ScreenNames.rewardProduct]: { screen: ProductScreen, options: ofProduct },
    [ScreenNames.basket]: {
      screen: BasketScreen,
      options: () => ({ title: localizeString('basket.header') }),
    },
    [ScreenNames.discountSelection]: {
      screen: DiscountSelectionScreen,
      options: () => ({ title: localizeString('discountsSelection.header') }),
    },
    [ScreenNames.discountApply]: DiscountScreen,
    [ScreenNames.serviceTypeSelect]: serviceTypeRoute,
  },
});
