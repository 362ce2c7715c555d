import { createStaticNavigation } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { render, screen } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';

import { MemberContext, useMember } from '#/core/member/MemberProvider';
import { ScreenNames } from '#/core/ScreenNames';
import { DeletingAddressModal } from '#/screens/account/DeletingAddressModal';

import { pressTwice } from '../../../jest/pressTwice';

const deleteAddress = jest.fn();

function AddressBook({ children }: PropsWithChildren) {
  return <MemberContext value={{ ...useMember(), deleteAddress }}>{children}</MemberContext>;
}

const Navigation = createStaticNavigation(
  createNativeStackNavigator({
    screens: {
      [ScreenNames.deleteAddressModal]: {
        screen: DeletingAddressModal,
        initialParams: { address: { addressId: 'A1' } },
      },
    },
  }),
);

const defaultError = 'Unable to remove address. Please try again';

test.each<[string, () => Promise<string | undefined>, string]>([
  ['a deletion', async () => 'A1', 'Your address has been removed'],
  ['an answer that names no address', async () => undefined, defaultError],
  ['a failure in plain words', () => Promise.reject(new Error('Timeout')), defaultError],
  ['a failure without a text', () => Promise.reject(new Error('{"code":7}')), defaultError],
  [
    'a failure that names its text',
    () => Promise.reject(new Error('{"translationKey":"deleteAddress.notFound"}')),
    'We couldn’t find this address. It may have been removed already.',
  ],
])('%s shows the right text', async (_, answer, text) => {
  deleteAddress.mockReset().mockImplementation(answer);
  render(<Navigation />, { wrapper: AddressBook });
  pressTwice(screen.getByText('Delete'));
  expect(screen.queryAllByRole('button')).toEqual([]);

  expect(await screen.findByText(text)).toBeOnTheScreen();
  expect(screen.getByRole('button', { name: 'Back to my addresses' })).toBeOnTheScreen();
  expect(deleteAddress.mock.calls).toEqual([['A1']]);
});
