import { zodResolver } from '@hookform/resolvers/zod';
import { act, renderHook } from '@testing-library/react-native';
import { useForm } from 'react-hook-form';

import { monitoring } from '#/core/platform/sdks/monitoring';
import {
  CountryOptions,
  generateBillingDetailsSchema,
  generateDeliveryCheckoutSchema,
  generateEmailSchema,
  generateNameSchema,
  generatePhoneSchema,
  UnitedKingdomCountryOption,
  type DeliveryCheckoutFormValues,
} from '#/ui-kit/forms/schemas';

type Schema = { safeParse: (value: unknown) => Result };
type Result =
  | { success: true; data: unknown }
  | { success: false; error: { issues: { path: PropertyKey[]; message: string }[] } };

/** The cleaned value of an entry, or the message that the customer reads. */
function read(schema: Schema, entry: unknown) {
  const result = schema.safeParse(entry);
  return result.success ? result.data : `! ${result.error.issues[0]?.message}`;
}

/** The names of the invalid fields. */
function failingFields(schema: Schema, values: unknown) {
  const result = schema.safeParse(values);
  return result.success ? [] : result.error.issues.map(({ path }) => path.join('.'));
}

const required = '! This is a required field';
const invalidEmail = '! Please enter a valid email address';
const invalidMobile = expect.stringContaining('+447');

test.each([
  ['07123 456 789', '07123456789'],
  ['+447123456789', '+447123456789'],
  ['\u202A0044 7123 456789\u202C', '+447123456789'],
  ['+4407123456789', invalidMobile],
  ['7123456789', invalidMobile],
  ['0712345678', invalidMobile],
  ['071234567890', invalidMobile],
  ['', required],
  [undefined, required],
])('a mobile number %p', (entry, expected) => {
  expect(read(generatePhoneSchema(true), entry)).toEqual(expected);
});

test('any phone number is valid unless it is blank', () => {
  expect(read(generatePhoneSchema(), '020 7946 0000')).toBe('02079460000');
  expect(read(generatePhoneSchema(), '   ')).toBe(required);
});

test.each([
  [' Sam@Example.COM ', 'sam@example.com'],
  ['', invalidEmail],
  ['sam@example', invalidEmail],
  [undefined, required],
])('an e-mail address %p', (entry, expected) => {
  expect(read(generateEmailSchema(), entry)).toBe(expected);
});

test.each([
  [' Jo ', '', 'Jo'],
  [' J ', '', '! Must be at least 2 characters'],
  ['x'.repeat(151), '', '! Must be at most 150 characters'],
  ['R2-D2', '^[a-zA-Z ]+$', expect.stringContaining('! Must start with a letter')],
])('a name %p under the pattern %p', (entry, pattern, expected) => {
  expect(read(generateNameSchema(pattern), entry)).toEqual(expected);
});

test('a broken name pattern is reported once, and all names are valid', () => {
  const addError = jest.spyOn(monitoring, 'addError');
  generateNameSchema('[a-');
  expect(read(generateNameSchema('[a-'), 'Sam')).toBe('Sam');
  expect(addError).toHaveBeenCalledTimes(1);
});

const home = {
  addressLine1: '1 High Street',
  addressLine2: null,
  town: 'Leeds',
  postcode: 'LS1 4AP',
  country: UnitedKingdomCountryOption,
};

test.each<[string, object, string[]]>([
  ['as it was saved', {}, []],
  ['without a second line', { addressLine2: undefined }, []],
  ['with fifteen digits', { addressLine1: '1234 5678 9012 345' }, []],
  ['with a card number', { addressLine1: '1234 5678 9012 3456' }, ['addressLine1']],
  ['with code', { addressLine2: '<b>', town: 'a\\b' }, ['addressLine2', 'town']],
  ['with an odd postcode', { postcode: 'LS1_4AP' }, ['postcode']],
  ['with a blank for a town', { town: ' ' }, ['town']],
  ['without a country', { country: undefined }, ['country']],
  ['with an empty country', { country: {}, town: '' }, ['town', 'country.value', 'country.label']],
])('a billing address %s', (_, changes, expected) => {
  expect(failingFields(generateBillingDetailsSchema(), { ...home, ...changes })).toEqual(expected);
});

const delivery: DeliveryCheckoutFormValues = {
  paymentMethod: { type: 'Card' },
  firstName: 'Sam',
  lastName: 'Lee',
  contactNumber: '07123456789',
};
const unverified = { otpEnabled: true, contactNumberVerified: false, otpSkipped: false };

test.each([
  ['no word on skipping', delivery],
  ['a claim to have skipped', { ...delivery, skipped: true }],
])('an unverified phone number is an error: %s', (_, values) => {
  expect(failingFields(generateDeliveryCheckoutSchema(unverified), values)).toEqual(['skipped']);
});

test.each([
  ['an unverified phone', unverified, 0],
  ['a verified phone', { ...unverified, contactNumberVerified: true }, 1],
])(
  'the pay button with %s, in a form that knows nothing of skipping',
  async (_, rules, payments) => {
    const pay = jest.fn();
    const resolver = zodResolver(generateDeliveryCheckoutSchema(rules));
    const { result } = renderHook(() => useForm({ resolver, defaultValues: delivery }));
    await act(() => result.current.handleSubmit(pay)());
    expect(pay).toHaveBeenCalledTimes(payments);
  },
);

test('an unverified phone number is reported along with other errors', () => {
  const schema = generateDeliveryCheckoutSchema(unverified);
  expect(failingFields(schema, { ...delivery, firstName: '' })).toEqual(['firstName', 'skipped']);
});

test.each([{ otpEnabled: false }, { contactNumberVerified: true }, { otpSkipped: true }])(
  'a delivery can be paid with %p',
  (change) => {
    const schema = generateDeliveryCheckoutSchema({ ...unverified, ...change });
    expect(failingFields(schema, delivery)).toEqual([]);
  },
);

test('the countries start with those of our restaurants, and each is listed once', () => {
  const [first, second, third] = CountryOptions;
  expect([first, second?.label, third?.label]).toEqual([
    UnitedKingdomCountryOption,
    'Ireland',
    'Afghanistan',
  ]);
  expect(new Set(CountryOptions.map(({ value }) => value)).size).toBe(CountryOptions.length);
});
