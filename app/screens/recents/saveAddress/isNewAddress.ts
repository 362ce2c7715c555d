import { MAX_ADDRESS_COUNT } from '#/core/member/maxAddressCount';
import type { MemberAddress } from '#/core/member/memberTypes';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';

/** For a missing part of an address, the services send nothing, null or an empty text. */
const isSame = (a?: string | null, b?: string | null) => (a || '') === (b || '');

/** Whether an address is worth adding to the address book, which may be full. */
export function isNewAddress(
  { number, postcode, buildingname }: CustomerAddress,
  saved: MemberAddress[],
): boolean {
  return (
    saved.length < MAX_ADDRESS_COUNT &&
    !saved.some(
      (address) =>
        isSame(address.number, number) &&
        isSame(address.postCode, postcode) &&
        isSame(address.buildingName, buildingname),
    )
  );
}
