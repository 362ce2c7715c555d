import { getUserCountryCode } from '#/core/market/country';
import type { MemberAddress } from '#/core/member/memberTypes';
import type { BillingAddress } from '#/payments/paymentTypes';
import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { CountryOptions, UnitedKingdomCountryOption } from '#/ui-kit/forms/schemas';

const IRELAND = '372';

/** The country that the app is in, for addresses that name none. */
export function getCountryOfApp(): BillingAddress['country'] {
  const ireland = CountryOptions.find(({ value }) => value === IRELAND);
  return (getUserCountryCode() === 'IE' && ireland) || UnitedKingdomCountryOption;
}

export function fromRecentAddress(address: CustomerAddress): Partial<BillingAddress> {
  return {
    addressLine1: address.addressline1,
    addressLine2: address.addressline2 || undefined,
    town: address.posttown || undefined,
    postcode: address.postcode,
    country: getCountryOfApp(),
  };
}

export function fromSavedAddress(address: MemberAddress): Partial<BillingAddress> {
  return {
    addressLine1: address.addressLine1 || undefined,
    addressLine2: address.addressLine2 || undefined,
    town: address.postTown || undefined,
    postcode: address.postCode || undefined,
    country: getCountryOfApp(),
  };
}
