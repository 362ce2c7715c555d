import type { OperationVariables } from '@apollo/client';
import { useMemo } from 'react';

import type { GraphQLDocument } from '#/core/graphql/graphQLDocument';
import { liveAnswer, useLiveAnswer } from '#/core/graphql/liveAnswer';
import type { QueryOptions } from '#/core/graphql/useQuery';
import { useSettled } from '#/core/graphql/useSettled';

/** The last thing that the service pushed to this client for these variables. */
export function useSubscription<Data, Variables extends OperationVariables>(
  subscription: GraphQLDocument<Data, Variables>,
  {
    client,
    skip = false,
    ...options
  }: Omit<QueryOptions<Variables>, 'notifyOnNetworkStatusChange'>,
) {
  const variables = useSettled(options.variables);
  // By hand: another subscription begins without an answer.
  const pushed = useMemo(
    () =>
      liveAnswer<Data>(async () => {
        const opened = await client.open();
        const answers = opened.client.subscribe({ query: opened.parse(subscription), variables });
        return (show) => answers.subscribe(show);
      }),
    [client, subscription, variables],
  );
  return useLiveAnswer(pushed, skip);
}
