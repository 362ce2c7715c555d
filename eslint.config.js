/* global __dirname */
const { readdirSync } = require('node:fs');

const expo = require('eslint-config-expo/flat');

/** What browsers have and phones lack. Newer features of the language are left out by tsconfig.json. */
const browserOnly = {
  globals: ['crypto', 'document', 'indexedDB', 'localStorage', 'location', 'navigator'],
  intl: ['DisplayNames', 'ListFormat', 'Locale', 'PluralRules', 'RelativeTimeFormat', 'Segmenter'],
};

/** The map of folders in README.md, layer by layer. */
const layers = [
  ['core'],
  ['menu', 'restaurants', 'orderState', 'basket', 'orders', 'discounts', 'promotions', 'payments'],
  ['ui-kit'],
  ['navigation', 'startUp', 'providers', 'notices', 'ordering', 'loyalty'],
  ['screens'],
  ['stories'],
];

const layerOrder = layers.slice(0, -1).map((target, index) => ({
  target,
  from: layers.slice(index + 1).flat(),
  message: 'Folders use those above them on the map in README.md. Move what both need up.',
}));

const separateScreens = readdirSync(`${__dirname}/app/screens`).map((folder) => ({
  target: `screens/${folder}`,
  from: 'screens',
  except: [folder],
  message: 'Screens open each other by route. Move what both need to app/ordering/ or above.',
}));

/** The ways to keep menu, restaurant and order mode: whoever drops one deletes its folder. */
const [oneMenu, bothMenus] = ['orderState/oneMenu', 'orderState/bothMenus'];
const waysToKeepMenus = [
  // Stories set the stores up, as tests do.
  {
    target: layers
      .slice(0, -1)
      .flat()
      .filter((folder) => folder !== 'orderState'),
    from: [oneMenu, bothMenus],
  },
  { target: oneMenu, from: bothMenus },
  { target: bothMenus, from: oneMenu },
].map((zone) => ({
  ...zone,
  message: 'Ask a file in app/orderState/ itself, or add the question there: it knows both ways.',
}));

/** They mount what lies below them. */
const mounts = [
  'app/core/globalStore/rootReducer.ts',
  'app/navigation/{QrCodeOverlay,RootStack,NavigationStack,onboardingScreens,LazyWebViewScreen}.{ts,tsx}',
  'app/navigation/stacks/*',
  'app/startUp/ApplicationInner.tsx',
];

const deliveriesByHand = [
  '[right.property.name="DELIVERY"]',
  '[right.value="Delivery"][left.name=/^(mode|service)Type$/]',
  '[right.value="Delivery"][left.property.name=/^(mode|service)Type$/]',
].map((comparison) => ({
  selector: `BinaryExpression[operator=/^[!=]==$/]${comparison}`,
  message: 'Ask isDelivery (#/orderState/orderTypes), or isDeliveryModeType of a paid order.',
}));

const distance = 'Property[key.name=/^((margin|padding)([A-Z].*)?|gap|rowGap|columnGap)$/]';
const numberOnScale = 'Literal[raw=/^(8|12|16|24|32)$/]';

/** Numbers that the theme has names for, and margins as props, whose numbers mean steps. */
const distancesByHand = [
  `${distance} > ${numberOnScale}`,
  `${distance} > :not(CallExpression) > ${numberOnScale}`,
  'JSXAttribute[name.name=/^(m|p|margin|padding)([trblxy]|[A-Z].*)?$/] Literal[raw=/[1-9]/]',
].map((selector) => ({
  selector,
  message: 'Write distances in styles, by the names of `spacing` (#/ui-kit/theme/theme).',
}));

const picturesWithoutNames = {
  name: 'expo-image',
  message:
    'Take #/core/platform/views/PlatformImage: in a browser, screen readers read out addresses otherwise.',
};

/** The country isn't among the inputs of such a call, so the React compiler keeps its old answers. */
const pricesByHand = {
  name: '#/core/market/displayPrice',
  importNames: ['displayPrice'],
  message:
    'Take #/core/market/useDisplayPrice: prices must follow the customer to another country.',
};

const buttonsByHand = {
  name: 'react-native',
  importNames: ['Pressable', 'TouchableOpacity'],
  message: 'Take #/ui-kit/components/layout/Pressable, which ignores stray taps.',
};

module.exports = [
  ...expo,
  { ignores: ['dist/*', '.cache/*', '.expo/*', 'public/*'] },
  {
    // The list of assets that may be required lacks the fonts of browsers.
    files: ['app/ui-kit/theme/bundledFonts.web.ts'],
    rules: { '@typescript-eslint/no-require-imports': ['warn', { allow: ['\\.woff2$'] }] },
  },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: {
      // The compiler knows what a module exports; this rule reads half of node_modules for it.
      'import/namespace': 'off',
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/consistent-type-imports': 'error',
    },
  },
  {
    files: ['**/*.{ts,tsx,js,mjs}'],
    rules: {
      eqeqeq: ['error', 'always', { null: 'ignore' }],
      'react-hooks/exhaustive-deps': 'error',
      'react-hooks/rules-of-hooks': 'error',
    },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    ignores: [
      '**/*.web.{ts,tsx}',
      '**/*.test.{ts,tsx}',
      'app/core/platform/storage/browserVault.ts',
    ],
    rules: {
      'no-restricted-globals': ['error', ...browserOnly.globals],
      'no-restricted-properties': [
        'error',
        ...browserOnly.intl.map((property) => ({ object: 'Intl', property })),
        { property: 'toSorted', message: 'Phones lack it: sort a copy.' },
        {
          property: 'showNoConnectionAlert',
          message: 'Take #/notices/useWhenOnline, which shows it when there is no connection.',
        },
      ],
    },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    ignores: ['**/*.test.{ts,tsx}', ...mounts],
    rules: {
      'import/no-restricted-paths': [
        'error',
        {
          basePath: `${__dirname}/app`,
          zones: [...layerOrder, ...separateScreens, ...waysToKeepMenus],
        },
      ],
    },
  },
  {
    files: ['**/*.{ts,tsx}'],
    rules: { 'no-restricted-syntax': ['error', ...deliveriesByHand] },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    // Stories and tests show what the kit's pieces can do.
    ignores: ['app/stories/**', '**/*.test.{ts,tsx}'],
    rules: { 'no-restricted-syntax': ['error', ...deliveriesByHand, ...distancesByHand] },
  },
  {
    files: ['{bench,e2e}/**/*.ts'],
    rules: {
      'no-restricted-properties': [
        'error',
        { property: 'fill', message: 'Take typeInto (e2e/harness), which types as customers do.' },
      ],
    },
  },
  {
    files: ['app/**/*.{ts,tsx}'],
    ignores: ['app/core/platform/views/PlatformImage.tsx'],
    rules: { 'no-restricted-imports': ['error', picturesWithoutNames] },
  },
  {
    files: ['app/**/*.tsx', 'app/**/use[A-Z]*.ts'],
    // Stories and tests also ask outside of components.
    ignores: ['app/core/platform/views/PlatformImage.tsx', 'app/stories/**', '**/*.test.{ts,tsx}'],
    rules: {
      'no-restricted-imports': ['error', picturesWithoutNames, pricesByHand, buttonsByHand],
    },
  },
];
