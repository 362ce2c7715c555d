import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { ConfigProvider, useConfig } from '#/core/config/ConfigProvider';
import type { Config } from '#/core/config/ConfigProvider';
import { mapOverrides } from '#/core/config/configValues';
import { useFeatureFlagOverrideStore } from '#/core/config/features/featureFlagOverrideStore';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { useSettingsStore } from '#/core/config/settingsStore';
import { appState } from '#/core/platform/device/appState';
import type { AppStateName } from '#/core/platform/device/appState';
import { deviceInfo } from '#/core/platform/device/deviceInfo';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';

import { openServices } from '../../../jest/openServices';

const UTIL = '/dev/api/v1/util';

const sandbox = openServices();
let changeAppState: (state: AppStateName) => void;

beforeEach(() => {
  useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode: 'GB' });
  useSettingsStore.getState().reset();
  useFeaturesStore.getState().reset();
  useFeatureFlagOverrideStore.getState().deleteAll();
  jest.spyOn(deviceInfo, 'appVersion').mockReturnValue('10.1.5');
  jest.spyOn(appState, 'current').mockReturnValue('active');
  jest.spyOn(appState, 'onChange').mockImplementation((listener) => {
    changeAppState = listener;
    return () => {};
  });
});

/** Renders the provider and waits for the first sync. */
async function renderConfig() {
  const { result } = renderHook(useConfig, { wrapper: ConfigProvider });
  await waitFor(() => expect(result.current.hasSyncedOnce).toBe(true));
  return result;
}

const requests = (name: string) => sandbox.control.requests(`${UTIL}/${name}`);

test('opens with defaults on a first start without network', async () => {
  sandbox.control.addFault({ path: UTIL, drop: 'request', times: 9 });
  sdkCalls.length = 0;

  const config = await renderConfig();

  expect(config.current).toMatchObject({
    appUpdateRequired: false,
    isLoyaltyAvailable: true,
    isMobileOrderingAvailable: true,
    offersNewDuration: 7,
    greetingStartOrderPosition: 'top',
    basketEndpoint: undefined,
    locationGqlEndpoint: '',
    gameInviteImages: undefined,
    foundationAmountMultiples: [],
    isDeliveryFeeEnabled: false,
    basketConfig: { minDeliveryAmount: 10, minCollectAmount: 0.3, maxQuantity: 50, currency: '£' },
  });
  expect(sdkCalls.filter(({ operation }) => operation === 'addError')).toHaveLength(1);
});

test.each([42, { url: 'https://api.test' }])(
  'opens over a stored address that is %j',
  (baseAPIUrl) => {
    sandbox.control.addFault({ path: UTIL, drop: 'request', times: 9 });
    useSettingsStore.getState().setSettings({ baseAPIUrl });
    return renderConfig();
  },
);

test('follows the remote settings; an unchanged record stays the same object', async () => {
  const config = await renderConfig();
  const before = config.current;
  expect(before).toMatchObject({
    basketEndpoint: `${sandbox.origin}/dev/graphql/basket`,
    isLoyaltyAvailable: true,
    foundationAmountMultiples: [0, 1, 2, 5],
    bagTaxPosItemIds: [9001],
    isDeliveryFeeEnabled: true,
  });

  sandbox.control.world().settings.offersNewDuration = '3';
  act(() => changeAppState('background'));
  act(() => changeAppState('active'));
  await waitFor(() => expect(config.current.offersNewDuration).toBe(3));

  const records: (keyof Config)[] = [
    'basketConfig',
    'vexaDeliveryFees',
    'serviceTypesDisplayOrder',
    'foundationAmountMultiples',
    'rewardPolling',
  ];
  for (const name of records) expect(config.current[name]).toBe(before[name]);
});

test.each([
  ['features', 4],
  // The newer texts wait for the first ones.
  ['translations', 3],
])('syncs everything anew for another country, also when its %s get lost', async (lost, asked) => {
  const config = await renderConfig();
  expect(requests('translations')).toHaveLength(0);

  // Asked for again, or the last country's would stay.
  sandbox.control.addFault({ path: `${UTIL}/${lost}`, answer: { status: 500 } });
  act(() => useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode: 'IE' }));
  await waitFor(() => expect(requests('features')).toHaveLength(3));

  const countries = requests('features').map(({ headers }) => headers.countrycode);
  expect(countries).toEqual(['GB', 'IE', 'IE']);
  expect(requests('translations')).toHaveLength(asked);
  expect(config.current.basketConfig.currency).toBe('€');
});

test('texts of another country that get lost while the customer leaves and returns are asked for again', async () => {
  await renderConfig();
  sandbox.control.addFault({ path: `${UTIL}/translations`, delay: 500, answer: { status: 500 } });
  act(() => useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode: 'IE' }));
  await waitFor(() => expect(requests('translations')).toHaveLength(1));
  // This sync goes without texts, and works after the other has failed.
  sandbox.control.addFault({ path: `${UTIL}/settings`, delay: 1000 });
  act(() => changeAppState('background'));
  act(() => changeAppState('active'));

  // The newer texts wait for the first ones.
  await waitFor(() => expect(requests('translations')).toHaveLength(3));
});

test('forced-off features and overrides replace the remote flags', async () => {
  sandbox.control.world().features.enableOxbowHoldEmGame = 'true';
  const config = await renderConfig();
  const flags = () => [
    config.current.isStudentDiscountAvailable,
    config.current.enableOxbowHoldEmGame,
  ];
  expect(flags()).toEqual([false, false]);

  const { add, masterToggle } = useFeatureFlagOverrideStore.getState();
  act(() => {
    add('discounts.student', true);
    add('enableOxbowHoldEmGame', true);
  });
  expect(flags()).toEqual([true, true]);
  expect(config.current.isEmployeeDiscountAvailable).toBe(true);

  act(masterToggle);
  expect(flags()).toEqual([false, false]);
  act(masterToggle);
});

test.each<[string, Record<string, unknown>, Partial<Config>]>([
  ['a newer version is required', { appVersion: '10.2' }, { appUpdateRequired: true }],
  ['a newer one as a number', { appVersion: 10.2 }, { appUpdateRequired: true }],
  ['this version will do', { appVersion: '10.1.5' }, { appUpdateRequired: false }],
  [
    'the order of service types, blanks and all',
    { serviceTypesDisplayOrder: 'TakeAway, DineIn' },
    { serviceTypesDisplayOrder: ['takeaway', ' dinein'] },
  ],
  ["another platform's key", { reCaptchaKeyAndroid: 'x' }, { recaptchaSiteKey: '' }],
  ['an unreadable list', { gameInviteImages: '[{' }, { gameInviteImages: undefined }],
  [
    'JSON that is no list',
    { ordering: { foundationMultiples: 'null' } },
    { foundationAmountMultiples: [] },
  ],
  ['a group that is no record', { ordering: { vexaDelivery: 'x' } }, { vexaDeliveryFees: {} }],
])('reads %s', async (_, settings, values) => {
  sandbox.control.addFault({ path: UTIL, drop: 'request', times: 9 });
  const config = await renderConfig();
  act(() => useSettingsStore.getState().setSettings(settings));
  expect(config.current).toMatchObject(values);
});

test.each([
  ['€', '€'],
  ['GBP', '£'],
  [undefined, '£'],
])('the currency setting %s is shown as %s', async (currency, sign) => {
  sandbox.control.addFault({ path: UTIL, drop: 'request', times: 9 });
  const config = await renderConfig();
  act(() => useSettingsStore.getState().setSettings({ ordering: { currency } }));
  expect(config.current.basketConfig.currency).toBe(sign);
});

test.each([
  [['a.b', 'a.c', 'a.b'], { a: { b: 'false', c: 'true' } }],
  [['a', 'a.b'], { a: { b: 'true' } }],
  [['a.b', 'a'], { a: 'true' }],
  [['__proto__.polluted'], {}],
])('overrides of %j', (keys, features) => {
  const entries = keys.map((key, index) => ({ key, isEnabled: index < 2 }));
  expect(mapOverrides(entries)).toEqual(features);
  expect(Object('')).not.toHaveProperty('polluted');
});

test('an override that is a long text with many dots still lets the app start', () => {
  const key = 'Something pasted. '.repeat(20_000);
  expect(() => mapOverrides([{ key, isEnabled: true }])).not.toThrow();
});
