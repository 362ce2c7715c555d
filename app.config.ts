import type { ExpoConfig } from 'expo/config';

/**
 * Every build setting with the value that a checkout starts with. An environment variable of the
 * same name replaces it. A web address that begins with "/" is served by the local services.
 */
export const buildSettings = {
  APP_BUILD: 'dev',
  MARKET_CODE: 'UK',
  BUILD_NUMBER: '1',
  SANDBOX_ORIGIN: 'http://localhost:4000',
  BASE_API_URL: '/dev/api/v1',
  BASE_API_URL_V3: '/dev/api/v3',
  BASE_MENU_URL: '/dev/menus',
  BASE_ASSETS_URL: '/dev/assets/',
  API_KEY: 'sandbox-api-key',
  AUTH_CLIENT_ID: '1000000001',
  AUTH_USER_ID: '2000000002',
  AUTH_SALT: 'sandboxsalt000000001',
  AUTH_SECRET: 'sandboxsecret00000000000000000000000000000000000000000000001',
  GAME_CLIENT_ID: 'sandboxgameclient001',
  PAYMENT_TOKEN: 'sandboxtoken3ds1',
  PAYMENT_TOKEN_NON_3DS: 'sandboxtokenno3d',
  PAYMENT_GATEWAY_URL: '/dev/gateway',
  SIGN_IN_PROVIDERS_URL: '/dev/pages/people',
  DELIVERY_ENDPOINT_URL: '/dev/graphql/delivery',
  DELIVERY_ENDPOINT_KEY: 'sandbox-delivery-key',
  DELIVERY_SUPPORT_PHONE: '+441632960000',
  DATA_DOG_ENVIRONMENT: 'dev',
  DATA_DOG_CLIENT_ID: '',
  DATA_DOG_APPLICATION_ID: '',
  DATA_DOG_DEFAULT_SESSION_SAMPLE_RATE: '100',
  ANALYTICS_KEY: '',
  APPLEPAY_MERCHANT_ID: '',
  USABILLA_KEY_IOS: '',
  USABILLA_KEY_ANDROID: '',
  USE_COMPONENT_CATALOGUE: 'false',
  MARKETING_URL: '/dev/marketing',
  MAP_STYLE_URL: '/dev/maps/style.json',
  LINKS_TERMS_AND_CONDITION: '/dev/pages/terms',
  LINKS_PRIVACY_POLICY: '/dev/pages/privacy',
  LINKS_FAQS: '/dev/pages/faqs',
  LINKS_CONTACT_US: '/dev/pages/contact',
  LINKS_SURVEY: '/dev/pages/survey',
  LINKS_CLOSE_ACCOUNT: '/dev/pages/close-account',
  LINKS_NUTRITION_INFORMATION: '/dev/pages/nutrition.pdf',
  LINKS_APP_STORE: '/dev/pages/app-store',
  LINKS_PLAY_STORE: '/dev/pages/play-store',
  LINKS_JUST_EAT: '/dev/pages/just-eat',
  LINKS_DELIVEROO: '/dev/pages/deliveroo',
  LINKS_UBER_EATS: '/dev/pages/uber-eats',
  LINKS_SHARED: '/',
  LINKS_ORDER_CLICK_AND_COLLECT_FAQS: '/dev/pages/order-help',
  LINKS_ORDER_HELP_CONTACT_US: '/dev/pages/order-help',
  LINKS_ORDER_UNDELIVERABLE_FAQS: '/dev/pages/order-help',
  LINKS_ORDER_CANCELLED_CLICK_AND_COLLECT_FAQS: '/dev/pages/order-help',
  LINKS_ORDER_CANCELLED_DELIVERY_FAQS: '/dev/pages/order-help',
  LINKS_ORDER_REFUNDED_CLICK_AND_COLLECT_FAQS: '/dev/pages/order-help',
  LINKS_ORDER_REFUNDED_DELIVERY_FAQS: '/dev/pages/order-help',
};

export type BuildSetting = keyof typeof buildSettings;

const extra = Object.fromEntries(
  Object.entries(buildSettings).map(([name, value]) => [name, process.env[name] ?? value]),
);

const builds = ['dev', 'localhost', 'pre-prod', 'pre-prod-aws', 'prod', 'prodv2'] as const;

/** What `APP_BUILD` may name: each has a block in `appConfigurationTables.ts`. */
export type Build = (typeof builds)[number];

if (!builds.some((build) => build === extra.APP_BUILD)) {
  throw new Error(`APP_BUILD names "${extra.APP_BUILD}", which is none of ${builds.join(', ')}`);
}

if (extra.MARKET_CODE !== 'UK') {
  throw new Error(`MARKET_CODE names "${extra.MARKET_CODE}", and UK is the only market`);
}

/** Google's store takes none above it. */
const HIGHEST_BUILD = 2_100_000_000;

if (!/^[1-9]\d*$/.test(extra.BUILD_NUMBER) || Number(extra.BUILD_NUMBER) > HIGHEST_BUILD) {
  throw new Error(
    `BUILD_NUMBER is "${extra.BUILD_NUMBER}", which is no whole number from 1 to ${HIGHEST_BUILD}`,
  );
}

/** What production may have in common with a checkout; all else here belongs to the local services. */
const commonSettings = [
  ...['APP_BUILD', 'MARKET_CODE', 'BUILD_NUMBER', 'SANDBOX_ORIGIN', 'USE_COMPONENT_CATALOGUE'],
  'DATA_DOG_DEFAULT_SESSION_SAMPLE_RATE',
];

/** Pages that stand in for other companies' SDKs: production may have none. */
const standIns = ['PAYMENT_GATEWAY_URL', 'SIGN_IN_PROVIDERS_URL', 'MARKETING_URL'];

const isProduction = ['prod', 'prodv2'].includes(extra.APP_BUILD);

if (isProduction) {
  const refused = Object.entries(buildSettings).filter(([name, ofCheckout]) => {
    const value = extra[name];
    if (commonSettings.includes(name)) return false;
    if (value === '') return ofCheckout !== '' && !standIns.includes(name);
    if (value === ofCheckout || value.startsWith('/')) return true;
    const isAddress = ofCheckout.startsWith('/');
    return isAddress && (!value.includes('://') || /^http:/i.test(value));
  });
  if (refused.length > 0) {
    const names = refused.map(([name]) => name).join(', ');
    throw new Error(`Production needs its own values, and https addresses, for ${names}`);
  }
}

/** Android knows each by its file's name, iOS by the family and weight inside. */
const fonts = [
  'Roboto-Regular',
  'Roboto-Medium',
  'Roboto-Bold',
  'FiraSansExtraCondensed-Regular',
  'FiraSansExtraCondensed-Bold',
  'FiraSansCondensed-Bold',
].map((name) => `./app/ui-kit/assets/fonts/${name}.ttf`);

const brandRed = '#E4002B';

/** Schemes of the delivery partners' apps: a phone only tells of those named here whether they are there. */
const partnerApps = ['justeat', 'deliveroo', 'ubereats'];

/** Scheme of the maps app that an iPhone may have beside its own. */
const mapsApp = 'comgooglemaps';

/** Apple wants a text for everything that a package in the app could ask for. */
const neverAsked = 'The app never asks for this.';

const config: ExpoConfig = {
  name: 'Vexa',
  slug: 'vexa',
  scheme: 'doduzar',
  version: '10.0.0',
  orientation: 'portrait',
  // Android needs `expo-system-ui` for it.
  userInterfaceStyle: 'light',
  icon: './assets/icon.png',
  platforms: ['ios', 'android', 'web'],
  ios: {
    bundleIdentifier: 'app.vexa',
    buildNumber: extra.BUILD_NUMBER,
    supportsTablet: false,
    usesAppleSignIn: true,
    infoPlist: {
      LSApplicationQueriesSchemes: [...partnerApps, mapsApp],
      // A web page's form may ask for a photo or a film, and its pictures can be saved. iOS ends an
      // app that has no text for it.
      NSCameraUsageDescription: 'This lets you take a photo for a form.',
      NSMicrophoneUsageDescription: 'This lets you film with sound for a form.',
      NSPhotoLibraryAddUsageDescription: 'This lets you save a picture that you chose.',
    },
    ...(extra.APPLEPAY_MERCHANT_ID && {
      entitlements: { 'com.apple.developer.in-app-payments': [extra.APPLEPAY_MERCHANT_ID] },
    }),
  },
  android: {
    package: 'app.vexa',
    versionCode: Number(extra.BUILD_NUMBER),
    adaptiveIcon: { foregroundImage: './assets/adaptive-icon.png', backgroundColor: brandRed },
    // Packages and the project template ask for these; the app has no use for them.
    blockedPermissions: [
      'android.permission.READ_EXTERNAL_STORAGE',
      'android.permission.SYSTEM_ALERT_WINDOW',
      'android.permission.VIBRATE',
      'android.permission.WRITE_EXTERNAL_STORAGE',
      'android.permission.WRITE_SETTINGS',
      'com.google.android.gms.permission.AD_ID',
    ],
  },
  web: { bundler: 'metro', output: 'single', favicon: './assets/favicon.png' },
  plugins: [
    ['expo-font', { fonts }],
    [
      'expo-splash-screen',
      // As wide as the circle that Android cuts out of it allows.
      { image: './assets/splash.png', imageWidth: 220, backgroundColor: brandRed },
    ],
    [
      'expo-location',
      {
        locationWhenInUsePermission: 'This lets us find the restaurants nearest to you.',
        locationAlwaysAndWhenInUsePermission: neverAsked,
        locationAlwaysPermission: neverAsked,
        motionUsagePermission: neverAsked,
      },
    ],
    // Keeps secrets out of Android's backups, as no other phone could read them.
    ['expo-secure-store', { faceIDPermission: neverAsked }],
    'expo-apple-authentication',
    '@maplibre/maplibre-react-native',
    [
      'expo-build-properties',
      {
        // Without it, iOS 27 ends the app before its first picture.
        ios: { enableSceneSupport: true },
        android: {
          // Several packages bring this library.
          packagingOptions: { pickFirst: ['**/libc++_shared.so'] },
          // The local services have no HTTPS.
          usesCleartextTraffic: !isProduction,
        },
      },
    ],
    [
      'expo-tracking-transparency',
      {
        userTrackingPermission:
          'This lets us show you the offers that suit you best, here and in other companies’ apps.',
      },
    ],
    ['./scripts/helpers/withContactLinks', { partnerApps }],
    './scripts/helpers/withLinksFollowedOnce',
  ],
  experiments: { reactCompiler: true },
  extra,
};

export default config;
