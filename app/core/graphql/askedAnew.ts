/**
 * For a query that asks the service each time. Answer and error both come back, perhaps together: the
 * caller decides which counts.
 */
export const askedAnew = { fetchPolicy: 'no-cache', errorPolicy: 'all' } as const;
