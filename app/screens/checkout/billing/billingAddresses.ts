import { getUserCountryCode } from '#/core/market/country';
import type { MemberAddress } from '#/core/member/memberTypes';
import type { BillingAddress } from '#/payments/paymentTypes';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { CountryOptions, UnitedKingdomCountryOption } from '#/ui-kit/forms/schemas';

const ireland: BillingAddress['country'] = { label: 'Ireland', value: '372' };

/** An Irish postcode. None of the United Kingdom has a single letter and seven characters. */
const eircode = /^[a-z]\d[\dw]\s*[a-z\d]{4}$/i;

/** The country that the app is in, for addresses that are still to be typed. */
export const getCountryOfApp = () =>
  getUserCountryCode() === 'IE' ? ireland : UnitedKingdomCountryOption;

function getCountryOf(postcode: string | null | undefined) {
  if (!postcode) return getCountryOfApp();
  return eircode.test(postcode) ? ireland : UnitedKingdomCountryOption;
}

/** An address that was typed by hand has no lines. */
function getLines({ addressLine1, addressLine2, buildingName, number, street }: MemberAddress) {
  if (addressLine1) return [addressLine1, addressLine2];
  const house = [number, street].filter((part) => part?.trim()).join(' ');
  return [buildingName, house].filter((line) => line?.trim());
}

export function fromRecentAddress(address: CustomerAddress): Partial<BillingAddress> {
  return {
    addressLine1: address.addressline1,
    addressLine2: address.addressline2 || undefined,
    town: address.posttown || undefined,
    postcode: address.postcode,
    country: getCountryOf(address.postcode),
  };
}

export function fromSavedAddress(address: MemberAddress): Partial<BillingAddress> {
  const [addressLine1, addressLine2] = getLines(address);
  // The customer has named the country of an address that was typed by hand.
  const named = CountryOptions.find(({ value }) => value === address.metadata.paymentCode);
  return {
    addressLine1: addressLine1 || undefined,
    addressLine2: addressLine2 || undefined,
    town: address.postTown || undefined,
    postcode: address.postCode || undefined,
    country: named ?? getCountryOf(address.postCode),
  };
}
