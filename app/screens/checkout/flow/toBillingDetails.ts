import type { BillingAddress, BillingDetails } from '#/payments/paymentTypes';

/** What the bank is told of a new card's owner. */
export const toBillingDetails = (
  { addressLine1, addressLine2 = '', town, postcode, country }: BillingAddress,
  emailAddress = '',
): BillingDetails => ({
  ...{ emailAddress, addressLine1, addressLine2, town, postcode },
  countryCode: parseInt(country.value, 10),
});
