import { act, renderHook, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { store } from '#/core/globalStore/store';
import { MemberProvider, useMember } from '#/core/member/MemberProvider';
import { readAddresses } from '#/core/member/savedAddresses';
import { userSlice } from '#/core/member/userSlice';

import { MemberApp } from '../../../jest/MemberApp';
import { openServices } from '../../../jest/openServices';
import { signIn } from '../../../jest/signIn';

const PATH = '/dev/graphql/member';

const sandbox = openServices();

afterEach(() => void store.dispatch(userSlice.logout()));

function Providers({ children }: PropsWithChildren) {
  return (
    <MemberApp>
      <MemberProvider>{children}</MemberProvider>
    </MemberApp>
  );
}

const renderMember = () => renderHook(useMember, { wrapper: Providers });

const operations = () =>
  sandbox.control.requests(PATH).map(({ body }) => String(Object(body).operationName));

test('keeps the address book in step with its changes', async () => {
  await signIn(sandbox);
  const { result } = renderMember();
  await waitFor(() => expect(result.current.addresses.length).toBeGreaterThan(0));
  const before = result.current.addresses.length;

  const created = await act(() =>
    result.current.createAddress({ addressName: 'Den', metadata: { isBilling: true } }),
  );
  const id = created?.addressId ?? '';
  const den = () => result.current.addresses.find(({ addressId }) => addressId === id);
  expect(den()).toMatchObject({ addressName: 'Den' });

  await act(() => result.current.setAsDelivery(id));
  expect(den()?.metadata).toEqual({ isBilling: true, isDelivery: true });

  expect(await act(() => result.current.deleteAddress(id))).toBe(id);
  // As an address that another phone has deleted.
  expect(await act(() => result.current.deleteAddress(id))).toBe(id);
  expect(result.current.addresses).toHaveLength(before);

  // `expect` stands inside `act`, as `rejects` doesn't check the promise that `act` returns.
  await act(() =>
    expect(result.current.setAsBilling(id)).rejects.toThrow("Address doesn't exist in user list"),
  );
  expect(operations().filter((name) => name === 'updateAddress')).toHaveLength(1);
});

test('an address is saved though the address book then fails to load', async () => {
  await signIn(sandbox);
  const { result } = renderMember();
  await waitFor(() => expect(result.current.addresses).not.toEqual([]));
  const before = result.current.addresses;

  const answer = { status: 400 };
  sandbox.control.addFault({ path: PATH, operation: 'getAddresses', answer });
  const created = await act(() => result.current.createAddress({ metadata: {} }));
  expect(created?.addressId).toBeDefined();
  expect(result.current.createAddressError).toBeUndefined();
  expect(result.current.getAddressesError).toBeDefined();
  expect(result.current.addresses).toEqual(before);
});

test.each([
  ['whose answer is lost is saved', 'answer', 'Den'],
  ['that never arrives is not', 'request', undefined],
] as const)('a new address %s', async (_, drop, saved) => {
  await signIn(sandbox);
  const { result } = renderMember();
  await waitFor(() => expect(result.current.addresses).not.toEqual([]));

  sandbox.control.addFault({ path: PATH, operation: 'createAddress', drop });
  const create = () => result.current.createAddress({ addressName: 'Den', metadata: {} });
  const address = await act(() => create().catch(() => undefined));
  const inBook = result.current.addresses.find(({ addressName }) => addressName === 'Den');
  expect([address?.addressName, inBook?.addressName]).toEqual([saved, saved]);
  expect(operations().filter((name) => name === 'createAddress')).toHaveLength(1);
});

test('what failed for one member does not show to the next', async () => {
  await signIn(sandbox);
  const { result } = renderMember();
  await waitFor(() => expect(result.current.addresses).not.toEqual([]));
  const [{ addressId }] = result.current.addresses;
  sandbox.control.addFault({ path: PATH, operation: 'deleteAddress', answer: { status: 400 } });
  await act(() => expect(result.current.deleteAddress(addressId)).rejects.toThrow());
  expect(result.current.deleteAddressError).toBeDefined();

  act(() => void store.dispatch(userSlice.logout()));
  expect(result.current.deleteAddressError).toBeUndefined();
});

test('shows the profile that the service pushes, and only to its member', async () => {
  const { externaluserid: userId } = await signIn(sandbox);
  const { result } = renderMember();
  await waitFor(() => expect(result.current.profile).toBeDefined());

  const payload = { createdDate: null, updatedDate: 'now', orderChannelHistory: { Kiosk: 99 } };
  await waitFor(() => {
    sandbox.control.publish('member', 'memberProfileUpdated', { userId, payload });
    expect(result.current.profile?.updatedDate).toBe('now');
  });
  await act(() => result.current.refetchProfile());
  expect(result.current.profile?.orderChannelHistory?.Kiosk).toBe(99);

  act(() => void store.dispatch(userSlice.logout()));
  expect(result.current.profile).toBeUndefined();
  await signIn(sandbox, 1);
  await waitFor(() => expect(result.current.profile).toBeDefined());
  expect(result.current.profile?.updatedDate).not.toBe('now');
});

test('an unconfirmed member can only ask whether an e-mail address is taken', async () => {
  const unconfirmed = sandbox.control.world().members.findIndex(({ user }) => !user.checkEmail);
  const { email } = await signIn(sandbox, unconfirmed);
  const { result } = renderMember();

  expect(await act(() => result.current.checkEmailExists(email))).toBe(true);
  expect(await act(() => result.current.checkEmailExists('nobody@example.test'))).toBe(false);
  sandbox.control.addFault({ path: PATH, answer: { status: 400 } });
  expect(await act(() => result.current.checkEmailExists(email))).toBe(false);

  expect(new Set(operations())).toEqual(new Set(['EmailExists']));
  expect(result.current).toMatchObject({ addresses: [], profile: undefined });
});

test.each([
  ['numbers', [3, undefined, 7], [7, 3, undefined]],
  ['numbers as texts', ['3', null, '20'], ['20', '3', null]],
  ['dates', ['2025-01-31', '', '2026-01-01T10:00:00Z'], ['2026-01-01T10:00:00Z', '2025-01-31', '']],
])('lists the newest address first by %s', (_, dates, sorted) => {
  const addresses = dates.map((createDate, id) => ({ addressId: String(id), createDate }));
  expect(readAddresses(addresses).map(({ createDate }) => createDate)).toEqual(sorted);
});

test.each([
  [null, {}],
  ['', {}],
  ['{"isBilling":true}', { isBilling: true }],
  ['{"isBilling"', {}],
  ['[]', {}],
])('reads the metadata %j', (metadata, read) => {
  expect(readAddresses([{ addressId: '1', metadata }])[0].metadata).toEqual(read);
});
