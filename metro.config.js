const { join } = require('node:path');

const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

const buildSettings = getConfig(__dirname).exp.extra;

// The build settings are written into the code, so code kept from a build with others won't do.
config.cacheVersion = JSON.stringify(buildSettings);

// A browser runs a file when something of it is first used, as a start needs only part of what it loads.
// What has to happen earlier is imported without a name.
config.transformer.getTransformOptions = async (_, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === 'web' },
});

// Functions in parentheses are compiled while their script arrives. Otherwise the first screen waits
// for its code, and half of all openings take a quarter longer.
config.transformer.minifierConfig.output.wrap_func_args = true;

/** Modules that no build gets, though others import them. */
const leftOut = [
  // Native code for two controls of the catalogue that no story uses; package.json leaves it out of phones.
  '@react-native-community/datetimepicker',
  '@react-native-community/slider',
  ...(buildSettings.USE_COMPONENT_CATALOGUE === 'true' ? [] : ['#/stories/ComponentCatalogueRoot']),
];

/** Modules of a package that nothing here uses, as the package itself imports them. */
const unused = {
  // The messages in 50 languages: the forms have texts of their own.
  zod: ['../locales/index.js'],
};

const unusedInBrowsers = {
  // Every start loads `Animated` for the headers, and with it these lists.
  'react-native-web': ['./components/AnimatedFlatList', './components/AnimatedSectionList'],
  // Another way to ask, beside the one that all browsers have.
  axios: ['./fetch.js'],
};

const lists = (modules, name, importer) =>
  Object.entries(modules).some(
    ([owner, names]) => names.includes(name) && importer.includes(join('node_modules', owner, '/')),
  );

// Browsers take fonts in half the size.
config.resolver.assetExts.push('woff2');

const queryLanguage = require.resolve('./app/core/graphql/queryLanguage.ts');

config.resolver.resolveRequest = (context, name, platform) => {
  const importer = context.originModulePath;
  if (leftOut.includes(name) || lists(unused, name, importer)) return { type: 'empty' };
  if (platform === 'web' && lists(unusedInBrowsers, name, importer)) return { type: 'empty' };
  if (name === 'react-native-reanimated-carousel') {
    // Its sources in browsers, too: the patch is for them.
    return context.resolveRequest(
      { ...context, unstable_conditionNames: ['react-native'] },
      name,
      platform,
    );
  }
  // The app gets `graphql` as ES modules, so a package that names its CommonJS files would add a second copy.
  const wanted = /^graphql\/.+\.js$/.test(name) ? 'graphql' : name;
  const isForBrowser = wanted === 'graphql' && platform === 'web';
  return context.resolveRequest(context, isForBrowser ? queryLanguage : wanted, platform);
};

module.exports = config;
