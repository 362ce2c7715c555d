import { act } from '@testing-library/react-native/pure';

import { store } from '#/core/globalStore/store';
import { setTokens } from '#/core/member/sessionStorage';
import { userSlice } from '#/core/member/userSlice';

import type { SampleMember } from '../sandbox/data/members';
import type { Sandbox } from '../sandbox/sandbox';

/** Signs in a member of the sandbox; the changes are to the record that the phone keeps of them. */
export async function signIn(
  { control }: Sandbox,
  position = 0,
  changes: Partial<SampleMember['user']> = {},
) {
  const { user, token, permanentToken } = control.world().members[position];
  await setTokens({ token, permanentToken });
  act(() => void store.dispatch(userSlice.setUser({ ...user, ...changes })));
  return user;
}
