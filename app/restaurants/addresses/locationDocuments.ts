import { gql } from '@apollo/client';
import type { TypedDocumentNode } from '@apollo/client';

/** Decimal degrees; the service answers 0 for a place that it doesn't know. */
export type FoundPoint = { lat?: number | null; lng?: number | null };

export type SoftGeoCodeAnswer = {
  softGeocode?: (FoundPoint & { error?: { message?: string | null } | null }) | null;
};

/** A place that matches what was typed. */
export type PlaceSuggestion = { description: string; placeId: string };

export const findAddressGeoCodeQuery: TypedDocumentNode<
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

export const placeLookup: TypedDocumentNode<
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

export const softGeoCode: TypedDocumentNode<SoftGeoCodeAnswer, { summaryLine: string }> = gql`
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
