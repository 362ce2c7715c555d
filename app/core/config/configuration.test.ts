import { URL } from 'node:url';

import type * as Store from '#/core/config/appConfigurationStore';
import type * as Facade from '#/core/config/EnvUtils';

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

test.each(['prod', 'prodv2'])('a %s build refuses the settings of the local services', (build) => {
  process.env.APP_BUILD = build;
  process.env.API_KEY = 'of production';
  jest.resetModules();
  const configure = () => jest.requireActual('../../../app.config');
  expect(configure).toThrow(/BASE_API_URL, .*AUTH_SECRET, .*PAYMENT_TOKEN, .*DATA_DOG_ENVIRONMENT/);
  expect(configure).not.toThrow(/\bAPI_KEY/);
  delete process.env.APP_BUILD;
  delete process.env.API_KEY;
});

test.each(['production', 'Prod', ''])('there is no build named "%s"', (build) => {
  process.env.APP_BUILD = build;
  jest.resetModules();
  expect(() => jest.requireActual('../../../app.config')).toThrow(`APP_BUILD names "${build}"`);
  delete process.env.APP_BUILD;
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
