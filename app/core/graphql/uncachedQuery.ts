/**
 * Options of a query that must ask the service each time. It may return an answer and an error
 * together, and the caller decides which one counts.
 */
export const uncachedQuery = { fetchPolicy: 'no-cache', errorPolicy: 'all' } as const;
