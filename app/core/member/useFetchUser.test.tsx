import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';

import { store } from '#/core/globalStore/store';
import { useFetchUser } from '#/core/member/useFetchUser';
import { UserProvider } from '#/core/member/UserProvider';
import { userSlice } from '#/core/member/userSlice';

import { openServices } from '../../../jest/openServices';
import { signIn } from '../../../jest/signIn';

const MEMBERS = '/dev/api/v1/members';
/** A name that only the stored record has, so that the service's answer is recognisable. */
const asStored = { firstName: 'As stored' };

const sandbox = openServices();

afterEach(() => void act(() => void store.dispatch(userSlice.logout())));

function renderMember() {
  const wrapper = ({ children }: PropsWithChildren) => (
    <Provider store={store}>
      <UserProvider>{children}</UserProvider>
    </Provider>
  );
  return renderHook(useFetchUser, { wrapper }).result;
}

test('loads the member at first and at each refresh, never twice at a time', async () => {
  const { firstName } = await signIn(sandbox, 0, asStored);
  const member = renderMember();
  await waitFor(() => expect(member.current.user?.firstName).toBe(firstName));

  const { length } = sandbox.control.requests(MEMBERS);
  await act(() => Promise.all([member.current.refresh(), member.current.refresh()]));
  expect(sandbox.control.requests(MEMBERS)).toHaveLength(length + 1);
});

test.each([
  ['nobody', () => act(() => void store.dispatch(userSlice.logout()))],
  ['the next member', () => signIn(sandbox, 1, asStored)],
])('a late answer leaves %s signed in', async (_, change) => {
  await signIn(sandbox, 0, asStored);
  sandbox.control.addFault({ path: MEMBERS, delay: 100 });
  const member = renderMember();
  await waitFor(() => expect(sandbox.control.requests(MEMBERS)).toHaveLength(1));

  await change();
  const after = userSlice.getUser(store.getState());
  await waitFor(() => expect(member.current.isLoading).toBe(false));
  expect(userSlice.getUser(store.getState())).toBe(after);
});

test('a refused or unanswered refresh keeps the member and lets the next one run', async () => {
  await signIn(sandbox, 0, asStored);
  sandbox.control.addFault({ path: MEMBERS, drop: 'request' });
  const member = renderMember();
  await waitFor(() => expect(member.current.error).toBeDefined());
  expect(member.current.user?.firstName).toBe('As stored');

  await act(() => member.current.refresh());
  expect(member.current.user?.firstName).not.toBe('As stored');
});
