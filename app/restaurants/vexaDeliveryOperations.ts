import type { OperationVariables, TypedDocumentNode } from '@apollo/client';
import { useMutation, useQuery, useSubscription } from '@apollo/client/react';

import { useQueryOnDemand } from '#/restaurants/useQueryOnDemand';
import type { QueryCallbacks } from '#/restaurants/useQueryOnDemand';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/VexaDeliveryProvider';

/** A query of the delivery service that runs for as long as its component shows. */
export function useVexaDeliveryQuery<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  options: useQuery.Options<Data, Variables>,
) {
  return useQuery(query, { ...options, client: useVexaDeliveryGraphQLClient() });
}

/** One that is sent when asked for, never from a cache. */
export function useVexaDeliveryLazyQuery<Data, Variables extends OperationVariables>(
  query: TypedDocumentNode<Data, Variables>,
  callbacks?: QueryCallbacks<Data>,
) {
  return useQueryOnDemand(useVexaDeliveryGraphQLClient(), query, callbacks);
}

/** A change, whose variables go along with each call. */
export function useVexaDeliveryMutation<Data, Variables extends OperationVariables>(
  mutation: TypedDocumentNode<Data, Variables>,
  options?: Omit<useMutation.Options<Data, Variables>, 'variables'>,
) {
  return useMutation(mutation, { ...options, client: useVexaDeliveryGraphQLClient() });
}

/** What the delivery service pushes while the component shows. */
export function useVexaDeliverySubscription<Data, Variables extends OperationVariables>(
  subscription: TypedDocumentNode<Data, Variables>,
  options: useSubscription.Options<Data, Variables>,
) {
  return useSubscription(subscription, { ...options, client: useVexaDeliveryGraphQLClient() });
}
