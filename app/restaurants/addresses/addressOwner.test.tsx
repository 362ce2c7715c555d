import { renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { UserContext } from '#/core/member/UserProvider';
import { useAddressOwner } from '#/restaurants/addresses/addressOwner';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { useRecentAddressStore } from '#/restaurants/addresses/recentAddressStore';

/** Runs the app with one member after the other signed in; undefined is an expired session. */
function runApp(...members: (string | undefined)[]) {
  let user: { externaluserid: string } | null = null;
  const wrapper = ({ children }: PropsWithChildren) => (
    <UserContext value={{ user, fetchUser() {} }}>{children}</UserContext>
  );
  const { rerender, unmount } = renderHook(useAddressOwner, { wrapper });
  for (const externaluserid of members) {
    user = externaluserid ? { externaluserid } : null;
    rerender({});
  }
  unmount();
}

test('the addresses of a member, or of the guest that they were, are for nobody else', () => {
  const home = { summaryline: '12 High Street, Swansea' };
  useRecentAddressStore.getState().addRecentAddress(home);
  useFindRestaurantStore.setState({ selectedCustomerAddress: home, deliveryAddress: home });
  const known = () => [
    useRecentAddressStore.getState().recentAddresses.length,
    useFindRestaurantStore.getState().selectedCustomerAddress,
    useFindRestaurantStore.getState().deliveryAddress,
  ];

  runApp('M1', undefined);
  runApp('M1', undefined);
  expect(known()).toEqual([1, home, home]);
  runApp('M2');
  expect(known()).toEqual([0, null, null]);
});
