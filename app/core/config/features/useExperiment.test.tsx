import { act, renderHook, waitFor } from '@testing-library/react-native';

import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { ConfigProvider } from '#/core/config/ConfigProvider';
import { useExperimentsStore } from '#/core/config/features/experimentsStore';
import { useExperiment } from '#/core/config/features/useExperiment';
import { useSettingsStore } from '#/core/config/settingsStore';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { useFetchExperiments } from '#/startUp/useFetchExperiments';

import { openServices } from '../../../../jest/openServices';
import type { Fault } from '../../../../sandbox/control';

const PATH = '/dev/experiments.json';
const stored = { GB: { variables: { basket_cross_sell: { data: ['stored'] } } } };

const sandbox = openServices();

beforeEach(() => {
  sdkCalls.length = 0;
  useSettingsStore.getState().reset();
  useAppConfigurationStore.getState().reset();
  useExperimentsStore.getState().setExperimentData(stored);
});

const failures = () => sdkCalls.filter(({ operation }) => operation === 'addError');

test('takes the downloaded document in place of the stored one', async () => {
  renderHook(useFetchExperiments, { wrapper: ConfigProvider });
  const { experiments } = sandbox.control.world();
  await waitFor(() => expect(useExperimentsStore.getState().experimentData).not.toBe(stored));
  const { experimentData } = useExperimentsStore.getState();
  expect(Object.keys(experimentData)).toEqual(Object.keys(experiments));
  expect(failures()).toEqual([]);
});

const troubles: [string, Omit<Fault, 'path'>][] = [
  ['an error with a body', { answer: { status: 403, body: { message: 'Access denied' } } }],
  ['a list', { answer: { body: [] } }],
  ['a page', { answer: { body: '<html>' } }],
  ['no answer', { drop: 'request' }],
];
test.each(troubles)('%s leaves the stored document and is logged', async (_, fault) => {
  sandbox.control.addFault({ path: PATH, ...fault });
  renderHook(useFetchExperiments, { wrapper: ConfigProvider });
  await waitFor(() => expect(failures()).toHaveLength(1));
  expect(failures()[0].details[3]).toMatchObject({
    native: { custom_error_code: 'ExperimentsPayloadFailure' },
  });
  expect(useExperimentsStore.getState().experimentData).toBe(stored);
});

test('a reader gets its market’s lists, or empty lists if the document has none', () => {
  const crossSell = renderHook(() => useExperiment('basket_cross_sell')).result;
  expect(crossSell.current).toEqual({ data: ['stored'] });

  act(() => useAppConfigurationStore.getState().updatePartialAppConfig({ countryCode: 'IE' }));
  expect(crossSell.current).toEqual({ data: [] });

  const IE = { variables: { basket_cross_sell: { data: null } } };
  act(() => useExperimentsStore.getState().setExperimentData({ IE }));
  expect(crossSell.current).toEqual({ data: [] });
});
