import type { ApolloClient } from '@apollo/client';
import { createContext, useContext, useMemo } from 'react';
import type { PropsWithChildren } from 'react';

import { EnvUtils } from '#/core/config/EnvUtils';
import { useSettingsStore } from '#/core/config/settingsStore';
import { getGraphQLClient } from '#/core/graphql/graphQLClients';
import {
  attachApiAccessTokenLink,
  attachExternalUserId,
  attachUserAuthToken,
  getAuthLink,
  getRetryLink,
  getSubscriptionAndHttpLink,
} from '#/core/graphql/links';
import { useUser } from '#/core/member/UserProvider';
import { subscriptionRetryOptions } from '#/restaurants/deliveryService/subscriptionRetryOptions';

type ClientContext = { graphQLClient: ApolloClient | null };

export const VexaDeliveryGraphQLContext = createContext<ClientContext>({ graphQLClient: null });

/** The client that every operation of the delivery service runs on. */
export function useVexaDeliveryGraphQLClient(): ApolloClient {
  const { graphQLClient } = useContext(VexaDeliveryGraphQLContext);
  if (!graphQLClient) {
    throw new Error(
      'The delivery client is missing. Make it available through VexaDeliveryGraphQLProvider.',
    );
  }
  return graphQLClient;
}

export function VexaDeliveryGraphQLProvider({
  graphQLClient,
  children,
}: PropsWithChildren<ClientContext>) {
  return (
    <VexaDeliveryGraphQLContext value={{ graphQLClient }}>{children}</VexaDeliveryGraphQLContext>
  );
}

/** A setting of the delivery service, built in unless the remote settings replace it. */
function useServiceSetting(name: 'endpointApiKey' | 'endpointUrl'): string {
  return useSettingsStore(() => EnvUtils.getEnvParam(`vexaDeliveryService.${name}`) ?? '');
}

/** Where the delivery service is, and who asks it; no id while nobody is signed in. */
export function useVexaDeliveryServiceDetails() {
  const apiKey = useServiceSetting('endpointApiKey');
  const endpointUrl = useServiceSetting('endpointUrl');
  const externalUserId = useUser().user?.externaluserid;
  // `useMemo` on purpose, as another record means another client.
  return useMemo(
    () => ({ apiKey, endpointUrl, externalUserId }),
    [apiKey, endpointUrl, externalUserId],
  );
}

/** Offers a client of the member's own, so that nobody is answered from another one's cache. */
export function VexaDeliveryDefaultGraphQLProvider({ children }: PropsWithChildren) {
  const details = useVexaDeliveryServiceDetails();
  // `useMemo` on purpose, as a client made anew loses its cache.
  const client = useMemo(() => {
    const { apiKey, endpointUrl, externalUserId } = details;
    return getGraphQLClient([
      getAuthLink(apiKey),
      attachUserAuthToken(),
      attachApiAccessTokenLink(),
      ...(externalUserId ? [attachExternalUserId(externalUserId)] : []),
      getRetryLink(subscriptionRetryOptions),
      getSubscriptionAndHttpLink({ uri: endpointUrl, apiKey }),
    ]);
  }, [details]);
  return (
    <VexaDeliveryGraphQLProvider graphQLClient={client}>{children}</VexaDeliveryGraphQLProvider>
  );
}
