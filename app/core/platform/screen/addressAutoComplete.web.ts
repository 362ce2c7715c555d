/** Names of address fields for browsers, which ignore those for phones. */
export const addressAutoComplete = {
  line1: 'address-line1',
  line2: 'address-line2',
  town: 'address-level2',
  county: 'address-level1',
  // Browsers put parts of an address even where it says "off", but never where a nickname belongs.
  none: 'nickname',
} as const;
