import type { ErrorLike, OperationVariables } from '@apollo/client';
import { useState } from 'react';

import type { GraphQLClient } from '#/core/graphql/graphQLClients';
import type { GraphQLDocument } from '#/core/graphql/graphQLDocument';
import { toError } from '#/core/logging/errorMessage';

export type QueryCallbacks<Data> = {
  onCompleted?: (data: Data | undefined) => void;
  onError?: (error: ErrorLike) => void;
};

type QueryAnswer<Data> = { data?: Data; error?: ErrorLike };

async function ask<Data, Variables extends OperationVariables>(
  client: GraphQLClient,
  query: GraphQLDocument<Data, Variables>,
  variables: Variables,
): Promise<QueryAnswer<Data>> {
  try {
    const { data } = await client.query({ query, variables, fetchPolicy: 'no-cache' });
    return { data };
  } catch (error) {
    return { error: toError(error) };
  }
}

/**
 * A query that is sent when its function is called, each time anew and never from a cache. The
 * function resolves with the answer also when that is an error.
 */
export function useQueryOnDemand<Data, Variables extends OperationVariables>(
  client: GraphQLClient,
  query: GraphQLDocument<Data, Variables>,
  { onCompleted, onError }: QueryCallbacks<Data> = {},
) {
  const [running, setRunning] = useState(0);

  async function run({ variables }: { variables: Variables }): Promise<QueryAnswer<Data>> {
    setRunning((count) => count + 1);
    const answer = await ask(client, query, variables);
    setRunning((count) => count - 1);

    if (answer.error) onError?.(answer.error);
    else onCompleted?.(answer.data);
    return answer;
  }

  return [run, { loading: running > 0 }] as const;
}
