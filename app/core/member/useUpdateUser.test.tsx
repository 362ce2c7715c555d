import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import type { Fault } from '../../../sandbox/control';
import { openServices } from '../../../jest/openServices';
import { signIn } from '../../../jest/signIn';
import { ConfigContext } from '#/core/config/ConfigProvider';
import type { Config } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { fetchUser } from '#/core/member/memberCalls';
import { userSlice } from '#/core/member/userSlice';
import { useUpdateUser } from '#/core/member/useUpdateUser';

const MEMBERS = '/dev/api/v1/members';
const sandbox = openServices();

const wrapper = ({ children }: PropsWithChildren) => (
  <ConfigContext value={{ enablePhoneVerification: true } as Config}>{children}</ConfigContext>
);
const openHook = () => renderHook(useUpdateUser, { wrapper }).result.current;

/** A member whose number has just been verified. */
async function signInToVerify() {
  const { members, phoneChecks } = sandbox.control.world();
  const [member] = members;
  member.user.isPhoneVerified = false;
  const phone = String(member.user.phone);
  phoneChecks[phone] = { sent: 1, triesLeft: 0, sessionId: 'session', isVerified: true };
  await signIn(sandbox, 0);
  return { member, phone };
}

test.each<[string, Partial<Fault>, string]>([
  ['whose answer is lost is saved', { drop: 'answer' }, 'saved'],
  ['that never arrives is not', { drop: 'request' }, '500.error'],
  ['that is refused is not', { answer: { status: 400, body: { message: 'no.way' } } }, 'no.way'],
])('a verified number %s', async (_, fault, end) => {
  const { phone } = await signInToVerify();
  const { updateUser } = openHook();
  sandbox.control.addFault({ path: MEMBERS, method: 'PUT', ...fault });
  const update = () => updateUser({ phone }, 'session').then(() => 'saved');
  expect(await act(() => update().catch(({ message }) => message))).toBe(end);
});

test.each([
  ['the record from before', (user: object) => user],
  ['an incomplete record', () => ({ externaluserid: 'M1001' })],
])('a verified number that is answered with %s counts at once', async (_, toAnswer) => {
  const { member, phone } = await signInToVerify();
  const user = toAnswer(member.user);
  const answer = { body: { user } };
  const release = sandbox.control.holdAnswer({ path: MEMBERS, method: 'PUT', answer });
  const { updateUser } = openHook();
  await act(async () => {
    const update = updateUser({ phone }, 'session');
    await waitFor(() => expect(sandbox.control.requests(MEMBERS)).toHaveLength(2));
    member.user = { ...member.user, isPhoneVerified: true };
    release();
    await update;
  });
  expect(userSlice.getUser(store.getState())).toEqual(member.user);
});

test('a late answer from before a save doesn’t take it back', async () => {
  const user = await signIn(sandbox);
  const { updateUser } = openHook();
  const release = sandbox.control.holdAnswer({ path: MEMBERS, answer: { body: { user } } });
  const late = fetchUser(user);
  await waitFor(() => expect(sandbox.control.requests(MEMBERS)).toHaveLength(1));
  await act(() => updateUser({ firstName: 'Alex' }));
  release();
  await act(() => late);
  expect(userSlice.getUser(store.getState())?.firstName).toBe('Alex');
});

test.each([
  ['goes along with a new name', 0, '+447700900123'],
  ['that is missing stays away', 2, undefined],
])('a number %s', async (_, position, mobileNumber) => {
  await signIn(sandbox, position);
  const { updateUser } = openHook();
  await act(() => updateUser({ firstName: 'Alex' }));
  const sent = sandbox.control.requests(MEMBERS).find(({ method }) => method === 'PUT');
  expect(sent?.body).toMatchObject({ firstName: 'Alex', phone: mobileNumber ?? null });
  expect(Object(sent?.body).mobileNumber).toBe(mobileNumber);
});
