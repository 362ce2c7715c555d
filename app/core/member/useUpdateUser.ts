import { useState } from 'react';
import { shallowEqual } from 'react-redux';

import { store } from '#/core/globalStore/store';
import { logError } from '#/core/logging/logger';
import { fetchUser, updateUser as sendUser } from '#/core/member/memberCalls';
import { userSlice } from '#/core/member/userSlice';
import type { UserRecord } from '#/core/member/userSlice';
import { isApiFailure } from '#/core/rest/ApiResult';
import { withTimeLimit } from '#/core/time/withTimeLimit';

/** How long the member waits for the new record after the answer to a change was lost. */
const RECORD_TIME = 10_000;

const readMember = () => userSlice.getUser(store.getState());

/** Changes the member's record. */
export function useUpdateUser() {
  const [isLoading, setIsLoading] = useState(false);

  /**
   * Throws an error whose message is the service's code for the refusal. Another phone number needs
   * the `sessionId` of its verification.
   */
  async function updateUser({ phone, ...changes }: Partial<UserRecord>, sessionId?: string) {
    const asker = readMember();
    if (!asker) throw new Error('Nobody is signed in');

    // An empty number must not be sent to a member's record that has none.
    const number = phone ? { phone, mobileNumber: phone } : {};
    setIsLoading(true);
    // The service takes the record as a whole, and another phone may have changed it meanwhile.
    const known = await fetchUser(asker);
    const member = readMember();
    if (isApiFailure(known) || member?.externaluserid !== asker.externaluserid) {
      setIsLoading(false);
      throw new Error(isApiFailure(known) ? known.message : 'The member has signed out');
    }
    const answer = await sendUser(member, { ...changes, ...number, sessionId });
    // For another member the request would be refused, and end the session.
    const isSameMember = readMember()?.externaluserid === member.externaluserid;
    const refresh: Promise<unknown> = isSameMember ? fetchUser(member) : Promise.resolve();
    const isLost = isApiFailure(answer) && answer.status === undefined;
    if (isLost) await withTimeLimit(refresh, RECORD_TIME).catch(logError);
    setIsLoading(false);

    const record = readMember();
    const hoped = {
      ...changes,
      ...(phone && { phone }),
      ...(sessionId && { isPhoneVerified: true }),
    };
    const isSaved = shallowEqual(record, { ...record, ...hoped });
    // A refusal is thrown at once, without waiting for the refresh.
    if (isApiFailure(answer) && !(isLost && isSaved)) throw new Error(answer.message);
    await refresh;
  }

  return { updateUser, isLoading };
}
