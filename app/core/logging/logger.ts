import { describeError } from '#/core/logging/errorMessage';
import { redactPrivateDetails } from '#/core/logging/redactPrivateDetails';
import { buildEnv } from '#/core/platform/app/buildEnv';
import { monitoring } from '#/core/platform/sdks/monitoring';

/** Details that may help to find a cause. Never add personal ones, such as addresses. */
type DetailName =
  'refId' | 'modeType' | 'posItemId' | 'itemName' | 'imageURL' | 'buildNumber' | 'reason';

type ErrorDetails = Partial<Record<DetailName, string | number | null>>;

function cleanDetails(details: ErrorDetails = {}) {
  const entries = Object.entries(details).map(([name, value]) => [
    name,
    typeof value === 'string' ? redactPrivateDetails(value) : value,
  ]);
  return Object.fromEntries(entries);
}

/** Calls monitoring. A failure there, at once or later, must never disturb the caller. */
function tellMonitoring(call: () => Promise<void>) {
  try {
    call().catch(() => {});
  } catch {
    // The SDK hasn't started or is broken, so this failure can't be reported either.
  }
}

/**
 * Reports a failure's message, stack and code. Nothing else of an error object is sent, as a
 * request's headers and body may be in it. `details` are sent only with a code.
 */
export function logError(error: unknown, code?: string, details?: ErrorDetails) {
  if (error === undefined || error === null || error === '') return;
  const { message, stack } = describeError(error);
  const context = code
    ? { native: { custom_error_code: code }, app_details: cleanDetails(details) }
    : {};
  tellMonitoring(() =>
    monitoring.addError(
      redactPrivateDetails(message),
      'custom',
      redactPrivateDetails(stack),
      context,
    ),
  );
}

/** Sends a line of diagnostics, except from production. */
export function logInfo(message: string) {
  if (!message || buildEnv('DATA_DOG_ENVIRONMENT') === 'prod') return;
  tellMonitoring(() => monitoring.info(redactPrivateDetails(message)));
}

/** `logInfo` and `logError` for services that take a logger. */
export const logger = { logMessage: logInfo, logError };

export type Logger = typeof logger;

/** Tells monitoring which member the session belongs to; without an id, none. */
export async function setMonitoredUser(id?: string) {
  await monitoring.setUser(id ? { id } : {});
}
