import { isRecord } from '#/core/records/isRecord';

/** Whether a caught value has a message. */
export function isError(value: unknown): value is { message: string } {
  return isRecord(value) && typeof value.message === 'string';
}

/** Turns a caught value, which may be anything, into an error. */
export function toError(value: unknown): Error {
  return value instanceof Error ? value : new Error(String(value));
}

function messageOf(error: unknown): string {
  const { message, name, stack } = Object(error) as Partial<Error>;
  if (typeof message === 'string' && message) return message;
  return `Error message is null. Message: ${message}, name: ${name}, stack: ${JSON.stringify(stack)} `;
}

/** The message and stack for monitoring; a GraphQL answer's errors get one line each. */
export function describeError(error: unknown): { message: string; stack: string } {
  if (typeof error === 'string') return { message: error, stack: '' };

  const { errors } = Object(error) as { errors?: unknown };
  if (Array.isArray(errors) && errors.length > 0) {
    return { message: errors.map(messageOf).join('\n'), stack: '' };
  }
  if (error instanceof Error && !Array.isArray(errors)) {
    return { message: messageOf(error), stack: error.stack ?? '' };
  }
  return { message: 'No error message found', stack: '' };
}
