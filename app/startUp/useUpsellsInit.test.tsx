import { act, renderHook, waitFor } from '@testing-library/react-native';

import { ConfigProvider } from '#/core/config/ConfigProvider';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { useUpsellsStore } from '#/menu/upsellRules';
import { useUpsellsInit } from '#/startUp/useUpsellsInit';

import { openServices } from '../../jest/openServices';

const PATH = '/dev/api/v1/util/upsells';

const sandbox = openServices();

beforeEach(() => void (sdkCalls.length = 0));

const codes = () =>
  sdkCalls.filter(({ operation }) => operation === 'addError').map(({ details }) => details[3]);

test('loads the rules each time they are turned on; a failure keeps the old ones', async () => {
  renderHook(useUpsellsInit, { wrapper: ConfigProvider });
  const { upsells } = sandbox.control.world();
  await waitFor(() => expect(useUpsellsStore.getState().upsells).toEqual(upsells));

  sandbox.control.addFault({ path: PATH, answer: { body: { message: 'Try later' } } });
  act(() => useFeaturesStore.getState().setFeatures({ upsells: 'false' }));
  act(() => useFeaturesStore.getState().setFeatures({ upsells: 'true' }));
  await waitFor(() =>
    expect(codes()).toMatchObject([{ native: { custom_error_code: 'UpsellsLoadRequestFail' } }]),
  );
  expect(useUpsellsStore.getState().upsells).toEqual(upsells);
});
