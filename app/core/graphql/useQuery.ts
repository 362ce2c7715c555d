import type { ObservableQuery, OperationVariables } from '@apollo/client';
import { useMemo } from 'react';

import type { GraphQLClient } from '#/core/graphql/graphQLClients';
import type { GraphQLDocument } from '#/core/graphql/graphQLDocument';
import { liveAnswer, useLiveAnswer } from '#/core/graphql/liveAnswer';
import { useSettled } from '#/core/graphql/useSettled';

export type QueryOptions<Variables> = {
  client: GraphQLClient;
  variables: Variables;
  /** Asks nothing and shows nothing, though a reload still asks. */
  skip?: boolean;
  /** When false, `loading` tells of the first load only. */
  notifyOnNetworkStatusChange?: boolean;
};

/**
 * Asks when the component shows, and keeps up with the client's cache. An answer belongs to its client
 * and variables: with others there is none until theirs arrives.
 */
export function useQuery<Data, Variables extends OperationVariables>(
  query: GraphQLDocument<Data, Variables>,
  { client, skip = false, notifyOnNetworkStatusChange = true, ...options }: QueryOptions<Variables>,
) {
  const variables = useSettled(options.variables);
  // By hand: a query watched anew loses its answer.
  const watched = useMemo(
    () => watchQuery(query, { client, variables, notifyOnNetworkStatusChange }),
    [client, notifyOnNetworkStatusChange, query, variables],
  );
  const { open, refetch } = watched;
  return { ...useLiveAnswer(watched, skip), open, refetch };
}

function watchQuery<Data, Variables extends OperationVariables>(
  query: GraphQLDocument<Data, Variables>,
  { client, ...options }: QueryOptions<Variables>,
) {
  let running: ObservableQuery<Data>;

  const live = liveAnswer<Data>(async () => {
    const opened = await client.open();
    running ??= opened.client.watchQuery({ ...options, query: opened.parse(query) });
    return (show) =>
      running.subscribe(({ error, loading, ...answer }) =>
        show({ data: answer.dataState === 'complete' ? answer.data : undefined, error, loading }),
      );
  });

  /** The running query itself, for what only a few need. */
  async function open() {
    await live.start();
    return running;
  }
  return { ...live, open, refetch: async () => (await open()).refetch() };
}
