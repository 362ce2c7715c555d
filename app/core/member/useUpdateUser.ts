import { useState } from 'react';
import { shallowEqual } from 'react-redux';

import { useConfig } from '#/core/config/ConfigProvider';
import { store } from '#/core/globalStore/store';
import { logError } from '#/core/logging/logger';
import { fetchUser, updateUser as sendUser } from '#/core/member/memberCalls';
import { userSlice } from '#/core/member/userSlice';
import type { UserRecord } from '#/core/member/userSlice';
import { isApiFailure } from '#/core/rest/ApiResult';
import { withTimeLimit } from '#/core/time/withTimeLimit';

/** How long the member waits for the new record after a change whose answer doesn't show it. */
const RECORD_TIME = 10_000;

const readMember = () => userSlice.getUser(store.getState());

/** Changes the member's record. */
export function useUpdateUser() {
  const { enablePhoneVerification } = useConfig();
  const [isLoading, setIsLoading] = useState(false);

  /**
   * Throws an error whose message is the service's code for the refusal. Another phone number needs
   * the `sessionId` of its verification.
   */
  async function updateUser({ phone, ...changes }: Partial<UserRecord>, sessionId?: string) {
    const asker = readMember();
    if (!asker) throw new Error('Nobody is signed in');

    setIsLoading(true);
    // The service takes the record as a whole, and another phone may have changed it meanwhile.
    const known = await fetchUser(asker);
    const member = readMember();
    if (isApiFailure(known) || member?.externaluserid !== asker.externaluserid) {
      setIsLoading(false);
      throw new Error(isApiFailure(known) ? known.message : 'The member has signed out');
    }
    // An empty number must not be sent to a member's record that has none.
    const number = phone || (enablePhoneVerification && member.phone);
    const answer = await sendUser(member, {
      ...changes,
      ...(number && { phone: number, mobileNumber: number }),
      sessionId,
    });

    const hoped = {
      ...changes,
      ...(phone && { phone }),
      ...(sessionId && { isPhoneVerified: true }),
    };
    const showsChanges = () => shallowEqual(readMember(), { ...readMember(), ...hoped });
    const isRefused = isApiFailure(answer) && answer.status !== undefined;
    // For another member the request would be refused, and end the session.
    if (!isRefused && readMember()?.externaluserid === member.externaluserid) {
      // The answer may be lost, incomplete, or the record from before.
      const refresh = withTimeLimit(fetchUser(member), RECORD_TIME).catch(logError);
      if (!showsChanges()) await refresh;
    }
    setIsLoading(false);
    if (isApiFailure(answer) && (isRefused || !showsChanges())) throw new Error(answer.message);
  }

  return { updateUser, isLoading };
}
