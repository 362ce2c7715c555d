import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Alert } from 'react-native';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { useFeatureFlagOverrideStore } from '#/core/config/features/featureFlagOverrideStore';
import { useFeaturesStore } from '#/core/config/features/featuresStore';
import { FeatureFlags } from '#/screens/developer/FeatureFlags';

import { syncedConfig } from '../../../jest/syncedConfig';

const features = {
  enableDiscountsInApp: 'true',
  discounts: { student: 'true', employee: 'true', blueLight: 'true' },
};

const flags = () =>
  useFeatureFlagOverrideStore
    .getState()
    .featureFlags.map(({ key, isEnabled }) => `${key} ${isEnabled ? 'on' : 'off'}`);

const type = (text: string) =>
  fireEvent.changeText(screen.getByTestId('FeatureFlag:AddText'), text);
const press = (id: string) => fireEvent.press(screen.getByTestId(`FeatureFlag:${id}`));
const suggestions = () => screen.queryAllByRole('menuitem').map((item) => item.props.testID);

let alert: jest.SpyInstance;

function open({ isProd = false } = {}) {
  alert = jest.spyOn(Alert, 'alert').mockReset();
  act(() => {
    useFeaturesStore.getState().setFeatures(features);
    useFeatureFlagOverrideStore.getState().deleteAll();
  });
  render(
    <ConfigContext value={{ ...syncedConfig({}, features), isProd }}>
      <FeatureFlags />
    </ConfigContext>,
  );
}

test('a flag is found by a part of its path, and no unknown one is added', () => {
  open();
  type('DIS');
  expect(suggestions()).toHaveLength(0);
  type('DISC');
  expect(suggestions()).toHaveLength(3);
  screen.getByText('+ 1 suggestions (Press here to clear)');
  type('dis');
  fireEvent.press(screen.getByText('discounts.blueLight'));
  expect(flags()).toEqual(['discounts.blueLight on']);
  expect(suggestions()).toHaveLength(0);

  // A record holds flags, but is none.
  type('discounts');
  press('AddButton');
  press('AddDisabledButton');
  expect(alert.mock.calls.map(([title]) => title)).toEqual(['Invalid feature', 'Invalid feature']);
  expect(flags()).toHaveLength(1);
  expect(screen.getByTestId('FeatureFlag:AddText').props.value).toBe('discounts');
});

test('each row changes its own flag, also after another has gone', () => {
  open();
  for (const key of ['discounts.student', 'discounts.employee', 'enableDiscountsInApp']) {
    type(key);
    press('AddButton');
  }
  press('DeleteOneButton:0');
  press('ToggleButton:0');
  expect(flags()).toEqual(['discounts.employee off', 'enableDiscountsInApp on']);
  fireEvent(screen.getByTestId('FeatureFlag:ToggleButton:1'), 'accessibilityAction', {
    nativeEvent: { actionName: 'delete' },
  });
  expect(flags()).toEqual(['discounts.employee off']);

  press('DeleteAllButton');
  expect(flags()).toHaveLength(1);
  const [, , [cancel, ok]] = alert.mock.lastCall;
  expect(cancel).toEqual({ text: 'Cancel', style: 'cancel' });
  act(() => ok.onPress());
  expect(flags()).toEqual([]);
});

test('production takes any text, and suggests none', () => {
  open({ isProd: true });
  type('discount');
  expect(suggestions()).toHaveLength(0);
  press('AddButton');
  expect(flags()).toEqual(['discount on']);
  expect(screen.queryByText('Add Disabled')).toBeNull();
});
