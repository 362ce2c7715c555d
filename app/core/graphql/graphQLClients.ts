import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import type { RetryLink } from '@apollo/client/link/retry';
import { useMemo } from 'react';

import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';
import { AuthTokenType } from '#/core/graphql/authTokens';
import type { TokenType } from '#/core/graphql/authTokens';
import {
  attachApiHeaders,
  attachAuthTokenByType,
  authError,
  getHttpLink,
  getRetryLink,
  getSubscriptionLinkForTokenAuth,
} from '#/core/graphql/links';
import type { Endpoint } from '#/core/graphql/links';

/** A client with its own cache, whose operations pass through the links in order. */
export function getGraphQLClient(links: ApolloLink[]): ApolloClient {
  return new ApolloClient({
    link: ApolloLink.from(links),
    cache: new InMemoryCache(),
    // In development the tools would keep every old client and its cache in memory.
    devtools: { enabled: false },
  });
}

type ClientOptions = [
  endpoint: Endpoint,
  isSignedIn: boolean | undefined,
  /** Must be a constant of the caller's module, as new options create a new client. */
  retryOptions?: RetryLink.Options,
  tokenType?: TokenType,
];

function useClient(
  [endpoint, isSignedIn, retryOptions, tokenType = AuthTokenType.User]: ClientOptions,
  getLastLink: typeof getSubscriptionLinkForTokenAuth,
  countryCode?: string,
): ApolloClient {
  const isMember = Boolean(isSignedIn);
  // `useMemo` on purpose: a new client loses its cache and runs all its queries again.
  return useMemo(
    () =>
      getGraphQLClient([
        attachAuthTokenByType(tokenType),
        getRetryLink(retryOptions),
        ...(countryCode === undefined ? [] : [attachApiHeaders(countryCode)]),
        authError(isMember),
        getLastLink(endpoint, tokenType),
      ]),
    [countryCode, endpoint, getLastLink, isMember, retryOptions, tokenType],
  );
}

/** A client for one endpoint; a changed argument creates a new client. */
export function useGraphQLClientInstance(...options: ClientOptions): ApolloClient {
  return useClient(options, getHttpLink);
}

/** Like `useGraphQLClientInstance`, for a service with subscriptions. */
export function useGraphQLClientSubscriptionInstance(...options: ClientOptions): ApolloClient {
  return useClient(options, getSubscriptionLinkForTokenAuth);
}

/** Like `useGraphQLClientInstance`, for a service that needs the customer's country. */
export function useGraphQLClientInstanceWithCountryCode(...options: ClientOptions): ApolloClient {
  const countryCode = useAppConfigurationStore(({ appConfigurations }) =>
    String(appConfigurations.countryCode),
  );
  return useClient(options, getHttpLink, countryCode);
}
