/*
 * Holds the query for a device's saved cards and the mutation that deletes one of them.
 */
import { gql } from '@apollo/client';
import type { TypedDocumentNode } from '@apollo/client';

import type { FetchedCard } from '#/payments/savedCards/savedCards';

/**
 * Each card's `id` must stay in the selection: with the type name it identifies the cached record
 * that a deletion removes.
 */
export const getSavedCardsQuery: TypedDocumentNode<
  { getSavedCards: FetchedCard[] },
  { deviceId: string }
> = gql`
  query getSavedCards($deviceId: String!) {
    getSavedCards(deviceId: $deviceId) {
      id
      cardToken
      bank
      cardScheme
      cardLastFour
      endDate
      billingAddress {
        address1
        address2
        town
        postCode
      }
    }
  }
`;

/**
 * `useSavedCards` takes the answer as the deleted card's id.
 */
export const deleteSavedCardMutation: TypedDocumentNode<
  { deleteSavedCard?: string | null },
  { input: { deviceId: string; id: string } }
> = gql`
  mutation deleteSavedCard($input: DeleteSavedCardInput!) {
    deleteSavedCard(input: $input)
  }
`;
