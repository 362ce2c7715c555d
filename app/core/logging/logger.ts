import { describeError } from '#/core/logging/errorMessage';
import { withoutPrivateDetails } from '#/core/logging/withoutPrivateDetails';
import { buildEnv } from '#/core/platform/app/buildEnv';
import { monitoring } from '#/core/platform/sdks/monitoring';

/** What may help to find a cause. Where customers live or what they search for is not among it. */
type DetailName =
  'refId' | 'modeType' | 'posItemId' | 'itemName' | 'imageURL' | 'buildNumber' | 'reason';

export type ErrorDetails = Partial<Record<DetailName, string | number | null>>;

function cleanDetails(details: ErrorDetails = {}) {
  const entries = Object.entries(details).map(([name, value]) => [
    name,
    typeof value === 'string' ? withoutPrivateDetails(value) : value,
  ]);
  return Object.fromEntries(entries);
}

/** Reporting must never disturb the caller, whether the SDK fails at once or later. */
function tellMonitoring(call: () => Promise<void>) {
  try {
    call().catch(() => {});
  } catch {
    // The SDK is not started yet, or broken: there is nobody left to tell.
  }
}

/**
 * Reports a failure by its message, stack and code. Nothing else that an error object holds goes out,
 * such as the headers and bodies of a request. `details` only go along with a code.
 */
export function logError(error: unknown, code?: string, details?: ErrorDetails) {
  if (error === undefined || error === null || error === '') return;
  const { message, stack } = describeError(error);
  const context = code
    ? { native: { custom_error_code: code }, app_details: cleanDetails(details) }
    : {};
  tellMonitoring(() =>
    monitoring.addError(
      withoutPrivateDetails(message),
      'custom',
      withoutPrivateDetails(stack),
      context,
    ),
  );
}

/** Sends a line of diagnostics, except from production. */
export function logInfo(message: string) {
  if (!message || buildEnv('DATA_DOG_ENVIRONMENT') === 'prod') return;
  tellMonitoring(() => monitoring.info(withoutPrivateDetails(message)));
}

/** The two operations for services that are handed a logger. */
export const logger = { logMessage: logInfo, logError };

export type Logger = typeof logger;

/** Names the member whose session monitoring follows; nobody's without an id. */
export async function setUser(id?: string) {
  await monitoring.setUser(id ? { id } : {});
}
