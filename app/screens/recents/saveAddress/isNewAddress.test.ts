import type { MemberAddress } from '#/core/member/memberTypes';
import { isNewAddress } from '#/screens/recents/saveAddress/isNewAddress';

const home = { number: '12', postCode: 'SA1 1AA', buildingName: '' } as MemberAddress;
const delivered = { number: '12', postcode: 'SA1 1AA', summaryline: 'Flat 2, 12 High Street' };

test.each<[string, object, MemberAddress[], boolean]>([
  ['the first one', delivered, [], true],
  ['a saved one, told in other words', delivered, [home], false],
  ['a saved one without a building', { ...delivered, buildingname: undefined }, [home], false],
  ['the house next door', { ...delivered, number: '14' }, [home], true],
  ['one of a named building', { ...delivered, buildingname: 'The Mill' }, [home], true],
  ['one too many', { ...delivered, number: '14' }, Array(20).fill(home), false],
])('%s', (_, address, saved, expected) => {
  expect(isNewAddress(address, saved)).toBe(expected);
});
