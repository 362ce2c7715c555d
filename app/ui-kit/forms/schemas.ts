import { z } from 'zod';

import { logError } from '#/core/logging/logger';
import { cleanPhoneNumber } from '#/core/member/phone/phoneNumberUtils';
import { localizeString } from '#/core/texts/localizeString';
import type { PaymentMethod } from '#/payments/paymentTypes';
import { countries } from '#/ui-kit/forms/countries';

/** An option of a picker; for a country, `value` is its ISO 3166-1 numeric code. */
export type CountryOption = { label: string; value: string };

export const UnitedKingdomCountryOption: CountryOption = { label: 'United Kingdom', value: '826' };

export const CountryOptions: CountryOption[] = countries.map(([value, label]) => ({
  label,
  value,
}));

// Sixteen digits in a row may be a card number, which must not be stored in an address.
const freeText = /^(?!.*(\d\s*){16})[^<>\\]*$/;
const postcode = /^(?!.*(\d\s*){16})[0-9a-zA-Z -]*$/;
const ukMobile = /^(0|\+44)7\d{9}$/;

/** The schema of a card's billing address. */
export function generateBillingDetailsSchema() {
  const required = localizeString('checkout.fieldValueRequired');
  const invalid = localizeString('checkout.fieldValueHasInvalidCharacters');
  const filled = (pattern: RegExp) =>
    z.string(required).trim().min(1, required).regex(pattern, invalid);

  return z.object({
    addressLine1: filled(freeText),
    addressLine2: z
      .string()
      .regex(freeText, invalid)
      .nullish()
      // Saved addresses have null for a missing line.
      .transform((line) => line ?? undefined)
      .optional(),
    postcode: filled(postcode),
    town: filled(freeText),
    country: z.object({ value: z.string(required), label: z.string() }, required),
  });
}

/** The schema of an e-mail address; the result is trimmed and in lower case. */
export function generateEmailSchema() {
  return z
    .string(localizeString('forms.defaultRequiredTextError'))
    .trim()
    .toLowerCase()
    .pipe(z.email(localizeString('forms.defaultInvalidEmailError')));
}

const namePatterns = new Map<string, RegExp | undefined>();

/** The pattern as a regular expression; undefined if it is broken, which is logged once. */
function readNamePattern(pattern: string): RegExp | undefined {
  if (!namePatterns.has(pattern)) {
    namePatterns.set(pattern, undefined);
    try {
      namePatterns.set(pattern, new RegExp(pattern));
    } catch (error) {
      logError(error);
    }
  }
  return namePatterns.get(pattern);
}

/** The schema of a required text; the result is trimmed. */
export function generateTextSchema(minLength = 2, maxLength = 150) {
  return z
    .string(localizeString('forms.defaultRequiredTextError'))
    .trim()
    .min(minLength, localizeString('forms.defaultRequiredMinLengthError', { length: minLength }))
    .max(maxLength, localizeString('forms.defaultRequiredMaxLengthError', { length: maxLength }));
}

/** The schema of a person's name. The pattern comes from the remote settings and may be empty. */
export function generateNameSchema(
  pattern?: string,
  patternMessageKey = 'forms.userNameRegExpErrorMessage',
) {
  const name = generateTextSchema();
  const expression = pattern ? readNamePattern(pattern) : undefined;
  return expression ? name.regex(expression, localizeString(patternMessageKey)) : name;
}

/** The schema of a phone number, without spaces; `strict` allows only UK mobile numbers. */
export function generatePhoneSchema(strict = false) {
  const required = localizeString('forms.defaultRequiredTextError');
  const phone = z.string(required).min(1, required).overwrite(cleanPhoneNumber);

  return strict
    ? phone.regex(ukMobile, localizeString('checkoutVexaDelivery.contactNumberFieldValueRequired'))
    : phone.min(1, required);
}

export const paymentMethodSchema: z.ZodType<PaymentMethod, PaymentMethod> = z.discriminatedUnion(
  'type',
  [
    z.object({ type: z.literal('ApplePay') }),
    z.object({ type: z.literal('GooglePay') }),
    z.object({ type: z.literal('Card') }),
    z.object({
      type: z.literal('SavedCard'),
      card: z.object({
        id: z.string(),
        scheme: z.enum(['Visa', 'Mastercard']),
        token: z.string(),
      }),
    }),
  ],
);

export type CheckoutFormValues = z.output<ReturnType<typeof generateBaseCheckoutSchema>>;

export function generateBaseCheckoutSchema() {
  return z.object({ paymentMethod: paymentMethodSchema });
}

/** The schema of the checkout for collection. */
export function generateCheckoutSchema() {
  return generateBaseCheckoutSchema();
}

type DeliveryCheckoutRules = {
  /** Whether the checkout verifies phone numbers. */
  otpEnabled: boolean;
  contactNumberVerified: boolean;
  nameRegExp?: string;
  /** Whether the customer was allowed to skip the verification. */
  otpSkipped: boolean;
};

export type DeliveryCheckoutFormValues = z.input<ReturnType<typeof generateDeliveryCheckoutSchema>>;

/** The schema of the checkout for delivery, which requires a verified phone number. */
export function generateDeliveryCheckoutSchema({
  otpEnabled,
  contactNumberVerified,
  nameRegExp,
  otpSkipped,
}: DeliveryCheckoutRules) {
  const mayPay = contactNumberVerified || !otpEnabled || otpSkipped;

  return generateBaseCheckoutSchema().extend({
    firstName: generateNameSchema(nameRegExp),
    lastName: generateNameSchema(nameRegExp),
    contactNumber: generatePhoneSchema(true),
    // `default`, not `optional`: the rule of an optional field is skipped while the form has no
    // such key, and a customer could pay with an unverified phone number.
    skipped: z
      .boolean()
      .default(false)
      .refine(() => mayPay, localizeString('checkoutVexaDelivery.phoneVerificationRequired')),
    driverInstructions: z.string().optional(),
  });
}
