import { StackActions, useNavigation } from '@react-navigation/native';

import { ScreenNames } from '#/core/ScreenNames';
import type { MenuId } from '#/menu/menuTypes';
import type {
  FinderParams,
  ProductRouteParams,
  RouteParams,
  ServiceTypeSelectParams,
} from '#/navigation/routeParams';
import { resetTabs } from '#/navigation/tabs/resetTabs';
import type { StackRoute } from '#/navigation/tabs/resetTabs';

type ProductKind = { isOffer?: boolean; isReward?: boolean };

/** Offers and rewards have their own product pages; a product that is both counts as an offer. */
export function getProductPageRoute({ isOffer, isReward }: ProductKind) {
  if (isOffer) return ScreenNames.offerProduct;
  return isReward ? ScreenNames.rewardProduct : ScreenNames.product;
}

const menu: StackRoute = { name: ScreenNames.menu };

function productRoute(params: ProductRouteParams): StackRoute {
  const { isOffer = false, isReward = false } = params;
  return { name: getProductPageRoute(params), params: { ...params, isOffer, isReward } };
}

/** Shows the Order tab with exactly these routes in its stack. */
const tabNavigate = (routes: StackRoute[]) => resetTabs(ScreenNames.tabOrder, routes);

/** Functions that open the screens for ordering, from anywhere in the app. */
export function useTabOrderNavigate() {
  const { dispatch, navigate } = useNavigation();

  const push = ({ name, params }: StackRoute) => dispatch(StackActions.push(name, params));

  return {
    tabNavigate,
    menuScreen: () => tabNavigate([menu]),
    menuCategoryScreen: (categoryId: MenuId) =>
      tabNavigate([menu, { name: ScreenNames.categorisedMenuProduct, params: { categoryId } }]),
    productScreen: (params: Omit<ProductRouteParams, 'permutedCategoryId'>) =>
      tabNavigate([menu, productRoute(params)]),
    basketScreen: () => tabNavigate([menu, { name: ScreenNames.basket }]),

    /** Opens a product over the current screen. */
    productPush: (params: ProductRouteParams) => push(productRoute(params)),
    /** Opens the product of a basket line over the current screen. */
    editProduct(posItemId: MenuId, isOffer: boolean, isReward: boolean, basketItemKey: string) {
      const params = { basketItemKey, posItemId, isOffer, isReward };
      // Not a push, as two quick presses would open two pages.
      navigate(getProductPageRoute(params), params);
    },
    basketScreenReplace: () => dispatch(StackActions.replace(ScreenNames.basket)),

    serviceSelectScreen: (params: ServiceTypeSelectParams) =>
      navigate(ScreenNames.serviceTypeSelect, params),
    serviceSelectScreenReplace: (params: ServiceTypeSelectParams) =>
      dispatch(StackActions.replace(ScreenNames.serviceTypeSelect, params)),
    deliveryAddress: (params?: RouteParams[ScreenNames.deliveryAddress]) =>
      navigate(ScreenNames.deliveryAddress, params),
    findRestaurant: (params?: FinderParams) => navigate(ScreenNames.findARestaurant, params),
  };
}
