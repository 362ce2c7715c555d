import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import type { RetryLink } from '@apollo/client/link/retry';
import { useMemo } from 'react';

import { useAppConfigurationStore } from '#/core/config/appConfigurationStore';

import { AuthTokenType } from './authTokens';
import type { TokenType } from './authTokens';
import {
  attachApiHeaders,
  attachAuthTokenByType,
  authError,
  getHttpLink,
  getRetryLink,
  getSubscriptionLinkForTokenAuth,
} from './links';
import type { Endpoint } from './links';

/** A client whose operations go through the links in their order, with a cache of its own. */
export function getGraphQLClient(links: ApolloLink[]): ApolloClient {
  return new ApolloClient({ link: ApolloLink.from(links), cache: new InMemoryCache() });
}

// The hooks memoise by hand: a client made anew loses its cache and runs all its queries again. For
// the same reason `retryOptions` has to be a constant of the caller's module.

/** A client for one endpoint, made anew when an argument changes. */
export function useGraphQLClientInstance(
  endpoint: Endpoint,
  isSignedIn: boolean | undefined,
  retryOptions?: RetryLink.Options,
  tokenType: TokenType = AuthTokenType.User,
): ApolloClient {
  const isMember = Boolean(isSignedIn);
  return useMemo(
    () =>
      getGraphQLClient([
        attachAuthTokenByType(tokenType),
        getRetryLink(retryOptions),
        authError(isMember),
        getHttpLink(endpoint),
      ]),
    [endpoint, isMember, retryOptions, tokenType],
  );
}

/** The same for a service with subscriptions. */
export function useGraphQLClientSubscriptionInstance(
  endpoint: Endpoint,
  isSignedIn: boolean | undefined,
  retryOptions?: RetryLink.Options,
  tokenType: TokenType = AuthTokenType.User,
): ApolloClient {
  const isMember = Boolean(isSignedIn);
  return useMemo(
    () =>
      getGraphQLClient([
        attachAuthTokenByType(tokenType),
        getRetryLink(retryOptions),
        authError(isMember),
        getSubscriptionLinkForTokenAuth(endpoint, tokenType),
      ]),
    [endpoint, isMember, retryOptions, tokenType],
  );
}

/** The same for a service that wants to know the country; another country means another client. */
export function useGraphQLClientInstanceWithCountryCode(
  endpoint: Endpoint,
  isSignedIn: boolean | undefined,
  retryOptions?: RetryLink.Options,
  tokenType: TokenType = AuthTokenType.User,
): ApolloClient {
  const isMember = Boolean(isSignedIn);
  const countryCode = useAppConfigurationStore(({ appConfigurations }) =>
    String(appConfigurations.countryCode),
  );
  return useMemo(
    () =>
      getGraphQLClient([
        attachAuthTokenByType(tokenType),
        getRetryLink(retryOptions),
        attachApiHeaders(countryCode),
        authError(isMember),
        getHttpLink(endpoint),
      ]),
    [countryCode, endpoint, isMember, retryOptions, tokenType],
  );
}
