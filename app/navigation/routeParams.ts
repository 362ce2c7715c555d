import type { RouteProp } from '@react-navigation/native';

import type { EventName } from '#/core/analytics/events';
import type { TutorialConfig } from '#/core/assets/parseTutorial';
import type { MemberAddress } from '#/core/member/memberTypes';
import type { ScreenNames } from '#/core/ScreenNames';
import type { DiscountInstance, DiscountType } from '#/discounts/discountTypes';
import type { MenuId } from '#/menu/menuTypes';
import type { OfferValidation } from '#/menu/product/BasketItemConfig';
import type { SoldAs } from '#/menu/product/MenuItem';
import type { ModeType, ServiceType } from '#/orderState/orderTypes';
import type { BillingAddress, CardSelectionResult } from '#/payments/paymentTypes';
import type { InstantWinInvite, PromotionItem } from '#/promotions/promotionTypes';
import type { OptionPickerParams } from '#/ui-kit/forms/FormPicker';

/** The screen to open in a route that contains a navigator. */
type NestedScreen<Params extends object = object> =
  { screen: ScreenNames; params?: Params; initial?: boolean; pop?: boolean } | undefined;

export type FinderParams = {
  /** Searched at once, instead of looking around the phone's position. */
  searchText?: string;
  /** Choosing a restaurant completes the onboarding. */
  isOnboarding?: boolean;
  /** Where choosing leads: `goToCheckout` comes before `goHome`; without either, back. */
  goHome?: boolean;
  goToCheckout?: boolean;
};

export type ProductRouteParams = {
  posItemId: MenuId;
  isOffer?: boolean;
  isReward?: boolean;
  /** Which of the product's offers and rewards the customer pressed. */
  soldAs?: SoldAs;
  /** Keys of the basket lines that the product replaces. */
  itemToRemove?: string | string[];
  validations?: OfferValidation[] | null;
  discountsToRemove?: DiscountInstance[];
  /** The category to use for a product that has none. */
  permutedCategoryId?: number;
  /** The basket line to edit. */
  basketItemKey?: string;
  quantity?: number;
};

export type ServiceTypeSelectParams = {
  /** Whether the choice is for the basket; otherwise it is for the live order `webordernumber`. */
  basket?: boolean;
  webordernumber?: string;
  /** Where choosing leads. */
  toBasket?: boolean;
  fromHome?: boolean;
  fromMenu?: boolean;
  fromProduct?: boolean;
  includeDelivery?: boolean;
};

type SaveAddressParams = {
  /** Where the button leads after the address is saved. It shows only with a text. */
  route_CTA?: ScreenNames;
  button_CTA_CMS_key?: string;
  /** Where the closing buttons lead. */
  route_close?: ScreenNames;
  button_close_CMS_key?: string;
};

type TooltipParams = {
  /** A fee, "MENU", "TABLE_NUMBER", or the name of a promotion. */
  tooltipType: string;
  /** A second event to send when the tooltip opens. */
  legacyPressedEvent?: EventName;
};

/** What a link may set of the order. */
export type OrderLinkParams = {
  refid?: string;
  modeType?: ModeType;
  serviceType?: ServiceType;
  /** The products to fill the basket with, such as "[1001,1002]". */
  posItemIds?: string;
};

/** What happens after a sign-in or a registration; each screen on the way passes it on. */
export type SignInRouteParams = {
  /** Runs instead of everything else here but `goBack`. */
  onLoginComplete?: () => void;
  goBack?: boolean;
  /** One of the app's own links, such as "/home". */
  forwardLink?: string;
  replaceScreen?: ScreenNames;
};

export type SignUpType = 'email' | 'facebook' | 'apple';

/** What the app knows of a customer who registers. */
export type RegistrationDetails = {
  signUpType: SignUpType;
  firstName?: string;
  lastName?: string;
  email?: string;
  /** The customer's account at a sign-in provider; absent for a registration by e-mail. */
  ssoInfo?: { id: string; providerToken: string; providerUserId: string; email?: string };
};

/** Passed from step to step of a phone verification, and at the end to `onOtpSuccess`. */
export type PhoneVerificationParams = SignInRouteParams & {
  otpTriggerSource: 'registration' | 'checkout' | 'accountUpdate';
  /**
   * When it throws, the customer sees the text of the message code and can try again. After
   * waiting, it must navigate only if `isOpen()` is still true.
   */
  onOtpSuccess: (result: PhoneVerificationParams, isOpen: () => boolean) => void | Promise<void>;
  registrationDetails?: RegistrationDetails;
  /** With its dialling code. At first the number to suggest, at the end the verified one. */
  phoneNumber?: string;
  /** Dialling codes such as "+44"; without it, all that the app knows. */
  allowedCountryCodes?: string[];
  /** Proves the verification to the services. */
  sessionId?: string;
};

type DiscountRouteParams = {
  discountType: DiscountType;
  /** The discount is for the order in the basket, so the last screen leads back there. */
  returnToBasket?: boolean;
};

type BillingAddressParams = {
  onComplete: (address: BillingAddress) => void;
  /** The customer fills in what is missing. */
  defaultValues?: Partial<BillingAddress>;
};

/** A reward or offer as the lists pass it. */
export type PromotionRouteParams = {
  item: PromotionItem & { isDelivery?: boolean };
  type: 'Reward' | 'Offer';
};

/** The routes that take parameters; all others take none. */
type GivenParams = {
  [ScreenNames.rootStack]: NestedScreen;
  [ScreenNames.tabs]: NestedScreen | { searchText?: string; isOnboarding?: boolean };
  [ScreenNames.tabHome]: NestedScreen;
  [ScreenNames.tabOffers]: NestedScreen;
  [ScreenNames.tabOrder]: NestedScreen;
  [ScreenNames.tabRecents]: NestedScreen;
  [ScreenNames.tabMore]: NestedScreen;
  [ScreenNames.createAddressStack]: NestedScreen;
  [ScreenNames.phoneVerificationStack]: NestedScreen<PhoneVerificationParams>;
  [ScreenNames.checkoutStack]: NestedScreen;

  [ScreenNames.webView]: {
    title?: string;
    uri?: string;
    additionalOffset?: number;
    offset?: false;
  };
  [ScreenNames.pdfViewer]: { uri: string; title: string; onError?: () => void };
  [ScreenNames.tutorial]: { config: TutorialConfig };
  [ScreenNames.toolTipModal]: TooltipParams;
  [ScreenNames.optionPicker]: OptionPickerParams;

  [ScreenNames.signUp]: SignInRouteParams | undefined;
  [ScreenNames.signInEmail]: SignInRouteParams | undefined;
  [ScreenNames.signUpEmail]: SignInRouteParams & {
    registrationDetails: RegistrationDetails;
    phoneNumber?: string;
    sessionId?: string;
  };
  [ScreenNames.forgotPassword]: { email?: string } | undefined;
  [ScreenNames.validateEmailAddress]: PhoneVerificationParams;
  [ScreenNames.validatePhoneNumber]: PhoneVerificationParams;
  [ScreenNames.verificationCode]: PhoneVerificationParams;
  [ScreenNames.phoneVerificationSuccess]: PhoneVerificationParams;
  [ScreenNames.otpSkipModal]: PhoneVerificationParams;
  [ScreenNames.phoneVerificationModal]: {
    title: string;
    description: string;
    buttonText: string;
    /** Closes the modal; without it the modal closes itself. */
    onButtonPress?: () => void;
  };

  [ScreenNames.findARestaurant]: FinderParams | undefined;
  [ScreenNames.deliveryAddress]:
    { addressId?: string; type?: 'product' | 'category'; id?: string } | undefined;
  [ScreenNames.serviceTypeSelect]: ServiceTypeSelectParams;
  [ScreenNames.saveAddressModal]: SaveAddressParams | undefined;
  [ScreenNames.deleteAddressModal]: { address: MemberAddress };

  /** A link gives `triggerLogIn` as a text. */
  [ScreenNames.home]: { triggerLogIn?: boolean | 'true'; forwardLink?: string | null } | undefined;

  [ScreenNames.menu]: OrderLinkParams | undefined;
  [ScreenNames.categorisedMenuProduct]: OrderLinkParams & { categoryId: MenuId };
  [ScreenNames.product]: OrderLinkParams & ProductRouteParams;
  [ScreenNames.offerProduct]: OrderLinkParams & ProductRouteParams;
  [ScreenNames.rewardProduct]: OrderLinkParams & ProductRouteParams;
  [ScreenNames.basket]: OrderLinkParams | undefined;
  [ScreenNames.discountApply]: DiscountRouteParams;

  [ScreenNames.deliveryCheckout]: { otpStatus?: 'skipped' | 'complete' } | undefined;
  [ScreenNames.billingAddressSelection]: BillingAddressParams;
  [ScreenNames.billingAddressEntry]: BillingAddressParams;
  [ScreenNames.paymentCardSelection]: {
    onComplete: (result: CardSelectionResult) => void;
    defaultBillingAddressValues?: BillingAddress;
  };

  [ScreenNames.recentOrders]: { showSaveAddressModal?: boolean } | undefined;
  [ScreenNames.orderDetail]: { webordernumber: string };

  /** "offers" opens the offers, any other tab the rewards. */
  [ScreenNames.rewardsAndOffers]: { tab?: string; highlightPromotionCode?: string } | undefined;
  /** A link gives the id only. */
  [ScreenNames.yourRewardScreen]: PromotionRouteParams | { rewardId: string };
  [ScreenNames.yourOfferScreen]: PromotionRouteParams | { offerId: string };
  [ScreenNames.rewardShareReceived]: { promotionCode?: string } | undefined;
  /** The customer has won if there is a reward. */
  [ScreenNames.arcadeVideo]: { reward?: InstantWinInvite['reward'] } | undefined;
  [ScreenNames.oxbowHoldEmGame]: { orderId?: string } | undefined;

  /** The result of a phone verification. */
  [ScreenNames.account]: { newPhoneNumber?: string; sessionId?: string } | undefined;
  [ScreenNames.staffDiscount]: DiscountRouteParams;
  [ScreenNames.studentDiscount]: DiscountRouteParams;
  [ScreenNames.blueLightDiscount]: DiscountRouteParams;
  [ScreenNames.defenceDiscount]: DiscountRouteParams;
  /** `isNew`: the message was unread when the customer pressed it. */
  [ScreenNames.messageScreen]: { cardId: string; isNew?: boolean };
};

/** The parameters of each route. */
export type RouteParams = {
  [Name in ScreenNames]: Name extends keyof GivenParams ? GivenParams[Name] : undefined;
};

/** The title that a web page or document was opened with; empty without one. */
export const getTitle = (params?: object): string =>
  params && 'title' in params && typeof params.title === 'string' ? params.title : '';

/** The props of a route's screen. */
export type ScreenProps<Name extends ScreenNames> = { route: RouteProp<RouteParams, Name> };

declare global {
  namespace ReactNavigation {
    // eslint-disable-next-line @typescript-eslint/no-empty-object-type -- only an interface can be extended
    interface RootParamList extends RouteParams {}
  }
}
