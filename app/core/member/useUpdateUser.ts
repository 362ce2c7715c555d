import { useState } from 'react';

import { store } from '#/core/globalStore/store';
import { fetchUser, updateUser as sendUser } from '#/core/member/memberCalls';
import { userSlice } from '#/core/member/userSlice';
import type { UserRecord } from '#/core/member/userSlice';
import { isApiFailure } from '#/core/rest/ApiResult';

const readMember = () => userSlice.getUser(store.getState());

/** Changes the member's record. */
export function useUpdateUser() {
  const [isLoading, setIsLoading] = useState(false);

  /**
   * Throws an error whose message is the service's code for the refusal. Another phone number needs
   * the `sessionId` of its verification.
   */
  async function updateUser({ phone, ...changes }: Partial<UserRecord>, sessionId?: string) {
    const member = readMember();
    if (!member) throw new Error('Nobody is signed in');

    // An empty number must not be sent to a member's record that has none.
    const number = phone ? { phone, mobileNumber: phone } : {};
    setIsLoading(true);
    const answer = await sendUser(member, { ...changes, ...number, sessionId });
    setIsLoading(false);
    // For another member the request would be refused, and end the session.
    const isSameMember = readMember()?.externaluserid === member.externaluserid;
    const refresh = isSameMember ? fetchUser(member) : undefined;
    // A failure is thrown at once, without waiting for the refresh.
    if (isApiFailure(answer)) throw new Error(answer.message);
    await refresh;
  }

  return { updateUser, isLoading };
}
