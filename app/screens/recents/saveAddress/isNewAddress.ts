import { MAX_ADDRESS_COUNT } from '#/core/member/maxAddressCount';
import type { MemberAddress } from '#/core/member/memberTypes';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';

/** The services leave a part out, send null or an empty text for what an address lacks. */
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
