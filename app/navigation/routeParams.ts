import type { RouteProp } from '@react-navigation/native';

import type { EventName } from '#/core/analytics/events';
import type { MemberAddress } from '#/core/member/memberTypes';
import type { ScreenName } from '#/core/ScreenNames';
import type { TutorialConfig } from '#/core/utils/parseTutorial';
import type { DiscountInstance } from '#/discounts/discountTypes';
import type { MenuId } from '#/menu/menuTypes';
import type { OfferValidation } from '#/menu/product/BasketItemConfig';
import type { OptionPickerParams } from '#/ui-kit/forms/FormPicker';

/** The screen to open inside a route that holds a navigator of its own. */
type NestedScreen =
  { screen: ScreenName; params?: object; initial?: boolean; pop?: boolean } | undefined;

export type FinderParams = {
  /** Searched at once, in place of the phone's position. */
  searchText?: string;
  /** The choice of a restaurant completes the onboarding. */
  isOnboarding?: boolean;
  /** Where the choice leads; the basket wins, and without either it leads back. */
  goHome?: boolean;
  goToCheckout?: boolean;
};

export type ProductRouteParams = {
  posItemId: MenuId;
  isOffer?: boolean;
  isReward?: boolean;
  /** Keys of basket lines that the product takes the place of. */
  itemToRemove?: string | string[];
  validations?: OfferValidation[] | null;
  discountsToRemove?: DiscountInstance[];
  /** Stands in for a product without a category. */
  permutedCategoryId?: number;
  /** The basket line to edit. */
  basketItemKey?: string;
  quantity?: number;
};

export type ServiceTypeSelectParams = {
  /** The choice is for the basket; else for the live order of that number. */
  basket?: boolean;
  webordernumber?: string;
  /** Where the choice leads. */
  toBasket?: boolean;
  fromHome?: boolean;
  fromMenu?: boolean;
  fromProduct?: boolean;
  includeDelivery?: boolean;
};

export type TooltipParams = {
  /** A fee, "MENU", "TABLE_NUMBER", or the name of a promotion. */
  tooltipType: string;
  /** Sent as well when the tooltip opens. */
  legacyPressedEvent?: EventName;
};

/** The routes that are opened with parameters; all others take none. */
type GivenParams = {
  NavigationStack: NestedScreen;
  Tabs: NestedScreen;
  TabHome: NestedScreen;
  TabOffers: NestedScreen;
  TabOrder: NestedScreen;
  TabRecents: NestedScreen;
  TabMore: NestedScreen;
  create_address_stack: NestedScreen;
  phone_verification_stack: NestedScreen;
  checkout_stack: NestedScreen;
  web: { title?: string; uri?: string; additionalOffset?: number; offset?: false };
  localise_find_a_restaurant_map: FinderParams | undefined;
  delivery_customerAddress:
    { addressId?: string; type?: 'product' | 'category'; id?: string } | undefined;
  basket_service_type: ServiceTypeSelectParams;
  categorised_menu_product: { categoryId: MenuId };
  pdp: ProductRouteParams;
  offer_pdp: ProductRouteParams;
  reward_pdp: ProductRouteParams;
  tutorial: { config: TutorialConfig };
  deleteAddressModal: { address: MemberAddress };
  tooltip_modal: TooltipParams;
  option_picker: OptionPickerParams;
};

/** What each route is opened with. */
export type RouteParams = {
  [Name in ScreenName]: Name extends keyof GivenParams ? GivenParams[Name] : undefined;
};

/** The title that a page or document was opened with; empty without one. */
export const getTitle = (params?: object): string =>
  params && 'title' in params && typeof params.title === 'string' ? params.title : '';

/** What the screen of a route is given. */
export type ScreenProps<Name extends ScreenName> = { route: RouteProp<RouteParams, Name> };

declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- only an interface can be extended
    interface RootParamList extends RouteParams {}
  }
}
