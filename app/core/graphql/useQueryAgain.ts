import type { ErrorLike, OperationVariables } from '@apollo/client';
import type { useQuery } from '@apollo/client/react';
import { useState } from 'react';

import { useAskAgain } from '#/core/device/useAskAgain';

/**
 * Repeats a query whose last load has failed until it has an answer. It shows neither as a new load nor
 * as a new failure.
 */
export function useQueryAgain<Data, Variables extends OperationVariables>(
  { client, error, observable, variables }: useQuery.Result<Data, Variables>,
  isActive: boolean,
) {
  const { query } = observable;
  // A query keeps its error where the new answer is the one that it had before.
  const [settled, setSettled] = useState<ErrorLike>();
  // A skipped query keeps its last error.
  useAskAgain(isActive && error !== undefined && error !== settled, async () => {
    await client.query({
      query,
      variables: variables as Variables,
      fetchPolicy: 'network-only',
    });
    setSettled(error);
  });
}
