import { ApolloClient, ApolloLink, InMemoryCache } from '@apollo/client';
import type { RetryLink } from '@apollo/client/link/retry';
import { useLayoutEffect, useMemo, useState } from 'react';
import { BehaviorSubject, filter, first, mergeMap } from 'rxjs';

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
  timeLimit,
} from '#/core/graphql/links';

/** A client with its own cache, whose operations pass through the links in order. */
export function getGraphQLClient(links: ApolloLink[]): ApolloClient {
  return new ApolloClient({
    link: ApolloLink.from(links),
    cache: new InMemoryCache(),
    // In development the tools would keep every old client and its cache in memory.
    devtools: { enabled: false },
  });
}

/**
 * A client whose operations pass through the links in order. While there are none, as the settings
 * that name the service's endpoint haven't come, operations wait for them. Memoise the links: new
 * ones create a new client, which loses its cache and runs all its queries again.
 */
export function useClientOfLinks(links: ApolloLink[] | undefined): ApolloClient {
  const [latest] = useState(() => new BehaviorSubject(links));
  useLayoutEffect(() => latest.next(links), [latest, links]);

  // `useMemo` on purpose, as above.
  return useMemo(() => {
    if (links) return getGraphQLClient(links);
    const untilKnown = new ApolloLink((operation, forward) =>
      latest.pipe(
        filter((known) => known !== undefined),
        first(),
        mergeMap((known) => ApolloLink.from(known).request(operation, forward)),
      ),
    );
    return getGraphQLClient([timeLimit, untilKnown]);
  }, [latest, links]);
}

type ClientOptions = [
  /** Comes with the remote settings; undefined before the first sync. */
  endpoint: string | undefined,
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
  // `useMemo` on purpose, as new links create a new client.
  const links = useMemo(
    () =>
      endpoint
        ? [
            attachAuthTokenByType(tokenType),
            getRetryLink(retryOptions),
            ...(countryCode === undefined ? [] : [attachApiHeaders(countryCode)]),
            authError(isMember),
            getLastLink(endpoint, tokenType),
          ]
        : undefined,
    [countryCode, endpoint, getLastLink, isMember, retryOptions, tokenType],
  );
  return useClientOfLinks(links);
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
