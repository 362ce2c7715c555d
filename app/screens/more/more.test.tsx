import { NetInfoStateType } from '@react-native-community/netinfo';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { AppWrapper } from '#/AppWrapper';
import { store } from '#/core/globalStore/store';
import { beginSession } from '#/core/member/beginSession';
import { fetchUser } from '#/core/member/memberCalls';
import { userSlice } from '#/core/member/userSlice';
import { network } from '#/core/platform/device/network';
import { secureStorage } from '#/core/platform/storage/secureStorage';
import { ScreenNames } from '#/core/ScreenNames';
import { useQrCodeStore } from '#/loyalty/qrCodeStore';
import { navigationRef } from '#/navigation/navigationRef';
import { setOnboardingComplete } from '#/navigation/onboardingFlag';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { useRecentSearchesStore } from '#/restaurants/search/recentSearchesStore';

import { openServices } from '../../../jest/openServices';

const sandbox = openServices();

beforeAll(async () => {
  await setOnboardingComplete();
  jest.spyOn(network, 'onChange').mockImplementation((listen) => {
    const isOnline = { isConnected: true, isInternetReachable: true };
    listen({ type: NetInfoStateType.other, details: null, ...isOnline });
    return () => {};
  });
});

const press = async (id: string) => fireEvent.press(await screen.findByTestId(id));
const route = () => navigationRef.getCurrentRoute()?.name;

test('a member changes the account, and signs out only when the phone forgets the session', async () => {
  const member = sandbox.control.world().members[0];
  const { token, permanentToken, user } = member;
  await beginSession({ token, permanentToken }, user);
  render(<AppWrapper />);
  await waitFor(() => expect(navigationRef.isReady()).toBe(true));
  fireEvent.press(await screen.findByText('More'));

  await press('ListItem:YourAccount');
  fireEvent.changeText(await screen.findByTestId('TextInput:FirstName'), 'Robyn ');
  const changedElsewhere = { optIn: !user.optIn, phone: '+447700900999' };
  member.user = { ...user, ...changedElsewhere };
  sandbox.control.addFault({ path: '/dev/api/v1/members', method: 'PUT', answer: { status: 500 } });
  await press('Button:SaveButton');
  fireEvent.press(await screen.findByText('Ok'));
  await press('Button:SaveButton');
  await waitFor(() => expect(screen.queryByTestId('Button:SaveButton')).not.toBeOnTheScreen());
  expect(member.user).toMatchObject({ firstName: 'Robyn', ...changedElsewhere });
  // Changed on another phone since.
  member.user.firstName = 'Rob';
  await act(() => fetchUser(user));
  expect(screen.getByTestId('TextInput:FirstName').props.value).toBe('Rob');
  expect(screen.queryByTestId('Button:SaveButton')).toBeNull();
  act(() => navigationRef.goBack());

  const qrCodeData = { userId: user.externaluserid, qrCode: '1', id: 1, timestamp: Date.now() };
  act(() => useQrCodeStore.setState({ qrCodeData }));
  useRecentSearchesStore.getState().addRecentSearch('Swansea');
  useFindRestaurantStore.getState().setAddressQuery('SA1 1AA');
  const remove = jest.spyOn(secureStorage, 'remove').mockRejectedValueOnce(new Error('Locked'));
  await press('ListItem:SignOut');
  fireEvent.press(await screen.findByText('Ok'));
  expect(userSlice.getUser(store.getState())).not.toBeNull();
  remove.mockRestore();

  const selectedCustomerAddress = { summaryline: '12 High Street, Swansea' };
  act(() => useFindRestaurantStore.setState({ selectedCustomerAddress }));
  await press('ListItem:SignOut');
  await waitFor(() => expect(userSlice.getUser(store.getState())).toBeNull());
  await waitFor(() => expect(screen.queryByTestId('ListItem:SignOut')).not.toBeOnTheScreen());
  expect(route()).toBe(ScreenNames.more);
  expect(useQrCodeStore.getState().qrCodeData).toBeNull();
  expect(useRecentSearchesStore.getState().recentSearches).toEqual([]);
  expect(useFindRestaurantStore.getState().addressQuery).toBe('');
  expect(useFindRestaurantStore.getState().selectedCustomerAddress).toBeNull();

  await press('ListItem:YourAccount');
  await waitFor(() => expect(route()).toBe(ScreenNames.signUp));
});
