import { gql } from '#/core/graphql/graphQLDocument';
import type { GraphQLDocument } from '#/core/graphql/graphQLDocument';

/** Decimal degrees; the service answers 0 for a place that it doesn't know. */
export type FoundPoint = { lat?: number | null; lng?: number | null };

export type SoftGeoCodeAnswer = {
  softGeocode?: (FoundPoint & { error?: { message?: string | null } | null }) | null;
};

/** A place that matches what was typed. */
export type PlaceSuggestion = { description: string; placeId: string };

export const findAddressGeoCodeQuery: GraphQLDocument<
  { findAddressGeoCode?: FoundPoint | null },
  { summaryLine: string; postCode: string }
> = gql`
  query findAddressGeoCode($summaryLine: String!, $postCode: String!) {
    findAddressGeoCode(summaryLine: $summaryLine, postCode: $postCode) {
      lat
      lng
    }
  }
`;

export const placeLookup: GraphQLDocument<
  { placeLookup?: PlaceSuggestion[] | null },
  { searchTerm: string }
> = gql`
  query placeLookup($searchTerm: String!) {
    placeLookup(searchTerm: $searchTerm) {
      description
      placeId
    }
  }
`;

export const softGeoCode: GraphQLDocument<SoftGeoCodeAnswer, { summaryLine: string }> = gql`
  query softGeocode($summaryLine: String!) {
    softGeocode(summaryLine: $summaryLine) {
      lat
      lng
      error {
        message
      }
    }
  }
`;
