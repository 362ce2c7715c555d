import { createContext, useContext, useEffect } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { AuthTokenType } from '#/core/graphql/authTokens';
import { useReturnToNetwork } from '#/core/device/useReturnToNetwork';
import { useGraphQLClientSubscriptionInstance } from '#/core/graphql/graphQLClients';
import { logger } from '#/core/logging/logger';
import { sendPendingLogout } from '#/core/member/pendingLogout';
import { useMemberService } from '#/core/member/useMemberService';
import { useUser } from '#/core/member/UserProvider';

type MemberService = ReturnType<typeof useMemberService>;

/** Empty outside the provider, where nobody asks in the running app. */
export const MemberContext = createContext({} as MemberService);

export const useMember = () => useContext(MemberContext);

/** Offers the member service. Only a member with a confirmed e-mail address counts as signed in. */
export function MemberProvider({ children }: PropsWithChildren) {
  const { memberEndpoint, allowAddressBook } = useConfig();
  const { user } = useUser();
  const isSignedIn = user?.checkEmail === true;

  // A member may have signed out without a connection, so the session must still be ended.
  useEffect(() => void sendPendingLogout(), []);
  useReturnToNetwork(() => void sendPendingLogout());

  const client = useGraphQLClientSubscriptionInstance(
    memberEndpoint,
    isSignedIn,
    undefined,
    isSignedIn ? AuthTokenType.User : AuthTokenType.Guest,
  );
  const service = useMemberService(
    client,
    { isLoggedIn: isSignedIn, isAddressBookEnabled: allowAddressBook },
    user?.externaluserid,
    logger,
  );
  return <MemberContext value={service}>{children}</MemberContext>;
}
