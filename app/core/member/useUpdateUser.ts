import { useState } from 'react';

import { store } from '#/core/globalStore/store';
import { fetchUser, updateUser as sendUser } from '#/core/member/memberCalls';
import { getUser } from '#/core/member/userSlice';
import type { UserRecord } from '#/core/member/userSlice';
import { isError } from '#/core/rest/ApiResult';

const readMember = () => getUser(store.getState());

/** Changes the member's record. */
export function useUpdateUser() {
  const [isLoading, setIsLoading] = useState(false);

  /**
   * Fails with the code of the service's refusal as message. Another phone number needs the session that
   * has verified it.
   */
  async function updateUser({ phone, ...changes }: Partial<UserRecord>, sessionId?: string) {
    const member = readMember();
    if (!member) throw new Error('Nobody is signed in');

    // An empty number would take the place of none.
    const number = phone ? { phone, mobileNumber: phone } : {};
    setIsLoading(true);
    const answer = await sendUser(member, { ...changes, ...number, sessionId });
    setIsLoading(false);
    // Another member's record would be refused, and with it the session.
    const isSameMember = readMember()?.externaluserid === member.externaluserid;
    const refresh = isSameMember ? fetchUser(member) : undefined;
    // A failure is told at once, however long the refresh takes.
    if (isError(answer)) throw new Error(answer.message);
    await refresh;
  }

  return { updateUser, isLoading };
}
