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

/** A client whose operations go through the links in their order, with a cache of its own. */
export function getGraphQLClient(links: ApolloLink[]): ApolloClient {
  return new ApolloClient({
    link: ApolloLink.from(links),
    cache: new InMemoryCache(),
    // In development these would keep every client that was ever made, with its cache.
    devtools: { enabled: false },
  });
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
  getLastLink: typeof getSubscriptionLinkForTokenAuth,
  countryCode?: string,
): ApolloClient {
  const isMember = Boolean(isSignedIn);
  // `useMemo` on purpose: a client made anew loses its cache and runs all its queries again.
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

/** A client for one endpoint, made anew when an argument changes. */
export function useGraphQLClientInstance(...options: ClientOptions): ApolloClient {
  return useClient(options, getHttpLink);
}

/** The same for a service with subscriptions. */
export function useGraphQLClientSubscriptionInstance(...options: ClientOptions): ApolloClient {
  return useClient(options, getSubscriptionLinkForTokenAuth);
}

/** The same for a service that wants to know the country; another country means another client. */
export function useGraphQLClientInstanceWithCountryCode(...options: ClientOptions): ApolloClient {
  const countryCode = useAppConfigurationStore(({ appConfigurations }) =>
    String(appConfigurations.countryCode),
  );
  return useClient(options, getHttpLink, countryCode);
}
