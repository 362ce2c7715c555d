import type { OperationVariables } from '@apollo/client';

import type { GraphQLDocument } from '#/core/graphql/graphQLDocument';
import { useMutation } from '#/core/graphql/useMutation';
import { useQuery } from '#/core/graphql/useQuery';
import { useQueryOnDemand } from '#/core/graphql/useQueryOnDemand';
import type { QueryCallbacks } from '#/core/graphql/useQueryOnDemand';
import { useSubscription } from '#/core/graphql/useSubscription';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/VexaDeliveryProvider';

/** A query of the delivery service that runs for as long as its component shows. */
export function useVexaDeliveryQuery<Data, Variables extends OperationVariables>(
  query: GraphQLDocument<Data, Variables>,
  options: { variables: Variables; skip?: boolean },
) {
  return useQuery(query, { ...options, client: useVexaDeliveryGraphQLClient() });
}

/** One that is sent when asked for, never from a cache. */
export function useVexaDeliveryLazyQuery<Data, Variables extends OperationVariables>(
  query: GraphQLDocument<Data, Variables>,
  callbacks?: QueryCallbacks<Data>,
) {
  return useQueryOnDemand(useVexaDeliveryGraphQLClient(), query, callbacks);
}

/** A change, whose variables go along with each call. */
export function useVexaDeliveryMutation<Data, Variables extends OperationVariables>(
  mutation: GraphQLDocument<Data, Variables>,
) {
  return useMutation(mutation, { client: useVexaDeliveryGraphQLClient() });
}

/** What the delivery service pushes while the component shows. */
export function useVexaDeliverySubscription<Data, Variables extends OperationVariables>(
  subscription: GraphQLDocument<Data, Variables>,
  options: { variables: Variables; skip?: boolean },
) {
  return useSubscription(subscription, { ...options, client: useVexaDeliveryGraphQLClient() });
}
