/** A browser runs animations in the page itself and needs no copy of their source. */
const browserWorklets = [
  'react-native-worklets/plugin',
  { omitNativeOnlyData: true, substituteWebPlatformChecks: true },
];

module.exports = function (api) {
  const isBrowser = api.caller((caller) => caller?.platform === 'web');
  const isTest = api.env('test');
  return {
    presets: [['babel-preset-expo', isBrowser ? { worklets: false } : {}]],
    plugins: [
      ...(isBrowser ? [browserWorklets] : []),
      // The bundler sees to code that loads later; tests, which run without it, need this.
      ...(isTest ? ['@babel/plugin-transform-dynamic-import'] : []),
    ],
  };
};
