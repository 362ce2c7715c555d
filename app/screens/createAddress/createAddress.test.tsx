import { createNavigationContainerRef, createStaticNavigation } from '@react-navigation/native';
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { MemberContext, useMember } from '#/core/member/MemberProvider';
import type { MemberAddress } from '#/core/member/memberTypes';
import { ScreenNames } from '#/core/ScreenNames';
import { delay } from '#/core/time/delay';
import { CreateAddressStack } from '#/navigation/stacks/CreateAddressStack';
import { AlertProvider, useAlert } from '#/providers/AlertProvider';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { testIds as field } from '#/screens/createAddress/AddressAutocomplete';
import { testIds as manual } from '#/screens/createAddress/ManualEntryScreen';
import { testIds as pin } from '#/screens/createAddress/MapPinLocationScreen';
import { Alert } from '#/ui-kit/components/modals/Alert';

import { deliveryServices } from '../../../jest/deliveryServices';
import { RoutePlaceholder } from '../../../jest/RoutePlaceholder';
import { openServices } from '../../../jest/openServices';

const createAddress = jest.fn();
const saved = { addressId: 'A9' } as MemberAddress;

const sandbox = openServices();

beforeEach(() => {
  useFindRestaurantStore.setState(useFindRestaurantStore.getInitialState());
  createAddress.mockReset().mockResolvedValue(saved);
});

/** Opens the flow over an address book. */
async function open(screenName: ScreenNames = ScreenNames.addressSearch) {
  const Services = deliveryServices(sandbox, { enableManualAddressEntry: 'true' });
  const navigation = createNavigationContainerRef<ParamListBase>();
  const Navigation = createStaticNavigation(
    createNativeStackNavigator({
      screens: {
        [ScreenNames.addressBook]: RoutePlaceholder,
        [ScreenNames.deliveryAddress]: RoutePlaceholder,
        [ScreenNames.createAddressStack]: {
          screen: CreateAddressStack,
          options: { headerShown: false },
        },
      },
    }),
  );
  function Member({ children }: PropsWithChildren) {
    return (
      <MemberContext value={{ ...useMember(), createAddress }}>
        {children}
        <Alert {...useAlert()} />
      </MemberContext>
    );
  }
  render(
    <AlertProvider>
      <Member>
        <Navigation ref={navigation as never} />
      </Member>
    </AlertProvider>,
    { wrapper: Services },
  );
  act(() => navigation.navigate(ScreenNames.createAddressStack, { screen: screenName }));
  return navigation;
}

/** Picks the first suggestion for a postcode until it has led to one address. */
async function lookUp(postcode: string) {
  const input = await screen.findByTestId(field.textInput);
  fireEvent(input, 'focus');
  fireEvent.changeText(input, postcode);
  fireEvent.press(await screen.findByText(/^High Street/));
  fireEvent.press(await screen.findByText(/^12 High Street/));
  return screen.findByTestId(pin.nameInput);
}

const orderGoesTo = () => {
  const { selectedCustomerAddress, userGeoLocation } = useFindRestaurantStore.getState();
  return { selectedCustomerAddress, userGeoLocation };
};

test('an address is looked up, pinned and saved, and the running order keeps its own', async () => {
  const order = {
    selectedCustomerAddress: { summaryline: '7 Orchard Rise' },
    userGeoLocation: { latitude: 51.6118, longitude: -3.9702 },
  };
  useFindRestaurantStore.setState({ ...order, selectedStore: { refid: 'R110' } as never });
  const navigation = await open();
  fireEvent.changeText(await lookUp('SA1 1AA'), '  Den ');

  const map = screen.getByTestId(pin.map);
  const move = (latitude: number) =>
    fireEvent(map, 'regionChange', { latitude, longitude: -3.9429 });
  // 222 metres away, then 111.
  move(51.6241);
  fireEvent.press(await screen.findByText('Got it'));
  fireEvent.press(screen.getByTestId(pin.submitButton));
  fireEvent.press(await screen.findByText('Got it'));
  expect(createAddress).not.toHaveBeenCalled();
  move(51.6231);
  fireEvent.press(screen.getByTestId(pin.submitButton));

  fireEvent.press(await screen.findByText('Start a delivery order'));
  expect(createAddress.mock.calls).toEqual([
    [
      expect.objectContaining({
        addressName: 'Den',
        street: 'High Street',
        postCode: 'SA1 1AA',
        latitude: '51.6231',
        longitude: '-3.9429',
        metadata: { isBilling: true, isDelivery: true },
      }),
    ],
  ]);
  expect(navigation.getCurrentRoute()).toMatchObject({
    name: ScreenNames.deliveryAddress,
    params: { addressId: 'A9' },
  });
  expect(orderGoesTo()).toEqual(order);
});

test('leaving without saving changes nothing about the order', async () => {
  const order = orderGoesTo();
  useFindRestaurantStore.setState({ selectedStore: { refid: 'R110' } as never });
  const navigation = await open();
  await lookUp('SA1 1AA');
  expect(orderGoesTo()).not.toEqual(order);
  act(() => navigation.navigate(ScreenNames.addressBook, undefined, { pop: true }));
  expect(orderGoesTo()).toEqual(order);
});

test('an address that nobody can locate is saved without a place', async () => {
  sandbox.control.addFault({ path: '/dev/graphql/location', answer: { status: 500 } });
  for (const address of sandbox.control.world().addresses) address.latitude = '0';
  const navigation = await open();
  fireEvent.changeText(await lookUp('SA1 1AA'), 'Den');
  expect(screen.queryByTestId(pin.map)).toBeNull();
  fireEvent.press(screen.getByTestId(pin.submitButton));
  await screen.findByText('Your address has been saved');
  expect(createAddress).toHaveBeenCalledWith(
    expect.objectContaining({ latitude: '0', longitude: '0' }),
  );

  // Going back must not lead to the pin, where the address could be saved once more.
  act(() => navigation.goBack());
  expect(navigation.getCurrentRoute()?.name).toBe(ScreenNames.addressBook);
});

test('an address that is not found can be typed by hand, for bills only', async () => {
  await open();
  const input = await screen.findByTestId(field.textInput);
  fireEvent(input, 'focus');
  fireEvent.changeText(input, 'Nowhere');
  await screen.findByText('No address found');
  fireEvent.press(screen.getByText("Can't find an address?"));

  fireEvent.press(await screen.findByTestId(manual.submit));
  await waitFor(() => expect(screen.getAllByText('This is a required field')).toHaveLength(5));
  const type = (name: keyof typeof manual, text: string) =>
    fireEvent.changeText(screen.getByTestId(manual[name]), text);
  type('addressName', ' ab ');
  await screen.findByText('Must be at least 3 characters');
  type('addressName', ' abc ');
  type('streetName', 'Quay Street ');
  type('town', 'Swansea');
  type('county', 'West Glamorgan');
  type('postcode', 'SA9 9ZZ');
  fireEvent.press(screen.getByTestId(manual.submit));

  await screen.findByText('Your address has been saved');
  expect(createAddress.mock.calls).toEqual([
    [
      {
        addressName: 'abc',
        street: 'Quay Street',
        postTown: 'Swansea',
        county: 'West Glamorgan',
        postCode: 'SA9 9ZZ',
        latitude: '0',
        longitude: '0',
        metadata: { isBilling: true, isDelivery: false, paymentCode: '826' },
      },
    ],
  ]);
  expect(screen.queryByText('Start a delivery order')).toBeNull();
});

test.each([
  ['is told', 'where it was typed', () => {}, 1],
  ['is not told', 'over the form', () => fireEvent.press(screen.getByText(/^Can't find/)), 0],
])('a look-up that fails %s %s', async (_, __, goOn, alerts) => {
  await open();
  const input = await screen.findByTestId(field.textInput);
  fireEvent(input, 'focus');
  fireEvent.changeText(input, 'Nowhere');
  await screen.findByText('No address found');

  sandbox.control.addFault({ path: '/dev/graphql/delivery', answer: { status: 500 } });
  fireEvent.changeText(input, 'Nowhere else');
  goOn();
  await waitFor(() => expect(sandbox.control.requests('/dev/graphql/delivery')).toHaveLength(2));
  await act(() => delay(300));
  expect(screen.queryAllByText('Whoops!')).toHaveLength(alerts);
});

const defaultError = 'Unable to save address. Please try again.';

test.each<[string, () => Promise<MemberAddress | undefined>, string]>([
  ['an answer without an address', async () => undefined, defaultError],
  ['a failure in plain words', () => Promise.reject(new Error('Timeout')), defaultError],
  [
    'a failure that names its text',
    () => Promise.reject(new Error('{"translationKey":"saveAddress.limitExceeded"}')),
    'You’ve saved the maximum number of addresses. Please delete one to add more.',
  ],
])('%s is told, and leads back to the address book', async (_, answer, text) => {
  createAddress.mockImplementation(answer);
  const navigation = await open(ScreenNames.saveAddressModal);
  expect(await screen.findByText(text)).toBeOnTheScreen();
  fireEvent.press(screen.getByText('Back to my addresses'));
  expect(navigation.getCurrentRoute()?.name).toBe(ScreenNames.addressBook);
  expect(createAddress).toHaveBeenCalledTimes(1);
});
