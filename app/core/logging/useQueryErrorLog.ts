import { useEffect } from 'react';

import type { Logger } from '#/core/logging/logger';

/** Reports each new failure of a query, which shows in its result and is never thrown. */
export function useQueryErrorLog(
  error: unknown,
  code: string,
  logger: Pick<Logger, 'logError'> | undefined,
) {
  useEffect(() => logger?.logError(error, code), [code, error, logger]);
}
