import { createNavigationContainerRef, createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { MemberContext } from '#/core/member/MemberProvider';
import type { MemberAddress } from '#/core/member/memberTypes';
import { ScreenNames } from '#/core/ScreenNames';
import type { RouteParams } from '#/navigation/routeParams';
import { RecentOrdersContext, type useRecentOrders } from '#/orders/recent/RecentOrdersProvider';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { RecentOrdersScreen } from '#/screens/recents/RecentOrdersScreen';
import { closeModals } from '#/ui-kit/components/modals/openModals';

import { deliveryServices } from '../../../../jest/deliveryServices';
import { openServices } from '../../../../jest/openServices';
import { signIn } from '../../../../jest/signIn';

const TITLE = 'Save time on your next order by storing your address';

const createAddress = jest.fn();
const delivered = {
  number: '7',
  postcode: 'SA1 1AA',
  summaryline: '7 High Street, Swansea, SA1 1AA',
};

const sandbox = openServices();

beforeEach(async () => {
  await signIn(sandbox);
  useFindRestaurantStore.setState({ deliveryAddress: delivered });
  createAddress.mockReset().mockResolvedValue({ addressId: 'A9' });
});

/** Opens the tab with that address book; the function returned opens it as a paid delivery does. */
function open(addressBook: { addresses?: MemberAddress[]; isGettingAddresses?: boolean } = {}) {
  const Services = deliveryServices(sandbox, { allowAddressBook: 'true' });
  const navigation = createNavigationContainerRef<RouteParams>();
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({ screens: { [ScreenNames.recentOrders]: RecentOrdersScreen } }),
  );
  const orders = {
    activeOrders: [],
    pastOrders: [],
    refreshRecentOrders: async () => true,
  } as unknown as ReturnType<typeof useRecentOrders>;
  const member = { addresses: [], createAddress, ...addressBook };
  render(
    <Services>
      <MemberContext value={member as never}>
        <RecentOrdersContext value={orders}>
          <Navigation ref={navigation as never} />
        </RecentOrdersContext>
      </MemberContext>
    </Services>,
  );
  return () =>
    act(() => navigation.navigate(ScreenNames.recentOrders, { showSaveAddressModal: true }));
}

const button = (name: string) => screen.getByRole('button', { name });
const findPrompt = () => screen.findByText(TITLE);

test('the address of each delivery is offered, and saved once', async () => {
  const order = open();
  order();
  await findPrompt();
  const name = screen.getByTestId('SaveAddressSection:AddressNameInput');
  fireEvent.changeText(name, ' Th ');
  expect(screen.getByText('Must be at least 3 characters')).toBeOnTheScreen();
  fireEvent.changeText(name, ' The ');
  expect(name).toHaveDisplayValue(' The ');
  fireEvent.changeText(name, ' The Quillons House ');
  fireEvent.press(button('Save address'));
  fireEvent.press(button('Save address'));
  expect(await screen.findByText('Your address has been saved')).toBeOnTheScreen();
  expect(createAddress.mock.calls).toMatchObject([
    [
      {
        addressName: 'The Quillons House',
        number: '7',
        postCode: 'SA1 1AA',
        // The position of the street, as the look-up has no other.
        latitude: '51.6221',
        longitude: '-3.9429',
        metadata: { isBilling: false, isDelivery: true },
      },
    ],
  ]);
  fireEvent.press(button('Done'));

  createAddress.mockResolvedValue(undefined);
  order();
  await findPrompt();
  fireEvent.changeText(screen.getByTestId('SaveAddressSection:AddressNameInput'), 'Den');
  fireEvent.press(button('Save address'));
  expect(await screen.findByText('Unable to save address')).toBeOnTheScreen();
  act(closeModals);
  await waitFor(() => expect(screen.queryByText('Unable to save address')).toBeNull());
});

test.each([
  ['is saved already', { addresses: [{ number: '7', postCode: 'SA1 1AA' } as MemberAddress] }],
  ['may be saved already', { isGettingAddresses: true }],
])('an address that %s is not offered', async (_, addressBook) => {
  jest.useFakeTimers();
  open(addressBook)();
  await act(() => jest.advanceTimersByTimeAsync(2000));
  expect(screen.queryByText(TITLE)).toBeNull();
  jest.useRealTimers();
});
