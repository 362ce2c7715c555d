import { useSettingsStore } from '#/core/config/settingsStore';
import { buildEnv } from '#/core/platform/app/buildEnv';
import { monitoring } from '#/core/platform/sdks/monitoring';
import { initialiseDataDog } from '#/startUp/initialiseDataDog';

jest.mock('#/core/platform/app/buildEnv', () => ({ buildEnv: jest.fn(() => '') }));

test.each([
  ['25', '50', 25],
  ['0', '50', 50],
  ['250', '50', 50],
  ['many', '', 100],
])('with the setting %s and the build’s %s it sends %d %% of sessions', async (...given) => {
  const [sessionSampleRate, ofBuild, expected] = given;
  const initialise = jest.spyOn(monitoring, 'initialise');
  jest.mocked(buildEnv).mockReturnValue(ofBuild);
  useSettingsStore.getState().setSettings({ dataDog: { sessionSampleRate } });
  await initialiseDataDog();
  expect(initialise.mock.lastCall?.[0].sessionSampleRate).toBe(expected);
});
