import type { OperationVariables } from '@apollo/client';
import type { useQuery } from '@apollo/client/react';

import { useAskAgain } from '#/core/device/useAskAgain';
import { repeatContext } from '#/core/graphql/links';

/**
 * Repeats a query whose last load has failed until it has an answer. It shows neither as a new load nor
 * as a new failure.
 */
export function useQueryAgain<Data, Variables extends OperationVariables>(
  { client, error, observable, variables }: useQuery.Result<Data, Variables>,
  isActive: boolean,
) {
  const { query } = observable;
  // Whoever asks anew takes the error away, at first behind the screen.
  const isAskedAnew = () => !observable.getCurrentResult().error;
  // A skipped query keeps its last error.
  useAskAgain(isActive && error, async () => {
    if (isAskedAnew()) return;
    const { data } = await client.query({
      query,
      variables: variables as Variables,
      fetchPolicy: 'no-cache',
      context: repeatContext,
    });
    if (isAskedAnew()) return;
    // All users of the list look into the cache. Otherwise their error would stay where the answer is
    // the one that was known.
    await client.refetchQueries({
      updateCache: (cache) => cache.writeQuery({ query, variables, data }),
      include: [query],
      onQueryUpdated: (user) => user.reobserve(),
    });
  });
}
