import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import type { ParamListBase } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { EnvUtils } from '#/core/config/EnvUtils';
import { ScreenNames } from '#/core/ScreenNames';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import {
  useRecentAddress,
  useRecentAddressStore,
} from '#/restaurants/addresses/recentAddressStore';

import { deliveryServices } from '../../../jest/deliveryServices';
import { openServices } from '../../../jest/openServices';

const Stack = createNativeStackNavigator();

const sandbox = openServices();

beforeEach(() => useRecentAddressStore.getState().reset());

function renderRecentAddress() {
  const Services = deliveryServices(sandbox);
  const navigation = createNavigationContainerRef<ParamListBase>();
  const wrapper = ({ children }: PropsWithChildren) => (
    <Services>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator>
          <Stack.Screen name="search">{() => children}</Stack.Screen>
          <Stack.Screen name={ScreenNames.userLocationDetails}>{() => null}</Stack.Screen>
        </Stack.Navigator>
      </NavigationContainer>
    </Services>
  );
  return { recent: renderHook(useRecentAddress, { wrapper }).result, navigation };
}

test('opens with a key that the settings hold as a number', () => {
  EnvUtils.updateSettings({ storage: { encryptionKeys: { recentAddresses: 20260112 } } });
  jest.isolateModules(() => void jest.requireActual('./recentAddressStore'));
});

test('keeps the last three addresses, each once', () => {
  // An earlier version of the app has stored its own limit.
  useRecentAddressStore.setState({ maxRecords: 1 });
  const { addRecentAddress, removeRecentAddressBySummaryLine } = useRecentAddressStore.getState();
  const listed = () =>
    useRecentAddressStore
      .getState()
      .recentAddresses.map(({ id, summaryline }) => [id, summaryline]);

  ['A', 'B', 'C', 'D', 'B'].forEach((summaryline) => addRecentAddress({ summaryline }));
  expect(listed()).toEqual([
    ['4', 'B'],
    ['3', 'D'],
    ['2', 'C'],
  ]);
  removeRecentAddressBySummaryLine('D');
  expect(listed()).toEqual([
    ['4', 'B'],
    ['2', 'C'],
  ]);
});

test.each([
  ['located', undefined],
  ['not located', { status: 500 }],
])('an address that is picked and %s goes to the map pin', async (_, answer) => {
  const { recent, navigation } = renderRecentAddress();
  const [first, second] = sandbox.control.world().addresses;
  act(() => {
    for (const address of [first, second]) {
      recent.current.addRecentAddress({ ...address, accurate: true });
    }
  });
  if (answer) sandbox.control.addFault({ path: '/dev/graphql/location', answer });

  await act(() => recent.current.onAddressSelection(recent.current.recentAddresses[1]));
  expect(navigation.getCurrentRoute()?.name).toBe(ScreenNames.userLocationDetails);
  expect(useFindRestaurantStore.getState()).toMatchObject({
    addressQuery: first.summaryline,
    selectedCustomerAddress: { summaryline: first.summaryline },
    userGeoLocation: { latitude: Number(first.latitude), longitude: Number(first.longitude) },
  });
  expect(recent.current.recentAddresses[0].summaryline).toBe(first.summaryline);
});

test('an address that nobody can locate has no place for a pin', async () => {
  const { recent, navigation } = renderRecentAddress();
  const nowhere = { addressline1: '1 Nowhere', summaryline: '1 Nowhere', accurate: true };
  expect(await act(() => recent.current.onAddressSelection(nowhere))).toBe(false);
  expect(navigation.getCurrentRoute()?.name).toBe('search');
});

test('of two addresses picked in a hurry the last one counts', async () => {
  const { recent } = renderRecentAddress();
  const [highStreet, , orchardRise] = sandbox.control
    .world()
    .addresses.map((address) => ({ ...address, accurate: true }));
  sandbox.control.addFault({ path: '/dev/graphql/location', delay: 100 });

  await act(() =>
    Promise.all([
      recent.current.onAddressSelection(highStreet),
      recent.current.onAddressSelection(orchardRise),
    ]),
  );
  expect(useFindRestaurantStore.getState().deliveryAddress).toEqual(orchardRise);
  expect(recent.current.recentAddresses).toHaveLength(1);
});
