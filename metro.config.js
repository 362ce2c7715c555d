const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The build settings are written into the code, so code kept from a build with others won't do.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

// A browser runs a file when something of it is first used, as a start needs only part of what it loads.
// What has to happen earlier is imported without a name.
config.transformer.getTransformOptions = async (_, { platform }) => ({
  transform: { experimentalImportSupport: true, inlineRequires: platform === 'web' },
});

// Browsers compile a function in parentheses while the script arrives, and others only when called.
config.transformer.minifierConfig.output.wrap_func_args = true;

// The app gets `graphql` as ES modules, so a package that names its CommonJS files would add a second copy.
config.resolver.resolveRequest = (context, name, platform) =>
  context.resolveRequest(context, /^graphql\/.+\.js$/.test(name) ? 'graphql' : name, platform);

module.exports = config;
