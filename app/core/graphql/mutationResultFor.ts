import type { ApolloClient, ErrorLike } from '@apollo/client';

type MutationState<Data> = { client: ApolloClient; data?: Data; error?: ErrorLike };

/**
 * The answer or error of a mutation, if it came through this client. Apollo's hook keeps both even
 * for the next member, who has another client.
 */
export function mutationResultFor<Data>(
  client: ApolloClient,
  state: MutationState<Data>,
): Pick<MutationState<Data>, 'data' | 'error'> {
  return state.client === client ? state : {};
}
