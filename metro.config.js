const { getConfig } = require('expo/config');
const { getDefaultConfig } = require('expo/metro-config');

const config = getDefaultConfig(__dirname);

// The build settings are written into the code, so code kept from a build with others won't do.
config.cacheVersion = JSON.stringify(getConfig(__dirname).exp.extra);

// Browsers compile a function in parentheses while the script arrives, and others only when called.
config.transformer.minifierConfig.output.wrap_func_args = true;

module.exports = config;
