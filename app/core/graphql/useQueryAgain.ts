import type { OperationVariables } from '@apollo/client';
import type { useQuery } from '@apollo/client/react';

import { useAskAgain } from '#/core/device/useAskAgain';

/**
 * Repeats a query that has failed until it has data. It shows neither as a new load nor as a new
 * failure.
 */
export function useQueryAgain<Data, Variables extends OperationVariables>(
  { client, data, error, observable, variables }: useQuery.Result<Data, Variables>,
  isActive: boolean,
) {
  const { query } = observable;
  // A skipped query keeps its last error.
  useAskAgain(isActive && !data && error !== undefined, () =>
    client.query({ query, variables: variables as Variables, fetchPolicy: 'network-only' }),
  );
}
