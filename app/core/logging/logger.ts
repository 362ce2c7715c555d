import { buildEnv } from '#/core/platform/buildEnv';
import { monitoring } from '#/core/platform/monitoring';

import { describeError } from './errorMessage';

export type ErrorDetails = Record<string, unknown>;

/** Reporting must never disturb the caller, whether the SDK fails at once or later. */
function tellMonitoring(call: () => Promise<void>) {
  try {
    call().catch(() => {});
  } catch {
    // The SDK is not started yet, or broken: there is nobody left to tell.
  }
}

/** Reports a failure. `details` only go along with a code. */
export function logError(error: unknown, code?: string, details?: ErrorDetails) {
  if (error === undefined || error === null || error === '') return;
  const { message, stack } = describeError(error);
  const context = code ? { native: { custom_error_code: code }, app_details: { ...details } } : {};
  tellMonitoring(() => monitoring.addError(message, 'custom', stack, context));
}

/** Sends a line of diagnostics, except from production. */
export function logInfo(message: string) {
  if (!message || buildEnv('DATA_DOG_ENVIRONMENT') === 'prod') return;
  tellMonitoring(() => monitoring.info(message));
}

/** The two operations for services that are handed a logger. */
export const logger = { logMessage: logInfo, logError };

export type Logger = typeof logger;

/** Names the member whose session monitoring follows; nobody's without an id. */
export async function setUser(id?: string) {
  await monitoring.setUser(id ? { id } : {});
}
