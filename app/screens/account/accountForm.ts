import { z } from 'zod';

import type { UserRecord } from '#/core/member/userSlice';
import { generateNameSchema } from '#/ui-kit/forms/schemas';

/** Schema of what a member can change. The e-mail address is only shown, so it has no rule. */
export function generateAccountSchema(nameRegExp: string) {
  return z.object({
    firstName: generateNameSchema(nameRegExp),
    lastName: generateNameSchema(nameRegExp),
    phoneNumber: z.string().optional(),
    notificationEmail: z.boolean().default(false),
    notificationPush: z.boolean().default(false),
  });
}

export type AccountForm = z.output<ReturnType<typeof generateAccountSchema>>;

/** The form as the member's record fills it. */
export const toAccountForm = (user: UserRecord | null) => ({
  firstName: user?.firstName ?? '',
  lastName: user?.lastName ?? '',
  phoneNumber: user?.phone ?? '',
  notificationEmail: user?.optIn ?? false,
  notificationPush: user?.OptinNotification_pc ?? false,
});
