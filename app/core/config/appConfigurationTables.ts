import { buildEnv } from '#/core/platform/app/buildEnv';

import type { Build } from '../../../app.config';

/** Configuration areas by name. A later block replaces an area as a whole. */
type ConfigurationBlock = Record<string, unknown>;

/** A "default" block, and a block of differences for each build flavour. */
type ConfigurationTable = Record<string, ConfigurationBlock> & {
  default: ConfigurationBlock;
};

const baseAPIUrl = buildEnv('BASE_API_URL');

/** The services of every back end that has its own menu host and delivery service. */
const services = {
  baseAPIUrl,
  baseAPIUrlv3: buildEnv('BASE_API_URL_V3'),
  baseMenuURL: buildEnv('BASE_MENU_URL'),
  vexaDeliveryService: {
    endpointUrl: buildEnv('DELIVERY_ENDPOINT_URL'),
    endpointApiKey: buildEnv('DELIVERY_ENDPOINT_KEY'),
  },
};

const globalTable = {
  default: {
    baseAPIUrl: baseAPIUrl && `${baseAPIUrl}/`,
    vexaDeliveryService: services.vexaDeliveryService,
    region: 'eu-west-1',
    apiKey: buildEnv('API_KEY'),
    login: {
      lastLoginRequest: 'lastLoginRequest',
      invalidAttemptCount: 'invalidAttemptCount',
      firstLoginRequest: 'firstLoginRequest',
      maxUnsuccessfulLoginsLevel1: 3,
      maxUnsuccessfulLoginsLevel2: 6,
      maxUnsuccessfulLogins: 9,
      blockIntervalLevel1: 600,
      blockIntervalLevel2: 1800,
    },
    modeType: { delivery: 'Delivery' },
    serviceType: {
      takeAway: 'TakeAway',
      dineIn: 'DineIn',
      driveThru: 'Drivethru',
      tableService: 'TableService',
      kerbside: 'Kerbside',
    },
    orderStatus: {
      draft: 'Draft',
      pending: 'Pending',
      injected: 'Injected',
      failed: 'Failed',
      cancelled: 'Cancelled',
      recalling: 'Recalling',
      recalled: 'Recalled',
      collected: 'Collected',
      delivered: 'Delivered',
      outForDelivery: 'OutForDelivery',
      interval: 2000,
      timeout: 60000,
      collectCheckoutAverageDurationSeconds: 36,
      deliveryCheckoutAverageDurationSeconds: 45,
    },
    baskets: { encryptPayload: false },
    apiEndpoints: {
      settings: '/util/settings?type=mobile',
      features: '/util/features?type=mobile',
      translations: '/util/translations?type=mobile',
      translationsV10: '/util/translations?type=mobile_v10',
      authToken: '/util/auth/token',
      ping: '/ping',
      upsells: '/util/upsells',
      createDevice: '/members/createdevices',
      members: '/members/{externaluserid}',
      activation: '/members/activation',
      logout: '/members/logout',
      login: '/members/login',
      fbLogin: '/members/login',
      appleLogin: '/members/login',
      forgotPassword: '/members/forgotpassword',
      register: '/members/register',
      memberQrCode: '/members/{externaluserid}/qrcode',
      restaurantMenu:
        '/restaurants/{restaurantId}/menu?modeType={modeType}&serviceType={serviceType}',
      restaurantDetails: '/restaurants/{sfid}',
      findAllRestaurants: '/restaurants/all?codemarket={codemarket}',
      findRestaurantGeocode: '/restaurants/geocode',
      baskets: '/baskets',
      orderStatus: '/baskets/{webOrderNumber}/status',
      packOrder: '/baskets/{ordernumber}/recall',
      orderDetail: '/baskets/{externaluserid}/orders/{webordernumber}',
      recentOrders: '/orders/{externaluserid}/{start}/{end}?showDetail=true',
    },
    constants: {
      countryCode: 'countrycode',
      codeMarket: 'codemarket',
      marketCode: 'marketcode',
      langcode: 'langcode',
      apiKey: 'x-api-key',
      deviceId: 'x-device-id',
      userAuthToken: 'authorization',
      authTokenHeader: 'auth',
      grantTypeCredentials: 'credentials',
      invalidToken: '401.invalidToken',
      tokenExpired: '403.tokenExpired',
      invalidUserToken: '401.invalidUserToken',
      token: 'token',
      permanentToken: 'permanentToken',
      tempSsoDetails: 'tempSsoDetails',
      tutorialVersion: 'tutorialVersion',
      lastCollectionRestaurant: 'lastCollectionRestaurant',
      inFlightOrder: 'inFlightOrder',
      saveAddresses: 'saveAddresses',
      introductionSeen: 'introductionSeen',
      locationRequested: 'locationRequested',
      isFirstTimeARestaurantIsSelected: 'isFirstTimeARestaurantIsSelected',
      isUnavailableModalShown: 'isUnavailableModalShown',
      onboardingComplete: 'onboardingComplete',
      lastEmailRequest: 'lastEmailRequest',
    },
  },
  'pre-prod-aws': { baseAPIUrl },
  dev: services,
  'pre-prod': services,
  prod: services,
  prodv2: { baseAPIUrl },
  localhost: { baseAPIUrl: 'http://localhost:8082/api/v1' },
} satisfies Record<Build | 'default', ConfigurationBlock>;

const pounds = { symbol: '£', smallSymbol: 'p', separator: '.', position: 'start', space: 'false' };
const euros = { symbol: '€', smallSymbol: '', separator: '.', position: 'start', space: 'false' };

const cardPayments = {
  token: buildEnv('PAYMENT_TOKEN'),
  tokenNon3DS: buildEnv('PAYMENT_TOKEN_NON_3DS'),
  countryId: 'GB',
  sandbox: 'true',
};

const ukTable = {
  default: {
    marketCode: 'UK',
    countryCode: 'GB',
    langcode: 'en',
    baseAssetsUrl: buildEnv('BASE_ASSETS_URL'),
    currency: pounds,
    availableCountryCodes: [
      { value: 'GB', label: 'United Kingdom', currency: pounds },
      { value: 'IE', label: 'Republic of Ireland', currency: euros },
    ],
    ordering: { currency: 'GBP', maxQuantity: 50 },
    map: { defaultLatitude: 53.5175, defaultLongitude: -1.881832 },
    webview: { offset: '52' },
    numbers: { vexaDeliveryDeliverooSupportPhoneNumber: buildEnv('DELIVERY_SUPPORT_PHONE') },
    links: {
      termsAndCondition: buildEnv('LINKS_TERMS_AND_CONDITION'),
      privacyPolicy: buildEnv('LINKS_PRIVACY_POLICY'),
      faqs: buildEnv('LINKS_FAQS'),
      contactUs: buildEnv('LINKS_CONTACT_US'),
      survey: buildEnv('LINKS_SURVEY'),
      closeAccountUrl: buildEnv('LINKS_CLOSE_ACCOUNT'),
      nutritionInformation: buildEnv('LINKS_NUTRITION_INFORMATION'),
      appStore: buildEnv('LINKS_APP_STORE'),
      playStore: buildEnv('LINKS_PLAY_STORE'),
      orderClickAndCollectFaqs: buildEnv('LINKS_ORDER_CLICK_AND_COLLECT_FAQS'),
      orderHelpContactUs: buildEnv('LINKS_ORDER_HELP_CONTACT_US'),
      orderUndeliverableFaqs: buildEnv('LINKS_ORDER_UNDELIVERABLE_FAQS'),
      orderCancelledClickAndCollectFaqs: buildEnv('LINKS_ORDER_CANCELLED_CLICK_AND_COLLECT_FAQS'),
      orderCancelledDeliveryFaqs: buildEnv('LINKS_ORDER_CANCELLED_DELIVERY_FAQS'),
      orderRefundedClickAndCollectFaqs: buildEnv('LINKS_ORDER_REFUNDED_CLICK_AND_COLLECT_FAQS'),
      orderRefundedDeliveryFaqs: buildEnv('LINKS_ORDER_REFUNDED_DELIVERY_FAQS'),
    },
    auth: {
      scope: 'app',
      clientId: buildEnv('AUTH_CLIENT_ID'),
      userId: buildEnv('AUTH_USER_ID'),
      salt: buildEnv('AUTH_SALT'),
      secret: buildEnv('AUTH_SECRET'),
    },
    judopay: cardPayments,
  },
  dev: { judopay: cardPayments },
  prod: { judopay: { ...cardPayments, sandbox: 'false' } },
  prodv2: { judopay: { ...cardPayments, sandbox: 'false' } },
} satisfies ConfigurationTable;

/** The settings that any block may hold. */
export type BuiltInSettings = typeof globalTable.default & typeof services & typeof ukTable.default;

/** The built-in configuration: defaults for all markets, and the additions of each market. */
export const appConfigurationTables: Record<string, ConfigurationTable> & {
  default: ConfigurationTable;
} = { default: globalTable, UK: ukTable };
