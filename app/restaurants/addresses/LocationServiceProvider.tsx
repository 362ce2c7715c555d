import type { ApolloClient } from '@apollo/client';
import { createContext, useContext, useMemo } from 'react';
import type { PropsWithChildren } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { useClientOfLinks } from '#/core/graphql/graphQLClients';
import { getAuthLink, getRetryLink, getSubscriptionAndHttpLink } from '#/core/graphql/links';

type ClientContext = { graphQLClient: ApolloClient | null };

export const LocationServiceGraphQLContext = createContext<ClientContext>({ graphQLClient: null });

export const errorString =
  'The location-service client is missing. Make it available through LocationServiceGraphQLProvider.';

/** The client of the service that finds addresses and places on the map. */
export function useLocationServiceGraphQLClient(): ApolloClient {
  const { graphQLClient } = useContext(LocationServiceGraphQLContext);
  if (!graphQLClient) throw new Error(errorString);
  return graphQLClient;
}

export function LocationServiceGraphQLProvider({
  graphQLClient,
  children,
}: PropsWithChildren<ClientContext>) {
  return (
    <LocationServiceGraphQLContext value={{ graphQLClient }}>
      {children}
    </LocationServiceGraphQLContext>
  );
}

/** Offers a client for the endpoint of the remote settings. */
export function LocationServiceDefaultGraphQLProvider({ children }: PropsWithChildren) {
  const { locationGqlEndpoint: uri, locationGqlApiKey: apiKey } = useConfig();
  // `useMemo` on purpose, as new links create a new client.
  const links = useMemo(
    () =>
      uri
        ? [getAuthLink(apiKey), getRetryLink(), getSubscriptionAndHttpLink({ uri, apiKey })]
        : undefined,
    [uri, apiKey],
  );
  const client = useClientOfLinks(links);
  return (
    <LocationServiceGraphQLProvider graphQLClient={client}>
      {children}
    </LocationServiceGraphQLProvider>
  );
}
