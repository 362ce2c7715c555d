import type { RouteProp } from '@react-navigation/native';

import type { EventName } from '#/core/analytics/events';
import type { TutorialConfig } from '#/core/assets/parseTutorial';
import type { MemberAddress } from '#/core/member/memberTypes';
import type { ScreenName } from '#/core/ScreenNames';
import type { DiscountInstance, DiscountType } from '#/discounts/discountTypes';
import type { MenuId } from '#/menu/menuTypes';
import type { OfferValidation } from '#/menu/product/BasketItemConfig';
import type { SoldAs } from '#/menu/product/MenuItem';
import type { ModeType, ServiceType } from '#/orderState/orderTypes';
import type { BillingAddress, CardSelectionResult } from '#/payments/paymentTypes';
import type { InstantWinInvite, PromotionItem } from '#/promotions/promotionTypes';
import type { OptionPickerParams } from '#/ui-kit/forms/FormPicker';

/** The screen to open inside a route that holds a navigator of its own. */
type NestedScreen<Params extends object = object> =
  { screen: ScreenName; params?: Params; initial?: boolean; pop?: boolean } | undefined;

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
  /** Which of a product's offers and rewards was pressed. */
  soldAs?: SoldAs;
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

type SaveAddressParams = {
  /** Where the button of success leads, which needs a text to be there. */
  route_CTA?: ScreenName;
  button_CTA_CMS_key?: string;
  /** Where the closing buttons lead. */
  route_close?: ScreenName;
  button_close_CMS_key?: string;
};

export type TooltipParams = {
  /** A fee, "MENU", "TABLE_NUMBER", or the name of a promotion. */
  tooltipType: string;
  /** Sent as well when the tooltip opens. */
  legacyPressedEvent?: EventName;
};

/** The restaurant and the way to order that a link may bring along. */
export type OrderLinkParams = {
  refid?: string;
  modeType?: ModeType;
  serviceType?: ServiceType;
};

/** What follows a sign-in or a registration; each screen on the way passes it on. */
export type SignInRouteParams = {
  /** Takes the place of everything but `goBack`. */
  onLoginComplete?: () => void;
  goBack?: boolean;
  /** A link of the app's own, such as "/home". */
  forwardLink?: string;
  replaceScreen?: ScreenName;
};

export type SignUpType = 'email' | 'facebook' | 'apple';

/** What is known of somebody who registers. */
export type RegistrationDetails = {
  signUpType: SignUpType;
  firstName?: string;
  lastName?: string;
  email?: string;
  /** Who it is at a provider, with the address known there; absent for a registration by e-mail. */
  ssoInfo?: { id: string; providerToken: string; providerUserId: string; email?: string };
};

/** Passed from step to step of a phone verification, and in the end to `onOtpSuccess`. */
export type PhoneVerificationParams = SignInRouteParams & {
  otpTriggerSource: 'registration' | 'checkout' | 'accountUpdate';
  /**
   * Its failure is told by the message code, and the customer can try again. After a wait it leads on
   * only those who are still there.
   */
  onOtpSuccess: (result: PhoneVerificationParams, isOpen: () => boolean) => void | Promise<void>;
  registrationDetails?: RegistrationDetails;
  /** With its dialling code: the number to begin with, then the one that was verified. */
  phoneNumber?: string;
  /** Dialling codes such as "+44"; all that the app knows without it. */
  allowedCountryCodes?: string[];
  /** Proves the verification to the services. */
  sessionId?: string;
};

type DiscountRouteParams = {
  discountType: DiscountType;
  /** The discount is for the order in the basket, where the way ends. */
  returnToBasket?: boolean;
};

type BillingAddressParams = {
  onComplete: (address: BillingAddress) => void;
  /** Parts of it may be missing, for the customer to fill in. */
  defaultValues?: Partial<BillingAddress>;
};

/** A reward or offer as the lists hand it over. */
export type PromotionRouteParams = {
  item: PromotionItem & { isDelivery?: boolean };
  type: 'Reward' | 'Offer';
};

/** The routes that are opened with parameters; all others take none. */
type GivenParams = {
  NavigationStack: NestedScreen;
  Tabs: NestedScreen | { searchText?: string; isOnboarding?: boolean };
  TabHome: NestedScreen;
  TabOffers: NestedScreen;
  TabOrder: NestedScreen;
  TabRecents: NestedScreen;
  TabMore: NestedScreen;
  create_address_stack: NestedScreen;
  phone_verification_stack: NestedScreen<PhoneVerificationParams>;
  checkout_stack: NestedScreen;

  web: { title?: string; uri?: string; additionalOffset?: number; offset?: false };
  pdf: { uri: string; title: string; onError?: () => void };
  tutorial: { config: TutorialConfig };
  tooltip_modal: TooltipParams;
  option_picker: OptionPickerParams;

  registration_signup: SignInRouteParams | undefined;
  registration_login_email: SignInRouteParams | undefined;
  registration_signup_email: SignInRouteParams & {
    registrationDetails: RegistrationDetails;
    phoneNumber?: string;
    sessionId?: string;
  };
  forgot_password: { email?: string } | undefined;
  validate_email_address: PhoneVerificationParams;
  otp_start: PhoneVerificationParams;
  otp_slide_final: PhoneVerificationParams;
  otp_verification_successful: PhoneVerificationParams;
  otp_skip_modal: PhoneVerificationParams;
  phone_verification_modal: {
    title: string;
    description: string;
    buttonText: string;
    /** Closes the modal, which does so by itself without it. */
    onButtonPress?: () => void;
  };

  localise_find_a_restaurant_map: FinderParams | undefined;
  delivery_customerAddress:
    { addressId?: string; type?: 'product' | 'category'; id?: string } | undefined;
  basket_service_type: ServiceTypeSelectParams;
  save_new_address: SaveAddressParams | undefined;
  deleteAddressModal: { address: MemberAddress };

  /** A link tells `triggerLogIn` as a text. */
  home_screen: { triggerLogIn?: boolean | 'true'; forwardLink?: string | null } | undefined;

  menu: OrderLinkParams | undefined;
  categorised_menu_product: OrderLinkParams & { categoryId: MenuId };
  pdp: OrderLinkParams & ProductRouteParams;
  offer_pdp: OrderLinkParams & ProductRouteParams;
  reward_pdp: OrderLinkParams & ProductRouteParams;
  basket: OrderLinkParams | undefined;
  discountApply: DiscountRouteParams;

  basket_payment_vexa_delivery: { otpStatus?: 'skipped' | 'complete' } | undefined;
  billing_address_selection: BillingAddressParams;
  billing_address_entry: BillingAddressParams;
  payment_card_selection: {
    onComplete: (result: CardSelectionResult) => void;
    defaultBillingAddressValues?: BillingAddress;
  };

  orders: { showSaveAddressModal?: boolean } | undefined;
  checkout_payment_complete: { webordernumber: string };

  /** "offers" opens the offers, any other tab the rewards. */
  offers: { tab?: string; highlightPromotionCode?: string } | undefined;
  /** A link knows only the id. */
  view_reward_detail: PromotionRouteParams | { rewardId: string };
  offer_qr: PromotionRouteParams | { offerId: string };
  loyalty_reward_share_received: { promotionCode?: string } | undefined;
  /** The game is won when there is a reward. */
  arcade_video: { reward?: InstantWinInvite['reward'] } | undefined;
  oxbow_hold_em_game: { orderId?: string } | undefined;

  /** What a phone verification came to. */
  account: { newPhoneNumber?: string; sessionId?: string } | undefined;
  staffDiscount: DiscountRouteParams;
  studentDiscount: DiscountRouteParams;
  blueLightDiscount: DiscountRouteParams;
  defenceDiscount: DiscountRouteParams;
  /** `isNew`: it was unread when it was pressed. */
  message_screen: { cardId: string; isNew?: boolean };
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
