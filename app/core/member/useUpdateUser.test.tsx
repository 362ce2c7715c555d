import { act, renderHook } from '@testing-library/react-native';

import type { Fault } from '../../../sandbox/control';
import { openServices } from '../../../jest/openServices';
import { signIn } from '../../../jest/signIn';
import { useUpdateUser } from '#/core/member/useUpdateUser';

const sandbox = openServices();

test.each<[string, Partial<Fault>, string]>([
  ['whose answer is lost is saved', { drop: 'answer' }, 'saved'],
  ['that never arrives is not', { drop: 'request' }, '500.error'],
  ['that is refused is not', { answer: { status: 400, body: { message: 'no.way' } } }, 'no.way'],
])('a verified number %s', async (_, fault, end) => {
  const { members, phoneChecks } = sandbox.control.world();
  const { user } = members[0];
  user.isPhoneVerified = false;
  const phone = String(user.phone);
  phoneChecks[phone] = { sent: 1, triesLeft: 0, sessionId: 'session', isVerified: true };
  await signIn(sandbox, 0);
  const { updateUser } = renderHook(useUpdateUser).result.current;
  sandbox.control.addFault({ path: '/dev/api/v1/members', method: 'PUT', ...fault });
  const update = () => updateUser({ phone }, 'session').then(() => 'saved');
  expect(await act(() => update().catch(({ message }) => message))).toBe(end);
});
