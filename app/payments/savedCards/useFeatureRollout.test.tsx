/*
 * Checks whom a gradual release lets in, by rendering the hook under the app's store, a
 * configuration and the user provider. Each row sets the flag, the percentage and the pattern,
 * signs a member in or out, and then compares both the hook's answer and what was logged.
 */
import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { ConfigContext } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { UserProvider } from '#/core/member/UserProvider';
import { userSlice } from '#/core/member/userSlice';
import { sdkCalls } from '#/core/platform/sdks/sdkCalls';
import { savedCardsRollout } from '#/payments/savedCards/savedCardsRollout';
import { useFeatureRollout } from '#/payments/savedCards/useFeatureRollout';

import { syncedConfig } from '../../../jest/syncedConfig';
import { createMembers } from '../../../sandbox/data/members';

const [{ user }] = createMembers();

// The address "abc" draws 0.7284.
test.each([
  ['a percentage above what the address draws', true, '0.75', '', 'abc', true],
  ['a percentage below it', true, '0.72', '', 'abc', false],
  ['everybody', true, '1', '', 'abc', true],
  ['everybody but a guest', true, '1', '', null, false],
  ['everybody but a member without an address', true, '1', '', '', false],
  ['a pattern that fits somewhere in the address', true, '0', 'b', 'abc', true],
  ['a pattern in other letters', true, '0', 'B', 'abc', false],
  ['a broken pattern, where the percentage decides', true, '0.75', '(', 'abc', true],
  ['a feature that is off', false, '1', 'b', 'abc', false],
])('lets in by %s', (_, isOn, percentage, emailRegex, email, isLetIn) => {
  // The list of recorded calls is shared by all rows, so it is emptied for the last check to see
  // this row's calls alone.
  sdkCalls.length = 0;
  // Null stands for a guest and '' for a member without an address. Both reach the hook's empty
  // e-mail, which is refused even at a percentage of 1.
  store.dispatch(email === null ? userSlice.logout() : userSlice.setUser({ ...user, email }));
  const config = syncedConfig(
    { savedCardsRollout: { percentage, emailRegex } },
    { enableSavedCards: String(isOn) },
  );
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <ConfigContext value={config}>
        <UserProvider>{children}</UserProvider>
      </ConfigContext>
    </Provider>
  );
  const { result } = renderHook(() => useFeatureRollout(savedCardsRollout), { wrapper });
  expect(result.current.isEnabled).toBe(isLetIn);
  // Only the broken pattern may log, and just once; the draw still decides that row, as 0.7284 is
  // below 0.75.
  expect(sdkCalls.map(({ details }) => details[0])).toEqual(
    emailRegex === '(' ? ["Invalid regex in setting 'savedCardsRolloutEmailRegex'"] : [],
  );
});
