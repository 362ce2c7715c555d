import type { FeatureFlagOverride } from '#/core/config/features/featureFlagOverrideStore';
import type { RemoteFeatures } from '#/core/config/features/featuresStore';
import { convertSettingToArray, convertSettingToNumber } from '#/core/config/settingConverters';
import {
  days,
  decimal,
  flag,
  group,
  jsonList,
  list,
  number,
  optionalText,
  readAll,
  record,
  settingFlag,
  text,
  withStableReference,
} from '#/core/config/settingReaders';
import type { ConfigSources, Reader } from '#/core/config/settingReaders';
import { getSettingsCurrency } from '#/core/config/settingsStore';
import { getCurrencyDetails } from '#/core/market/displayPrice';
import { platformName } from '#/core/platform/app/platformName';
import { deviceInfo } from '#/core/platform/device/deviceInfo';
import { isRecord } from '#/core/records/isRecord';
import { mergeDeep } from '#/core/records/mergeDeep';
import { versionCompare } from '#/core/utils/versionCompare';

type SmallOrderFeeTier = Partial<Record<'minValue' | 'maxValue' | 'amount' | 'posItemId', string>>;

/** Fee settings of the delivery service, all texts. */
export type VexaDeliveryFees = {
  deliveryFee: {
    enabled?: string;
    posItemId?: string;
    /** JSON text: a list of rows whose fourth entry is a `posItemId`. */
    distanceBased?: string;
  };
  serviceCharge: { enabled?: string; amount?: string; posItemId?: string };
  smallOrderFee: { enabled?: string; tierOne?: SmallOrderFeeTier; tierTwo?: SmallOrderFeeTier };
  deliveryQuote: { maxRetries?: string; retryDelay?: string; refetchBuffer?: string };
};

/** Settings of the fraud detection, all texts. */
export type RavelinSettings = {
  recommendationEndpoint: string;
  rsaKey: string;
  recommendationTimeout: string;
};

/** A banner of the reward games. */
export type GameInviteImage = {
  /** Name of the screen that shows it. */
  page: string;
  /** Whether the banner is for members with a pending invite. */
  invite: boolean;
  game: string;
  /** Width divided by height. */
  aspectRatio?: number;
  uri: string;
};

/** A field that the menu search looks at. */
type SearchKey = { name: string; weight: number };

const isNumber = (value: unknown): value is number => typeof value === 'number';

const isGameInviteImage = (value: unknown): value is GameInviteImage =>
  isRecord(value) && typeof value.page === 'string' && typeof value.uri === 'string';

const isSearchKey = (value: unknown): value is SearchKey =>
  isRecord(value) && typeof value.name === 'string' && isNumber(value.weight);

const defaultSearchKeys: SearchKey[] = [
  { name: 'name', weight: 1 },
  { name: 'description', weight: 0.3 },
];

const THREE_LETTERS = /^[a-z]{3}$/i;

/** The currency's symbol. Some settings hold its ISO code instead, which isn't a symbol. */
const currencySign: Reader<string> = (sources) => {
  const { countryCode } = sources.appConfiguration;
  const currency = getSettingsCurrency(sources, countryCode);
  if (currency && !THREE_LETTERS.test(currency)) return currency;
  return getCurrencyDetails(String(countryCode)).symbol;
};

const bagTaxPosItemIds = withStableReference((sources) =>
  list('bagTaxPosItemIds')(sources).map((id) => convertSettingToNumber(id, -1)),
);
const foundationPosItemId = number('foundationPosItemId', -1);

const siteKeys = {
  ios: text('reCaptchaKeyIOS'),
  android: text('reCaptchaKeyAndroid'),
  web: () => '',
};

const enablePhoneVerification = flag('enablePhoneVerification');

/** Every value of the configuration: its path, how it is read, and its default. */
const readers = {
  appUpdateRequired: (sources: ConfigSources) =>
    versionCompare(deviceInfo.appVersion(), text('appVersion')(sources) || '1.0'),
  /** Read from the built-in configuration only. */
  baseAPIUrlv3: ({ appConfiguration }: ConfigSources) =>
    String(appConfiguration.baseAPIUrlv3 ?? ''),

  // Ordering and menu
  collect: flag('collect'),
  isMobileOrderingAvailable: flag('collect'),
  isCaloriesAvailable: flag('calories'),
  enableMenuCache: flag('enableMenuCache'),
  enableMenuStateSaving: flag('enableMenuStateSaving'),
  allowMenuV2: flag('allowMenuV2'),
  isSearchV1Enabled: flag('enableSearchV1'),
  enableDisruptiveItems: flag('enableDisruptiveItems'),
  showAggregatorsAtServiceType: flag('showAggregatorsAtOrderTypeSelectionScreen'),
  enableRestaurantCardDeliveryToAddress: flag('enableRestaurantCardDeliveryToAddress'),
  enableDeliverySelectAdditionalMessaging: flag('enableDeliverySelectAdditionalMessaging'),
  enableCollectSelectAdditionalMessaging: flag('enableCollectSelectAdditionalMessaging'),
  enableAutoZoomMapPinDrop: flag('enableAutoZoomMapPinDrop'),
  allowMultipleOrders: flag('allowMultipleOrders'),
  isUpsellsEnabled: flag('upsells'),
  isUpsellPromptEnabled: flag('upsellPrompt'),
  isGoLargeEnabled: flag('enableGoLarge'),
  enableSmallAddonButtons: flag('enableSmallAddonButtons'),
  enableAddonBorderAndTick: flag('enableAddonBorderAndTick'),
  menuFetchRetryAttempts: number('menuFetchRetryAttempts', 3),
  /** Hours. */
  restaurantStaleTimeInHours: number('restaurantStaleTimeInHours', 24),
  /** Minutes. */
  disruptiveItemPurchaseGracePeriod: number('disruptiveItemPurchaseGracePeriod', 30),
  /** Minutes. */
  disruptiveItemCheckInGracePeriod: number('disruptiveItemCheckInGracePeriod', 30),
  /** Milliseconds. */
  disruptiveItemExpiryCheckInterval: number('disruptiveItemExpiryCheckInterval', 30_000),
  /** In lower case. */
  serviceTypesDisplayOrder: withStableReference((sources) =>
    convertSettingToArray(text('serviceTypesDisplayOrder')(sources).toLowerCase()),
  ),
  tableNumbers: group({
    min: number('ordering.minTableNumber', 1),
    max: number('ordering.maxTableNumber', 150),
  }),
  /** Metres. */
  menuToastConfig: group({
    deliveryAddressDistanceThreshold: number(
      'menuToastConfig.deliveryAddressDistanceThreshold',
      5000,
    ),
    collectAddressDistanceThreshold: number(
      'menuToastConfig.collectAddressDistanceThreshold',
      5000,
    ),
  }),
  categorisedMenuSearchSettings: group({
    fuzzySearchOptions: group({
      keys: jsonList('searchCategorisedMenu.fuseObject.keys', isSearchKey, defaultSearchKeys),
      /** 0 finds exact matches only, 1 anything. */
      threshold: decimal('searchCategorisedMenu.fuseObject.threshold', 0.2),
      location: number('searchCategorisedMenu.fuseObject.location', 0),
      distance: number('searchCategorisedMenu.fuseObject.distance', 100),
      useExtendedSearch: settingFlag('searchCategorisedMenu.fuseObject.useExtendedSearch'),
      findAllMatches: settingFlag('searchCategorisedMenu.fuseObject.findAllMatches'),
      isCaseSensitive: settingFlag('searchCategorisedMenu.fuseObject.isCaseSensitive'),
      shouldSort: settingFlag('searchCategorisedMenu.fuseObject.shouldSort'),
      ignoreLocation: settingFlag('searchCategorisedMenu.fuseObject.ignoreLocation'),
    }),
    /** Milliseconds. */
    searchDebounce: number('searchCategorisedMenu.searchDebounce', 300),
  }),

  // Delivery
  hideMealSizeSelectorInVexaDelivery: flag('hideMealSizeSelectorInVexaDelivery'),
  showOffersInDeliveryMenu: flag('deliveryMenu.showOffers'),
  showRewardsInDeliveryMenu: flag('deliveryMenu.showRewards'),
  isDeliveryPincodeEnabled: flag('enableDeliveryPincode'),
  enableManualAddressEntry: flag('enableManualAddressEntry'),
  enableRecentAddresses: flag('enableRecentAddresses'),
  allowAddressBook: flag('allowAddressBook'),
  addressNameMinLength: number('addressBook.nameMinLength', 3),
  addressNameMaxLength: number('addressBook.nameMaxLength', 25),
  /** Metres. */
  vexaDeliveryDistanceLimit: number('vexaDeliveryDistanceLimit', 200),
  dropoffPincodeVisibleStatuses: list('ordering.vexaDelivery.dropOffPinCodeVisibleStatuses'),
  /** Statuses of a delivery in which the customer may call the rider. */
  riderContactStatuses: list('ordering.vexaDelivery.allowRiderContactStatuses'),
  /** Minutes after a delivery in which the customer may still call the rider. */
  riderContactGrace: number('ordering.vexaDelivery.allowRiderContactAfterDeliveryInMinutes'),
  vexaDeliveryFees: record<VexaDeliveryFees>('ordering.vexaDelivery'),
  isDeliveryFeeEnabled: settingFlag('ordering.vexaDelivery.deliveryFee.enabled'),
  isSmallOrderFeeEnabled: settingFlag('ordering.vexaDelivery.smallOrderFee.enabled'),
  isServiceChargeEnabled: settingFlag('ordering.vexaDelivery.serviceCharge.enabled'),
  findARestaurantSettings: group({
    /** Milliseconds. */
    searchDebounce: number('findARestaurant.searchDebounce', 300),
  }),
  vexaDeliveryMapObject: group({
    minZoom: number('mapConfig.minZoom'),
    maxZoom: number('mapConfig.maxZoom'),
    maxDistanceInMeters: number('mapConfig.maxDistanceInMeters'),
    zoom: number('mapConfig.zoom'),
    typeAndroid: text('mapConfig.typeAndroid'),
    typeIos: text('mapConfig.typeIos'),
    circleObject: group({
      strokeWeight: number('mapConfig.circleObject.strokeWeight'),
      fillColor: text('mapConfig.circleObject.fillColor', '#0000'),
      strokeColor: text('mapConfig.circleObject.strokeColor', '#0000'),
    }),
    defaultLat: decimal('mapConfig.defaultLat'),
    defaultLng: decimal('mapConfig.defaultLng'),
  }),

  // Basket, checkout and payment
  isBagTaxEnabled: flag('bagTax'),
  drsEnabledForTakeOutOnly: flag('drsEnabledForTakeOutOnly'),
  drsEnabledGlobally: flag('drsEnabledGlobally'),
  isVexaFoundationEnabled: flag('enableVexaFoundation'),
  enableBasketCrossSell: flag('enableBasketCrossSell'),
  enableBasketServiceCollectValidation: flag('enableBasketServiceCollectValidation'),
  enableBasketServiceCollectCheckout: flag('enableBasketServiceCollectCheckout'),
  enableDiscountsInApp: flag('enableDiscountsInApp'),
  enableBuyXGetYPromotions: flag('enableBuyXGetYPromotions'),
  enableShippingPromotions: flag('enableShippingPromotions'),
  isAddonsForOffersEnabled: flag('enableAddonsForOffers'),
  enableSavedCards: flag('enableSavedCards'),
  enableFraudDetection: flag('enableFraudDetection'),
  enableOfferFraudCheck: flag('promoFraudCheck.offers'),
  shouldAnnotateOrderOrigin: flag('annotateOrderOrigin'),
  savedCardsRolloutEmailRegex: text('savedCardsRollout.emailRegex'),
  savedCardsRolloutPercentage: number('savedCardsRollout.percentage'),
  bagTaxPosItemIds,
  /** -1 means none. */
  foundationPosItemId,
  foundationAmountMultiples: jsonList('ordering.foundationMultiples', isNumber, [] as number[]),
  basketConfig: group({
    minDeliveryAmount: decimal('ordering.minDeliveryAmount', 10),
    maxDeliveryAmount: decimal('ordering.maxDeliveryAmount', 250),
    minCollectAmount: decimal('ordering.minCollectAmount', 0.3),
    maxCollectAmount: decimal('ordering.maxCollectAmount', 300),
    deliveryThershold: decimal('ordering.orderDeliveryReductionThreshold'),
    deliveryFeeLow: record<Record<string, unknown>>('ordering.orderDeliveryFeeLow'),
    deliveryFeeHigh: record<Record<string, unknown>>('ordering.orderDeliveryFeeHigh'),
    deliveryFreeThreshold: number('ordering.deliveryFreeThreshold'),
    foundationPosItemId,
    bagTaxPosItemIds,
    maxQuantity: number('ordering.maxQuantity', 50),
    currency: currencySign,
  }),
  voucherCheck: group({
    threshold: number('voucherCheck.threshold', 1),
    depth: number('voucherCheck.depth', 10),
    url: text('graphql.fraudDetectionEndpoint'),
  }),
  ravelin: record<RavelinSettings>('ravelin'),

  // Loyalty, offers and rewards
  isLoyaltyAvailable: flag('loyalty'),
  isOffersAvailable: flag('offers'),
  isRewardSharingAvailable: flag('loyaltySettings.rewardSharing'),
  isRewardHistoryEnabled: flag('loyaltySettings.showHistory'),
  enableOxbowHoldEmGame: flag('enableOxbowHoldEmGame'),
  isQrCodeRefreshEnabled: flag('qrCodeRefresh'),
  enableLoggedOutOffersMenu: flag('enableLoggedOutOffersMenu'),
  enableLoggedOutOffersHomeScreen: flag('enableLoggedOutOffersHomeScreen'),
  enableHeroCarouselOffers: flag('enableHeroCarouselOffers'),
  /** Days for which an offer counts as new; the next three are days as well. */
  offersNewDuration: days('offersNewDuration'),
  offersExpirationDuration: days('offersExpirationDuration'),
  rewardsNewDuration: days('rewardsNewDuration'),
  rewardsExpirationDuration: days('rewardsExpirationDuration'),
  rewardHistoryDisplayCount: number('rewardHistoryDisplayCount', 20),
  /** Days. */
  rewardShareTutorialVisibilityDuration: number('rewardShareTutorialVisibilityDuration', 14),
  rewardPolling: group({
    pollIntervalMilliseconds: number('rewardInvitePollDelay', 30_000),
    pollErrorDelayMilliseconds: number('rewardInvitePollPauseDelay', 60_000),
  }),
  qrCodeValidityMinutes: number('qrCodeRefresh.tokenLengthMinutes', 30),
  generateTokenEndpoint: optionalText('apiEndpoints.generateToken'),
  oxbowHoldEmGameUrl: optionalText('oxbowHoldEmGameUrl'),
  gameInviteImages: jsonList('gameInviteImages', isGameInviteImage, undefined),
  /** Tutorials as JSON texts; `parseTutorial` reads them. */
  tutorials: record<Record<string, string>>('tutorials'),

  // Account and sign-in
  isEmployeeDiscountAvailable: flag('discounts.employee'),
  isStudentDiscountAvailable: flag('discounts.student'),
  isBlueLightDiscountAvailable: flag('discounts.blueLight'),
  isDefenceDiscountAvailable: flag('discounts.defence'),
  isRecaptchaEnabled: flag('isRecaptchaEnabled'),
  isCloseAccountEnabled: flag('closeAccount'),
  enablePhoneVerification,
  enablePhoneVerificationForCheckout: (sources: ConfigSources) =>
    enablePhoneVerification(sources) && flag('enablePhoneVerificationForCheckout')(sources),
  isLogAuthTokenErrorEnabled: flag('logAuthTokenError'),
  otpSkipsAllowed: number('otp.numberOfSkipsAllowed', 5),
  otpResendWaitInSeconds: number('otp.resendOtpWaitInSeconds', 30),
  recaptchaSiteKey: siteKeys[platformName],
  formSettings: group({ nameRegExp: text('forms.nameRegExp') }),

  // Home and help
  enableHomeScreenMenuCategories: flag('enableHomeScreenMenuCategories'),
  enableHomeReorder: flag('enableHomeReorder'),
  enableGreetingStartOrder: flag('enableGreetingStartOrder'),
  enableOrderNowCTA: flag('enableOrderNowCTA'),
  enableMessageCentre: flag('messageCentre'),
  enableOrderHelpContactUs: flag('enableOrderHelpContactUs'),
  /** "top" or "bottom"; any other text hides the greeting's button. */
  greetingStartOrderPosition: text('greetingStartOrderPosition', 'top'),
  homePromo: group({ productId: text('homePromo.productId') }),
  experimentVariablesUrl: optionalText('experimentVariablesUrl'),

  // Live orders and feedback
  liveOrderRestaurantDistance: group({
    isEnabled: flag('enableLiveOrderRestaurantDistance'),
    highAccuracyRadiusInMeters: number(
      'liveOrderRestaurantDistanceHighAccuracyRadiusInMeters',
      1000,
    ),
    checkInRadiusInMeters: number('checkInRadiusInMeters', 100),
  }),
  isGetFeedbackUserIdEnabled: flag('getFeedback.attachUserId'),
  isGetFeedbackOrderIdEnabled: flag('getFeedback.attachOrderId'),
  usabillaConfig: group({
    usabillaEnabled: flag('feedback.usabilla'),
    feedbackFormId: text('usabilla.feedbackFormId'),
  }),

  // GraphQL services, absent before the first sync
  basketEndpoint: optionalText('graphql.basketEndpoint'),
  discountsEndpoint: optionalText('graphql.discountsEndpoint'),
  rewardsEndpoint: optionalText('graphql.rewardsEndpoint'),
  paymentsEndpoint: optionalText('graphql.paymentsEndpoint'),
  memberEndpoint: optionalText('graphql.memberEndpoint'),
  userAuthorizerEndpoint: optionalText('graphql.userAuthorizerEndpoint'),
  locationGqlEndpoint: text('graphql.locationEndpoint'),
  locationGqlApiKey: text('graphql.locationApiKey'),
};

export type ConfigValues = {
  [Name in keyof typeof readers]: ReturnType<(typeof readers)[Name]>;
};

/** The typed configuration. Its records stay the same objects while their content does. */
export function readConfig(sources: ConfigSources): ConfigValues {
  return readAll<ConfigValues>(readers, sources);
}

/** No flag lies deeper. A key with very many dots would break `mergeDeep` at every start. */
const DEEPEST = 10;

/** Flag overrides as nested features. When two overrides conflict, the later one counts. */
export function mapOverrides(
  entries: Pick<FeatureFlagOverride, 'key' | 'isEnabled'>[],
): RemoteFeatures {
  const features = entries.map(({ key, isEnabled }) =>
    key
      .split('.', DEEPEST)
      .reduceRight<unknown>((value, name) => ({ [name]: value }), String(isEnabled)),
  );
  return mergeDeep({}, ...features.filter(isRecord));
}
