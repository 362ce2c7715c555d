import { useEffect } from 'react';

import type { Logger } from '#/core/logging/logger';

/** Logs each new error of a query, as queries return errors and don't throw them. */
export function useQueryErrorLog(
  error: unknown,
  code: string,
  logger: Pick<Logger, 'logError'> | undefined,
) {
  useEffect(() => logger?.logError(error, code), [code, error, logger]);
}
