import { isRecord } from '#/core/records/isRecord';

const codeOf = (entry: unknown) =>
  isRecord(entry) && typeof entry.msg === 'string' ? entry.msg : '';

/** The first reason that a refused registration names; it is also the key of its text. */
export function getFirstApiError(answer: unknown): string {
  const { message, messages } = isRecord(answer) ? answer : {};
  const listed = Array.isArray(messages) ? messages : [];
  return [message, ...listed].map(codeOf).find(Boolean) ?? '500.error';
}
