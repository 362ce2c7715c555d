/** What the parts of an address are called where forms fill in by themselves. */
export const addressAutoComplete = {
  line1: 'street-address',
  line2: 'postal-address-extended',
  town: 'postal-address-locality',
  county: 'postal-address-region',
} as const;
