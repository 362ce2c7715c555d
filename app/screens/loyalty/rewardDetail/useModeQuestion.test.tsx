import { act, renderHook } from '@testing-library/react-native';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { useResetToTakeAway } from '#/navigation/tabs/useResetToTakeAway';
import { NetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import { useModeQuestion } from '#/screens/loyalty/rewardDetail/useModeQuestion';

import { syncedConfig } from '../../../../jest/syncedConfig';

jest.mock('#/navigation/tabs/useResetToTakeAway', () => ({ useResetToTakeAway: jest.fn() }));
jest.mock('#/navigation/tabs/useTabOrderNavigate', () => ({ useTabOrderNavigate: () => ({}) }));
jest.mock('#/ordering/useRestaurantNotices', () => ({ useRestaurantNotices: () => ({}) }));
jest.mock('#/restaurants/addresses/useFindDeliveryAddressAndStore', () => ({
  useFindDeliveryAddressAndStore: () => ({}),
}));

/** The question whether to change to collection, and what may follow it. */
function ask(enableMenuStateSaving: string) {
  const resetToTakeAway = jest.fn(async () => true);
  jest.mocked(useResetToTakeAway).mockReturnValue(resetToTakeAway);
  const [redeem, showNoConnectionAlert] = [jest.fn(), jest.fn(async () => {})];
  const connection = { isConnected: false, checkIfIsConnected: () => false, showNoConnectionAlert };
  const { result } = renderHook(() => useModeQuestion(redeem), {
    wrapper: ({ children }) => (
      <ConfigContext value={syncedConfig({}, { enableMenuStateSaving })}>
        <NetworkConnectionContext value={connection}>{children}</NetworkConnectionContext>
      </ConfigContext>
    ),
  });
  act(() => result.current.ask('changeToCollect'));
  return { result, resetToTakeAway, redeem, showNoConnectionAlert };
}

test.each([
  ['a menu that has to be loaded leaves the basket as it is', 'false', false],
  ['a menu that is there already is changed to', 'true', true],
])('without a connection, %s', async (_, enableMenuStateSaving, isChanged) => {
  const { result, resetToTakeAway, redeem, showNoConnectionAlert } = ask(enableMenuStateSaving);
  await act(async () => result.current.modeQuestion.onChange());
  act(() => result.current.modeQuestion.onModalHide());
  expect(resetToTakeAway).toHaveBeenCalledTimes(isChanged ? 1 : 0);
  expect(redeem).toHaveBeenCalledTimes(isChanged ? 1 : 0);
  expect(showNoConnectionAlert).toHaveBeenCalledTimes(isChanged ? 0 : 1);
});

test('a change to collection doesn’t lead away from the page of a link that came meanwhile', async () => {
  const { result, redeem } = ask('true');
  await act(async () => {
    const changing = result.current.modeQuestion.onChange();
    result.current.modeQuestion.onLinkOpen();
    await changing;
  });
  // Called at the latest when the reward's own page closes.
  act(() => result.current.modeQuestion.onModalHide());
  expect(redeem).not.toHaveBeenCalled();
});
