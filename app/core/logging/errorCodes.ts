/** The codes of failures in monitoring, by what failed. */

export const InitializationError = {
  i18nInitError: 'i18nInitError',
} as const;

export const PlaceLookupError = {
  findAVexaNoLookupResults: 'FindAVexaNoLookupResults',
  findAVexaNoStores: 'FindAVexaNoStores',
} as const;

export const VEXADeliveryError = {
  FindAddressRequestFail: 'FindAddressRequestFail',
  FindAddressInvalidResponse: 'FindAddressInvalidResponse',
  RetrieveAddressRequestFail: 'RetrieveAddressRequestFail',
  GetStoresRequestFail: 'GetStoresRequestFail',
  GetQuoteRequestFail: 'GetQuoteRequestFail',
  LatLonRequestFail: 'LatLonRequestFail',
  MapPinMovedTooFar: 'MapPinMovedTooFar',
  LiveOrderSubscribeFail: 'LiveOrderSubscribeFail',
  LiveOrderGetOrderQueryFail: 'LiveOrderGetOrderQueryFail',
} as const;

export const MenuError = {
  MenuLoadRequestFail: 'MenuLoadRequestFail',
  MenuUrlFetchRequestFail: 'MenuUrlFetchRequestFail',
  MenuCacheError: 'MenuCacheError',
  ItemAbsentInMenu: 'ItemAbsentInMenu',
  UpsellsLoadRequestFail: 'UpsellsLoadRequestFail',
  ProductImageLoadFail: 'ProductImageLoadFail',
  AddonImageLoadFail: 'AddonImageLoadFail',
  NutritionInfoLoadFail: 'NutritionInfoLoadFail',
  MissingCategoryForNavigation: 'MissingCategoryForNavigation',
  MissingActiveMenu: 'MissingActiveMenu',
} as const;

export const RestaurantError = {
  RestaurantLoadRequestFail: 'RestaurantLoadRequestFail',
  RestaurantFetchRequestFail: 'RestaurantFetchRequestFail',
  DeliveryRestaurantLoadRequestFail: 'DeliveryRestaurantLoadRequestFail',
  DeliveryRestaurantFetchRequestFail: 'DeliveryRestaurantFetchRequestFail',
  FindRestaurantGeoCodeFail: 'FindRestaurantGeoCodeFail',
  AbsentServiceType: 'AbsentServiceType',
  FailedToScrollToRestaurant: 'FailedToScrollToRestaurant',
  FailedToFetchNearbyRestaurants: 'FailedToFetchNearbyRestaurants',
  FailedToFetchAllRestaurants: 'FailedToFetchAllRestaurants',
  FailedToFetchAndStoreAllRestaurants: 'FailedToFetchAndStoreAllRestaurants',
  FailedToFindRestaurantsByGeoCode: 'FailedToFindRestaurantsByGeoCode',
  FailedToFetchRestaurantMenu: 'FailedToFetchRestaurantMenu',
} as const;

export const UIError = {
  EmptyHeroCarousel: 'EmptyHeroCarousel',
} as const;

export const RewardShareError = {
  RewardClaimError: 'RewardClaimError',
  RewardShareCreateError: 'RewardShareCreateError',
} as const;

export const ImageUtilsError = {
  GetAspectRatioError: 'GetAspectRatioError',
} as const;

export const TutorialError = {
  ParseTutorialError: 'ParseTutorialError',
} as const;

export const MemberError = {
  GetError: 'MemberGetError',
  UpdateError: 'MemberUpdateError',
  DeleteError: 'MemberDeleteError',
  CreateError: 'MemberCreateError',
} as const;

export const RavelinError = {
  RavelinError: 'RavelinError',
} as const;

export const FraudDetectionError = {
  OfferCheckFailed: 'OfferCheckFailedError',
} as const;

export const QrCodeRefreshError = {
  RefreshError: 'QrcodeRefreshError',
} as const;

export const S3PayloadError = {
  ExperimentsPayloadFailure: 'ExperimentsPayloadFailure',
} as const;

export const LiveOrderError = {
  GetUserLocationError: 'LiveOrderGetUserLocationError',
} as const;

export const LocationServiceError = {
  FindAddressGeoCodeFailure: 'FindAddressGeoCodeFailure',
  FindAddressGeoCodeInvalidResponse: 'FindAddressGeoCodeInvalidResponse',
  PlaceLookupInvalidResponse: 'PlaceLookupInvalidResponse',
  PlaceLookupFailure: 'PlaceLookupFailure',
  SoftGeoCodeFailure: 'SoftGeoCodeFailure',
  SoftGeoCodeInvalidResponse: 'SoftGeoCodeInvalidResponse',
} as const;

export const PaymentServiceError = {
  GetSavedCardsFailure: 'GetSavedCardsFailure',
  DeleteSavedCardFailure: 'DeleteSavedCardFailure',
} as const;

export const StartupError = {
  MissingLocalizedVEXAFatalError: 'MissingLocalizedVEXAFatalError',
  UpdatingSettingsError: 'UpdatingSettingsError',
  UpdatingSettingsErrorWithLocalizedVexa: 'UpdatingSettingsErrorWithLocalizedVexa',
} as const;

export const UsabillaError = {
  unknown: 'UsabillaUnknown',
} as const;

export const PromotionsError = {
  ExcludedItemError: 'ExcludedItemError',
} as const;

export const GooglePayError = {
  GooglePayAvailabilityCheckError: 'GooglePayAvailabilityCheckError',
} as const;

export const RecaptchaError = {
  RecaptchaGenerationFailedError: 'RecaptchaGenerationError',
} as const;

export const TokenGenerationError = {
  FailedError: 'TokenGenerationFailedError',
} as const;

export const OxbowHoldEmGameError = {
  WebviewError: 'OxbowHoldEmGameWebviewError',
} as const;
