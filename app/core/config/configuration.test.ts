import { URL } from 'node:url';

import type * as Store from '#/core/config/appConfigurationStore';
import type * as Facade from '#/core/config/EnvUtils';

import type * as Configuration from '../../../app.config';

/** Loads the modules anew, as a restart does; what earlier starts stored is still there. */
function startApp() {
  jest.resetModules();
  const { EnvUtils } = jest.requireActual<typeof Facade>('./EnvUtils');
  const store = jest.requireActual<typeof Store>('./appConfigurationStore');
  return { EnvUtils, ...store };
}

test('the remote settings win path by path, but cannot blank out a built-in value', () => {
  const { EnvUtils } = startApp();
  expect(EnvUtils.getEnvParam('apiEndpoints.ping')).toBe('/ping');
  EnvUtils.updateSettings({ apiEndpoints: { ping: '/pong', logout: '' } });
  expect(EnvUtils.getEnvParam('apiEndpoints.ping')).toBe('/pong');
  expect(EnvUtils.getEnvParam('apiEndpoints.logout')).toBe('/members/logout');
  expect(EnvUtils.getEnvParam('baskets.encryptPayload')).toBeNull();
  expect(() => EnvUtils.getEnvParamOrThrow('baskets.encryptPayload')).toThrow(
    'Missing env param: baskets.encryptPayload',
  );
});

test('after a restart only the synced settings and the chosen country are there', () => {
  const first = startApp();
  first.EnvUtils.updateSettings({ languageVersion: 270 });
  first.useAppConfigurationStore
    .getState()
    .updatePartialAppConfig({ countryCode: 'IE', region: 'of an old build' });

  const second = startApp();
  expect(second.EnvUtils.getEnvParam('languageVersion')).toBe('270');
  expect(second.EnvUtils.getEnvParam('countryCode')).toBe('IE');
  expect(second.EnvUtils.getEnvParam('region')).toBe('eu-west-1');
});

test('placeholders are filled whatever their case, and no value changes the path', () => {
  const { EnvUtils } = startApp();
  const replacements = { externaluserid: 'a/../b?c', webOrderNumber: '$&7' };
  expect(EnvUtils.getEnvParam('apiEndpoints.orderDetail', replacements)).toBe(
    '/baskets/a%2F..%2Fb%3Fc/orders/%24%267',
  );
});

test.each(['.', '..', '%2E%2E'])('the value "%s" does not step up a path', (sfid) => {
  const path = startApp().EnvUtils.getEnvParam('apiEndpoints.restaurantDetails', { sfid });
  expect(new URL(`https://api.test${path}`).pathname).toMatch(/^\/restaurants\/./);
});

test('a build with https addresses refuses http ones', () => {
  process.env.BASE_API_URL = 'https://api.test';
  const { EnvUtils } = startApp();
  delete process.env.BASE_API_URL;
  const address = (baseAPIUrl: string) => {
    EnvUtils.updateSettings({ baseAPIUrl });
    return EnvUtils.getEnvParam('baseAPIUrl');
  };
  expect(address('https://new.test')).toBe('https://new.test');
  expect(address('http://new.test')).toBe('https://api.test');
});

/** Reads the configuration of a build with these settings. */
function configure(settings: Record<string, string>) {
  const environment = jest.replaceProperty(process, 'env', { ...process.env, ...settings });
  jest.resetModules();
  try {
    return jest.requireActual<typeof Configuration>('../../../app.config');
  } finally {
    environment.restore();
  }
}

test.each(['prod', 'prodv2'])('a %s build refuses the settings of the local services', (build) => {
  const configured = () => configure({ APP_BUILD: build, API_KEY: 'of production' });
  expect(configured).toThrow(
    /BASE_API_URL, .*AUTH_SECRET, .*PAYMENT_TOKEN, .*DATA_DOG_ENVIRONMENT/,
  );
  expect(configured).not.toThrow(/\bAPI_KEY/);
});

test.each([
  ['APP_BUILD', 'production'],
  ['APP_BUILD', 'Prod'],
  ['APP_BUILD', ''],
  ['MARKET_CODE', 'IE'],
  ['BUILD_NUMBER', '1.2'],
  ['BUILD_NUMBER', '202612260100'],
])('no build has the %s "%s"', (name, value) => {
  expect(() => configure({ [name]: value })).toThrow(new RegExp(`^${name} .*"${value}"`));
});

describe('in production', () => {
  const ofProduction = Object.entries(configure({}).buildSettings).map(([name, ofCheckout]) => [
    name,
    ofCheckout.startsWith('/') ? 'https://chain.test' : 'of production',
  ]);
  const production = {
    ...Object.fromEntries(ofProduction),
    ...{ APP_BUILD: 'prod', MARKET_CODE: 'UK', BUILD_NUMBER: '2' },
    ...{ PAYMENT_GATEWAY_URL: '', SIGN_IN_PROVIDERS_URL: '', MARKETING_URL: '', ANALYTICS_KEY: '' },
  };

  test.each([
    ['BASE_API_URL', ''],
    ['BASE_API_URL', 'http://chain.test'],
    ['BASE_API_URL', 'chain.test'],
    ['API_KEY', ''],
  ])('%s can\'t be "%s"', (name, value) => {
    expect(() => configure(production)).not.toThrow();
    expect(() => configure({ ...production, [name]: value })).toThrow(new RegExp(`for ${name}$`));
  });
});

test('every write of the configuration tells the country', () => {
  const { EnvUtils, useAppConfigurationStore } = startApp();
  const heard: string[] = [];
  const stop = EnvUtils.subscribeToAppConfigurationChange('countryCode', (code) =>
    heard.push(code),
  );
  useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode: 'IE' });
  useAppConfigurationStore.getState().updatePartialAppConfig({ region: 'x' });
  stop();
  useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode: 'GB' });
  expect(heard).toEqual(['IE', 'IE']);
});

test('a build flavour replaces whole areas, and a market replaces the defaults', () => {
  const { mergeBuiltInTables } = startApp();
  const { apiEndpoints, ...prod } = mergeBuiltInTables('prod', 'UK');
  expect(prod).toMatchObject({ judopay: { sandbox: 'false' }, countryCode: 'GB' });
  expect(mergeBuiltInTables('dev', 'UK')).toMatchObject({ judopay: { sandbox: 'true' } });
  const prodv2 = mergeBuiltInTables('prodv2', 'UK');
  expect(prodv2).toMatchObject({ judopay: { sandbox: 'false' } });
  expect(prodv2).not.toHaveProperty('baseAPIUrlv3');
  expect(mergeBuiltInTables('unknown', 'FR')).not.toHaveProperty('countryCode');
  expect(apiEndpoints).toHaveProperty('ping');
});
