import type { OperationVariables } from '@apollo/client';
import { useState } from 'react';

import type { GraphQLClient, MutationOptions } from '#/core/graphql/graphQLClients';
import type { GraphQLDocument } from '#/core/graphql/graphQLDocument';
import { noAnswer } from '#/core/graphql/liveAnswer';
import type { Answer } from '#/core/graphql/liveAnswer';
import { toError } from '#/core/logging/errorMessage';

type Options = { client: GraphQLClient } & Pick<
  MutationOptions<unknown, unknown>,
  'fetchPolicy' | 'refetchQueries'
>;

/**
 * A change, sent once for each call of the function, which fails when the change does. The state tells
 * of the latest call.
 */
export function useMutation<Data, Variables extends OperationVariables>(
  mutation: GraphQLDocument<Data, Variables>,
  { client, ...options }: Options,
) {
  const [latest, setLatest] = useState<Answer<Data> & { client?: GraphQLClient }>(noAnswer);

  async function mutate(variables: Variables): Promise<Data | undefined> {
    const started = { client, loading: true };
    const end = (answer: Partial<Answer<Data>>) =>
      setLatest((current) =>
        current === started ? { client, loading: false, ...answer } : current,
      );

    setLatest(started);
    try {
      const { data } = await client.mutate({ ...options, mutation, variables });
      end({ data });
      return data;
    } catch (error) {
      end({ error: toError(error) });
      throw error;
    }
  }

  // What one member was answered is not for the next, who has another client.
  const { data, error } = latest.client === client ? latest : noAnswer;
  const reset = () => setLatest(noAnswer);
  return [mutate, { data, error, loading: latest.loading, reset }] as const;
}
