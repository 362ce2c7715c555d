/** The dialling codes that the app knows. The first one is the default. */
export const countryCodes = [
  { label: 'United Kingdom', value: '+44' },
  { label: 'Ireland', value: '+353' },
];

/** The pattern of a mobile number after each dialling code. */
const mobileNumbers: Record<string, RegExp> = { '+44': /^7\d{9}$/, '+353': /^8\d{8}$/ };

const withoutZero = (number: string) => number.replace(/^0/, '');

/** The full number, as the services know it. */
export function parseMobilePhoneNumber(dialingCode: string, number: string): string {
  return dialingCode + withoutZero(number);
}

export function isValidMobilePhoneNumber(dialingCode: string, number: string): boolean {
  return mobileNumbers[dialingCode]?.test(withoutZero(number)) ?? false;
}

export function separateCountryCodeAndNumber(fullNumber?: string | null) {
  const number = fullNumber ?? '';
  const country = countryCodes.find(({ value }) => number.startsWith(value));
  return {
    dialingCode: country?.value ?? '',
    dialingCodeName: country?.label ?? '',
    phoneNumber: number.slice(country?.value.length ?? 0),
  };
}
