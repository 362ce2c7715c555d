import { act, renderHook } from '@testing-library/react-native';

import { useAppIsActive } from '#/core/device/useAppIsActive';
import { appState } from '#/core/platform/device/appState';

test('the app is active only while it is in front', () => {
  const current = jest.spyOn(appState, 'current').mockReturnValue('inactive');
  const onChange = jest.spyOn(appState, 'onChange').mockReturnValue(() => {});
  const { result } = renderHook(useAppIsActive);
  const [[notify]] = onChange.mock.calls;

  const states = (['active', 'inactive', 'active', 'background'] as const).map((state) => {
    current.mockReturnValue(state);
    act(() => notify(state));
    return result.current;
  });
  expect(states).toEqual([true, false, true, false]);
});
