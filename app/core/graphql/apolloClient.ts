import { ApolloClient, ApolloLink, gql, InMemoryCache } from '@apollo/client';
import type { TypedDocumentNode } from '@apollo/client';

import type { GraphQLDocument } from '#/core/graphql/graphQLDocument';
import * as links from '#/core/graphql/links';

/** Gives a client's links in the order in which an operation meets them. */
export type GetLinks = (make: typeof links) => ApolloLink[];

export function createApolloClient(getLinks: GetLinks): ApolloClient {
  return new ApolloClient({
    link: ApolloLink.from(getLinks(links)),
    cache: new InMemoryCache(),
    // In development these would keep every client that was ever made, with its cache.
    devtools: { enabled: false },
  });
}

/** Gives the same record for the same text. */
export function parse<Data, Variables>({
  text,
}: GraphQLDocument<Data, Variables>): TypedDocumentNode<Data> {
  return gql(text);
}
