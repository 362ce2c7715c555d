import type { ApolloClient } from '@apollo/client';
import type { RetryLink } from '@apollo/client/link/retry';
import { createContext, useContext } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useGraphQLClientInstance } from '#/core/graphql/graphQLClients';
import { useUser } from '#/core/member/UserProvider';
import { isRecord } from '#/core/records/isRecord';

const MAX_RETRIES = 5;

/** Retries with growing waits, but not after a 500, which the service itself has caused. */
export const retryLinkOptions = {
  attempts: (count, _, error) => {
    const hasServiceFailed = isRecord(error) && error.statusCode === 500;
    return !hasServiceFailed && count <= MAX_RETRIES;
  },
  delay: (count) => count * 1000 * Math.random(),
} satisfies RetryLink.Options;

export const PromotionsClientContext = createContext<{ client?: ApolloClient }>({});

export const usePromotionClient = () => useContext(PromotionsClientContext).client;

/** Connects to the service of offers, rewards and game invites, anew for each member. */
export function PromotionsClientProvider({ children }: PropsWithChildren) {
  const { rewardsEndpoint } = useConfig();
  const { user } = useUser();
  const client = useGraphQLClientInstance(rewardsEndpoint, user?.checkEmail, retryLinkOptions);
  return <PromotionsClientContext value={{ client }}>{children}</PromotionsClientContext>;
}
