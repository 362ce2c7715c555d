import type { ApolloClient, ErrorLike } from '@apollo/client';

type MutationState<Data> = { client: ApolloClient; data?: Data; error?: ErrorLike };

/**
 * What a mutation answered through this client. Its hook shows an answer or an error for longer: also
 * to the next member, who has another client.
 */
export function answerFor<Data>(
  client: ApolloClient,
  state: MutationState<Data>,
): Pick<MutationState<Data>, 'data' | 'error'> {
  return state.client === client ? state : {};
}
