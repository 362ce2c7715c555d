import { z } from 'zod';

import type { UserRecord } from '#/core/member/userSlice';
import { generateNameSchema } from '#/ui-kit/forms/schemas';

/** Schema of what a member can change. The e-mail address is only shown, so it has no rule. */
export function generateAccountSchema(nameRegExp: string) {
  return z.object({
    firstName: generateNameSchema(nameRegExp),
    lastName: generateNameSchema(nameRegExp),
    notificationEmail: z.boolean().default(false),
    notificationPush: z.boolean().default(false),
  });
}

export type AccountForm = z.output<ReturnType<typeof generateAccountSchema>>;

/** The form as the member's record fills it. */
export const toAccountForm = (user: UserRecord | null) => ({
  firstName: user?.firstName ?? '',
  lastName: user?.lastName ?? '',
  notificationEmail: user?.optIn ?? false,
  notificationPush: user?.OptinNotification_pc ?? false,
});

/** What the member has typed or ticked. All else may have changed on another phone since. */
export function findChanges(form: AccountForm, user: UserRecord | null): Partial<UserRecord> {
  const known = toAccountForm(user);
  const isChanged = (name: keyof AccountForm) => form[name] !== known[name];
  return {
    ...(isChanged('firstName') && { firstName: form.firstName }),
    ...(isChanged('lastName') && { lastName: form.lastName }),
    ...(isChanged('notificationEmail') && { optIn: form.notificationEmail }),
    ...(isChanged('notificationPush') && { OptinNotification_pc: form.notificationPush }),
  };
}
