import type { ApolloClient, OperationVariables } from '@apollo/client';
import type { RetryLink } from '@apollo/client/link/retry';
import { useMemo } from 'react';

import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import type { GetLinks } from '#/core/graphql/apolloClient';
import { AuthTokenType } from '#/core/graphql/authTokens';
import type { TokenType } from '#/core/graphql/authTokens';
import type { GraphQLDocument } from '#/core/graphql/graphQLDocument';
import type { Endpoint } from '#/core/graphql/links';

export type GraphQLClient = ReturnType<typeof getGraphQLClient>;

type QueryOptions<Data, Variables> = {
  query: GraphQLDocument<Data, Variables>;
  variables: Variables;
  fetchPolicy?: 'no-cache';
  context?: Record<string, unknown>;
};

export type MutationOptions<Data, Variables> = {
  mutation: GraphQLDocument<Data, Variables>;
  variables: Variables;
  fetchPolicy?: 'no-cache';
  /** Names of the queries to send again afterwards, if they are on show. */
  refetchQueries?: string[];
};

/**
 * A client whose operations go through the links in their order, with a cache of its own. The code for
 * that is large and comes with the first operation. If it doesn't come, the operation fails without
 * being sent, and the next one tries again.
 */
export function getGraphQLClient(getLinks: GetLinks) {
  let client: ApolloClient | undefined;

  async function open() {
    const { createApolloClient, parse } = await import('#/core/graphql/apolloClient');
    return { client: (client ??= createApolloClient(getLinks)), parse };
  }

  async function query<Data, Variables extends OperationVariables>(
    options: QueryOptions<Data, Variables>,
  ) {
    const opened = await open();
    return opened.client.query({ ...options, query: opened.parse(options.query) });
  }

  async function mutate<Data, Variables extends OperationVariables>(
    options: MutationOptions<Data, Variables>,
  ) {
    const opened = await open();
    return opened.client.mutate({ ...options, mutation: opened.parse(options.mutation) });
  }

  return { open, query, mutate };
}

type ClientOptions = [
  endpoint: Endpoint,
  isSignedIn: boolean | undefined,
  /** A constant of the caller's module, since other options mean another client. */
  retryOptions?: RetryLink.Options,
  tokenType?: TokenType,
];

function useClient(
  [endpoint, isSignedIn, retryOptions, tokenType = AuthTokenType.User]: ClientOptions,
  lastLink: 'getHttpLink' | 'getSubscriptionLinkForTokenAuth',
  countryCode?: string,
): GraphQLClient {
  const isMember = Boolean(isSignedIn);
  // By hand: a client made anew loses its cache and runs all its queries again.
  return useMemo(
    () =>
      getGraphQLClient((links) => [
        links.attachAuthTokenByType(tokenType),
        links.getRetryLink(retryOptions),
        ...(countryCode === undefined ? [] : [links.attachApiHeaders(countryCode)]),
        links.authError(isMember),
        links[lastLink](endpoint, tokenType),
      ]),
    [countryCode, endpoint, isMember, lastLink, retryOptions, tokenType],
  );
}

/** A client for one endpoint, made anew when an argument changes. */
export function useGraphQLClientInstance(...options: ClientOptions): GraphQLClient {
  return useClient(options, 'getHttpLink');
}

/** The same for a service with subscriptions. */
export function useGraphQLClientSubscriptionInstance(...options: ClientOptions): GraphQLClient {
  return useClient(options, 'getSubscriptionLinkForTokenAuth');
}

/** The same for a service that wants to know the country; another country means another client. */
export function useGraphQLClientInstanceWithCountryCode(...options: ClientOptions): GraphQLClient {
  const countryCode = useAppConfigurationStore(({ appConfigurations }) =>
    String(appConfigurations.countryCode),
  );
  return useClient(options, 'getHttpLink', countryCode);
}
