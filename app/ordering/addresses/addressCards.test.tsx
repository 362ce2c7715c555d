import { fireEvent, render, screen } from '@testing-library/react-native';

import { ScreenNames } from '#/core/ScreenNames';
import { navigationRef } from '#/navigation/navigationRef';
import { AddressCard } from '#/ordering/addresses/AddressCard';
import { RecentAddressCard } from '#/ordering/addresses/RecentAddressCard';
import { OnScreen } from '#/stories/OnScreen';

const summaryLine = '2 Pier Road, Swansea, SA1 1AA';

test.each([
  ['home', 'HOME'],
  ['', 'ADDRESS'],
  [null, 'ADDRESS'],
])('a saved address named %p reads %s, and can be deleted', (addressName, title) => {
  const address = { addressId: 'A1', addressName, summaryLine, metadata: {} };
  render(
    <OnScreen container={navigationRef}>
      <AddressCard address={address} showDeleteText />
    </OnScreen>,
  );
  expect(screen.getByText(title)).toBeOnTheScreen();
  fireEvent.press(screen.getByRole('link', { name: 'Delete address' }));
  expect(navigationRef.getCurrentRoute()).toMatchObject({
    name: ScreenNames.deleteAddressModal,
    params: { address },
  });
});

test('an address that was typed by hand reads like any other', () => {
  const typed = { number: '2', street: 'Pier Road', postTown: 'Swansea', postCode: 'SA1 1AA' };
  render(
    <OnScreen>
      <AddressCard address={{ addressId: 'A1', summaryLine: null, ...typed, metadata: {} }} />
    </OnScreen>,
  );
  expect(screen.getByText(summaryLine)).toBeOnTheScreen();
});

test('a recent address is chosen or deleted, never both', () => {
  const onPress = jest.fn();
  const onDelete = jest.fn();
  const address = { summaryline: summaryLine };
  render(<RecentAddressCard address={address} onPress={onPress} onDelete={onDelete} />);

  fireEvent.press(screen.getByRole('button', { name: 'Delete address' }));
  expect(onDelete).toHaveBeenCalledWith(summaryLine);
  expect(onPress).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('menuitem'));
  expect(onPress).toHaveBeenCalledTimes(1);
});
