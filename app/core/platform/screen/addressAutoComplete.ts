/** Names of address fields that let phones fill them in automatically. */
export const addressAutoComplete = {
  line1: 'street-address',
  line2: 'postal-address-extended',
  town: 'postal-address-locality',
  county: 'postal-address-region',
  none: 'off',
} as const;
