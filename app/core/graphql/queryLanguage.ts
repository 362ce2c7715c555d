/**
 * What browsers get in place of the whole `graphql`: Apollo reads and writes queries, and the
 * schemas and their checks, two thirds of the package, are for servers.
 */
export * from 'graphql/error';
export * from 'graphql/language';
