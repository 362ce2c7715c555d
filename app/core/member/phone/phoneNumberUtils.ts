/** The dialling codes that the app knows. The first one is the default. */
export const countryCodes = [
  { label: 'United Kingdom', value: '+44' },
  { label: 'Ireland', value: '+353' },
];

/** The pattern of a mobile number after each dialling code. */
const mobileNumbers: Record<string, RegExp> = { '+44': /^7\d{9}$/, '+353': /^8\d{8}$/ };

/** Blanks, and the unseen marks that iPhones copy along with a number of their contacts. */
const blanks = /[\s\u202A-\u202E\u2066-\u2069]/g;

/** A number as typed, pasted or filled in, without blanks, and with "+" for a leading "00". */
export const cleanPhoneNumber = (number: string) => number.replace(blanks, '').replace(/^00/, '+');

/** Such a number without the dialling code, which is chosen beside it. */
export function withoutDialingCode(dialingCode: string, number: string): string {
  const clean = cleanPhoneNumber(number);
  return clean.startsWith(dialingCode) ? clean.slice(dialingCode.length) : clean;
}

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
