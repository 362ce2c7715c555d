import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { useSettingsStore } from '#/core/config/settingsStore';
import { SyncUtils } from '#/core/config/SyncUtils';
import { localizeString } from '#/core/texts/localizeString';
import { useTranslationsStore } from '#/core/texts/translationsStore';

import { openServices } from '../../../jest/openServices';
import { wifiLogInPage } from '../../../sandbox/control';
import type { Fault } from '../../../sandbox/control';

const UTIL = '/dev/api/v1/util';
const SETTINGS = `${UTIL}/settings`;
const FEATURES = `${UTIL}/features`;
const TEXTS = `${UTIL}/translations`;

const { syncSettings, syncTranslations, syncFeatures } = SyncUtils;

const sandbox = openServices();

const switchCountry = (countryCode: string) =>
  useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode });

const stored = () => ({
  settings: useSettingsStore.getState().settings,
  features: useFeaturesStore.getState().features,
  translations: useTranslationsStore.getState().translations,
});

beforeAll(async () => {
  await syncSettings();
  await syncTranslations(true);
  await syncFeatures();
});
afterEach(() => switchCountry('GB'));

test.each<[string, Omit<Fault, 'path'>, string]>([
  ['no answer', { drop: 'answer' }, '500.error'],
  ['a refusal', { answer: { status: 403, body: { message: 'no' } } }, 'no, status 403'],
  ["a Wi-Fi's log-in page", { answer: wifiLogInPage }, 'global.accessDenied, status 200'],
  ['a list', { answer: { body: [1] } }, 'no document'],
  ['a text', { answer: { body: '"hello"' } }, 'no document'],
  ['nothing', { answer: { body: '' } }, 'no document'],
  ['a mere status', { answer: { body: { status: 'ok' } } }, 'no document'],
])('%s in place of a document leaves what is stored', async (_, fault, reason) => {
  const before = stored();
  for (const path of [SETTINGS, FEATURES, TEXTS]) sandbox.control.addFault({ path, ...fault });

  await expect(syncSettings()).rejects.toThrow(reason);
  await expect(syncTranslations(true)).rejects.toThrow();
  await expect(syncFeatures()).rejects.toThrow(reason);
  expect(stored()).toEqual(before);
});

test('damaged settings leave the delivery fees as they last were', async () => {
  const { settings } = sandbox.control.world();
  await syncSettings();
  const { ordering } = settings;
  for (const damaged of ['x', null, undefined, { maxQuantity: '20', vexaDelivery: 'x' }]) {
    Object.assign(settings, { ordering: damaged });
    await syncSettings();
    expect(stored().settings).toMatchObject({
      ordering: { vexaDelivery: Object(ordering).vexaDelivery },
    });
  }
  expect(stored().settings).toMatchObject({ ordering: { maxQuantity: '20' } });
  settings.ordering = ordering;
});

test('asks at the built-in address when the one in the remote settings fails', async () => {
  const { settings } = sandbox.control.world();
  settings.apiEndpoints = { settings: '/nowhere', features: '/nowhere', authToken: '/nowhere' };
  await syncSettings();
  delete settings.apiEndpoints;

  // The first request after a start also fetches the access token.
  sandbox.control.addFault({
    path: FEATURES,
    answer: { status: 401, body: { message: '401.invalidToken' } },
  });
  await syncFeatures();
  expect(sandbox.control.requests(`${UTIL}/auth/token`)).toHaveLength(1);
  await syncSettings();
  expect(stored().settings).not.toHaveProperty('apiEndpoints');
});

test('fetches texts when the settings name a new version; V10 texts win', async () => {
  await syncSettings();
  await syncTranslations(false);
  expect(sandbox.control.requests(TEXTS)).toEqual([]);

  sandbox.control.world().settings.languageVersion = '271';
  const tables = [{ greetings: { hello: 'Hello', bye: 'Bye' } }, { greetings: { hello: 'Hi' } }];
  for (const body of tables) sandbox.control.addFault({ path: TEXTS, answer: { body } });
  await syncSettings();
  await syncTranslations(false);

  expect(localizeString('greetings.hello')).toBe('Hi');
  expect(localizeString('greetings.bye')).toBe('Bye');
  expect(useTranslationsStore.getState().translations).toEqual({
    languageVersion: '271',
    en: { greetings: { hello: 'Hi', bye: 'Bye' } },
  });
  await syncSettings();
  await syncTranslations(false);
  expect(sandbox.control.requests(TEXTS)).toHaveLength(2);

  // Another country has other texts of the same version.
  sandbox.control.world().settings.languageVersion = '270';
  await syncSettings();
  useTranslationsStore.getState().reset();
  await syncTranslations(false);
  expect(sandbox.control.requests(TEXTS)).toHaveLength(4);
});

test.each([
  ['settings', SETTINGS, syncSettings],
  ['features', FEATURES, syncFeatures],
  ['texts', TEXTS, () => syncTranslations(true)],
])('%s asked for before a change of country are dropped', async (_, path, sync) => {
  sandbox.control.addFault({ path, delay: 100, answer: { body: { from: { country: 'GB' } } } });
  const outcome = sync().catch(() => {});
  await new Promise((resolve) => setTimeout(resolve, 50));
  switchCountry('IE');

  await outcome;
  expect(JSON.stringify(stored())).not.toContain('"from"');
});
