import { addressAutoComplete } from '#/core/platform/screen/addressAutoComplete';

/** The text fields of an address typed by hand, each with the field that follows it. */
export const ManualAddressFields = {
  addressName: {
    label: 'addressManualEntry.fieldNameAddressName',
    isRequired: true,
    next: 'houseNumber',
    input: { autoComplete: addressAutoComplete.none },
  },
  houseNumber: {
    label: 'addressManualEntry.fieldNameHouseNumber',
    isRequired: false,
    next: 'buildingName',
    input: { autoComplete: addressAutoComplete.none },
  },
  buildingName: {
    label: 'addressManualEntry.fieldNameBuildingName',
    isRequired: false,
    next: 'streetName',
    input: { autoComplete: addressAutoComplete.none },
  },
  streetName: {
    label: 'addressManualEntry.fieldNameStreetName',
    isRequired: true,
    next: 'town',
    // House, flat and street in one: phones and browsers know them as lines of any order.
    input: { autoComplete: 'street-address' },
  },
  town: {
    label: 'addressManualEntry.fieldNameTown',
    isRequired: true,
    next: 'county',
    input: { textContentType: 'addressCity', autoComplete: addressAutoComplete.town },
  },
  county: {
    label: 'addressManualEntry.fieldNameCounty',
    isRequired: true,
    next: 'postcode',
    input: { textContentType: 'addressState', autoComplete: addressAutoComplete.county },
  },
  postcode: {
    label: 'addressManualEntry.fieldNamePostCode',
    isRequired: true,
    next: undefined,
    input: {
      textContentType: 'postalCode',
      autoComplete: 'postal-code',
      autoCapitalize: 'characters',
      autoCorrect: false,
    },
  },
} as const;
