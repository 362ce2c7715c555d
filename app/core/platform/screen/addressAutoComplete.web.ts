/** Browsers ignore the names that phones know. */
export const addressAutoComplete = {
  line1: 'address-line1',
  line2: 'address-line2',
  town: 'address-level2',
  county: 'address-level1',
} as const;
