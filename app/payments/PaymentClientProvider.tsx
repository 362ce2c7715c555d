/*
 * Puts one Apollo client for the payments endpoint into a context, from which the hook hands it to
 * the components below. The hook throws where no provider stands above, so its callers need no
 * check for a missing client.
 */
import type { ApolloClient } from '@apollo/client';
import type { RetryLink } from '@apollo/client/link/retry';
import { createContext, useContext } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useGraphQLClientInstance } from '#/core/graphql/graphQLClients';
import { useUser } from '#/core/member/UserProvider';

/**
 * `max` counts the first try as well, so 1 means that the retry link doesn't send a failed request
 * again.
 */
const oneAttempt: RetryLink.Options = { attempts: { max: 1 } };

export const PaymentClientContext = createContext<{ client?: ApolloClient }>({});

/** The client of the payments service. */
export function usePaymentClient(): ApolloClient {
  const { client } = useContext(PaymentClientContext);
  if (!client) throw new Error('PaymentClientProvider is missing above.');
  return client;
}

/** Connects to the service of payment sessions and saved cards, anew for each member. */
export function PaymentClientProvider({ children }: PropsWithChildren) {
  const { paymentsEndpoint } = useConfig();
  const { user } = useUser();
  const client = useGraphQLClientInstance(paymentsEndpoint, user?.checkEmail, oneAttempt);
  return <PaymentClientContext value={{ client }}>{children}</PaymentClientContext>;
}
