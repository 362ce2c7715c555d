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
  // A skipped query keeps its last error.
  useAskAgain(isActive && error, async () => {
    // Somebody else has asked, behind the screen.
    if (observable.getCurrentResult().loading) return;
    await client.query({
      query,
      variables: variables as Variables,
      fetchPolicy: 'network-only',
      context: repeatContext,
    });
    // From the cache. Otherwise the error would stay where the answer is the one that was known.
    await observable.reobserve();
  });
}
