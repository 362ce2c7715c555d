import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { ConfigContext, useConfig } from '#/core/config/ConfigProvider';
import { MemberContext } from '#/core/member/MemberProvider';
import type { MemberAddress } from '#/core/member/memberTypes';
import { ScreenNames } from '#/core/ScreenNames';
import { delay } from '#/core/time/delay';
import { navigationRef } from '#/navigation/navigationRef';
import type { RouteParams } from '#/navigation/routeParams';
import { BillingAddressEntryScreen } from '#/screens/checkout/billing/BillingAddressEntryScreen';
import { BillingAddressSelectionScreen } from '#/screens/checkout/billing/BillingAddressSelectionScreen';
import { PaymentCardSelectionScreen } from '#/screens/checkout/cards/PaymentCardSelectionScreen';

import { openServices } from '../../../jest/openServices';
import { paymentServices } from '../../../jest/paymentServices';
import { pressTwice } from '../../../jest/pressTwice';
import { RoutePlaceholder } from '../../../jest/RoutePlaceholder';
import { signIn } from '../../../jest/signIn';

const Stack = createNativeStackNavigator<RouteParams>();
const onComplete = jest.fn();

const home: MemberAddress = {
  addressId: 'A1',
  addressName: 'Home',
  addressLine1: '8 Weaver Lane',
  postTown: 'Dublin',
  postCode: 'D02 ZZ99',
  metadata: {},
};
const withoutTown = { ...home, addressId: 'A2', addressName: 'Work', postTown: null };
const inSwansea: MemberAddress = {
  addressId: 'A3',
  addressName: 'Parents',
  addressLine1: 'Flat 2',
  addressLine2: '14 High Street',
  postTown: 'Swansea',
  postCode: 'SA1 1AA',
  metadata: {},
};
const typedByHand: MemberAddress = {
  addressId: 'A4',
  addressName: 'Mill',
  buildingName: 'Rose House',
  number: '12',
  street: 'Mill Lane',
  postTown: 'Lyon',
  postCode: '69001',
  metadata: { paymentCode: '250' },
};
const billingAddress = {
  addressLine1: '8 Weaver Lane',
  town: 'Dublin',
  postcode: 'D02 ZZ99',
  country: { value: '372' },
};

const sandbox = openServices();

function setCountry(countryCode: string) {
  const { appConfigurations, setAppConfiguration } = useAppConfigurationStore.getState();
  setAppConfiguration({ ...appConfigurations, countryCode });
}

beforeEach(async () => {
  onComplete.mockClear();
  await signIn(sandbox);
  setCountry('GB');
});

const addresses = [home, withoutTown, inSwansea, typedByHand];

function Checkout() {
  const config = useConfig();
  return (
    <ConfigContext value={{ ...config, allowAddressBook: true }}>
      <MemberContext value={{ addresses } as never}>
        <NavigationContainer ref={navigationRef}>
          <Stack.Navigator>
            <Stack.Screen name={ScreenNames.collectCheckout} component={RoutePlaceholder} />
            <Stack.Screen
              name={ScreenNames.paymentCardSelection}
              component={PaymentCardSelectionScreen}
            />
            <Stack.Screen
              name={ScreenNames.billingAddressSelection}
              component={BillingAddressSelectionScreen}
            />
            <Stack.Screen
              name={ScreenNames.billingAddressEntry}
              component={BillingAddressEntryScreen}
            />
          </Stack.Navigator>
        </NavigationContainer>
      </MemberContext>
    </ConfigContext>
  );
}

async function openCards() {
  render(<Checkout />, { wrapper: paymentServices(sandbox) });
  act(() => navigationRef.navigate(ScreenNames.paymentCardSelection, { onComplete }));
  await screen.findByText('**** 4242');
}

async function expectChoice(choice: object) {
  await waitFor(() =>
    expect(navigationRef.getRootState()?.routes).toMatchObject([
      { name: ScreenNames.collectCheckout },
    ]),
  );
  expect(onComplete.mock.calls).toMatchObject([[choice]]);
}

test('a saved card leads back to the checkout; an expired one can’t be chosen', async () => {
  await openCards();
  fireEvent.press(screen.getByText('**** 5100'));
  expect(onComplete).not.toHaveBeenCalled();
  pressTwice(screen.getByText('**** 4242'));
  await expectChoice({
    type: 'saved-card',
    savedCard: expect.objectContaining({ id: 'C1', cardToken: 'card-token-1' }),
  });
});

test.each([
  ['in Dublin', 'GB', 'HOME', billingAddress],
  [
    'in Swansea',
    'IE',
    'PARENTS',
    { addressLine1: 'Flat 2', addressLine2: '14 High Street', country: { value: '826' } },
  ],
  [
    'typed by hand',
    'GB',
    'MILL',
    { addressLine1: 'Rose House', addressLine2: '12 Mill Lane', country: { value: '250' } },
  ],
])('a known address %s goes with a new card as it is', async (_, appCountry, name, address) => {
  setCountry(appCountry);
  await openCards();
  fireEvent.press(screen.getByText('Add new payment card'));
  pressTwice(await screen.findByText(name));
  await expectChoice({ type: 'new-card', billingAddress: address });
});

test('an address that lacks something is completed first, then leads back to the checkout', async () => {
  await openCards();
  fireEvent.press(screen.getByText('Add new payment card'));
  fireEvent.press(await screen.findByText('WORK'));
  fireEvent.press(await screen.findByText('Continue'));
  expect(await screen.findByText('This is a required field')).toBeOnTheScreen();

  fireEvent.changeText(screen.getByLabelText('Town / City'), 'Dublin');
  // The country is still to be chosen.
  fireEvent(screen.getByLabelText('Postcode'), 'submitEditing');
  await act(() => delay(50));
  expect(onComplete).not.toHaveBeenCalled();
  pressTwice(await screen.findByText('Continue'));
  await expectChoice({ type: 'new-card', billingAddress });
});

test('a list that fails can be asked for again', async () => {
  const failure = { path: '/dev/graphql/payments', answer: { status: 500 } };
  sandbox.control.addFault(failure);
  render(<Checkout />, { wrapper: paymentServices(sandbox) });
  act(() => navigationRef.navigate(ScreenNames.paymentCardSelection, { onComplete }));
  fireEvent.press(await screen.findByText('Retry'));
  expect(await screen.findByText('**** 4242')).toBeOnTheScreen();
});
