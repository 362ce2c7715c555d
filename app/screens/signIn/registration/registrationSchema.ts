import { z } from 'zod';

import { localizeString } from '#/core/texts/localizeString';
import { generateEmailSchema, generateNameSchema } from '#/ui-kit/forms/schemas';

function generatePasswordSchema() {
  return z
    .string(localizeString('forms.defaultRequiredTextError'))
    .min(8, localizeString('forms.defaultRequiredMinLengthError', { length: 8 }))
    .max(150, localizeString('forms.defaultRequiredMaxLengthError', { length: 150 }))
    .regex(/[A-Z]/, 'Must contain at least one uppercase letter')
    .regex(/[a-z]/, 'Must contain at least one lowercase letter')
    .regex(/^\S*$/, 'Must not contain any whitespace')
    .regex(/\d/, 'Must contain at least one number');
}

/** Schema of the registration form. With a sign-in provider, no password is needed. */
export function generateRegistrationSchema(isSso: boolean, nameRegExp: string) {
  const mustAccept = localizeString('signUpEmail.mustAcceptTerms');
  const schema = z.object({
    firstName: generateNameSchema(nameRegExp),
    lastName: generateNameSchema(nameRegExp),
    email: generateEmailSchema(),
    password: isSso ? z.string().optional() : generatePasswordSchema(),
    phoneNumber: z.string().optional(),
    notificationEmail: z.boolean().default(false),
    notificationPush: z.boolean().default(false),
    acceptTerms: z.boolean(mustAccept).refine((isAccepted) => isAccepted, mustAccept),
  });
  if (isSso) return schema;

  const withoutName = (name: 'firstName' | 'lastName', error: string) =>
    z.refine<z.output<typeof schema>>(
      (form) => !form.password?.toLowerCase().includes(form[name].toLowerCase()),
      {
        path: ['password'],
        error,
        // Runs as soon as the password and the name are valid, even if other fields are not.
        when: ({ issues }) =>
          !issues.some(({ path }) => ['password', name].includes(String(path?.[0]))),
      },
    );
  return schema.check(
    withoutName('firstName', 'Password cannot contain first name'),
    withoutName('lastName', 'Password cannot contain last name'),
  );
}

export type RegistrationForm = z.output<ReturnType<typeof generateRegistrationSchema>>;
