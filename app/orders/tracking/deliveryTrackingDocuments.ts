import { gql } from '@apollo/client';
import type { TypedDocumentNode } from '@apollo/client';

import type { DeliveryOrderDetails } from '#/orders/orderRecords';

/** All that the delivery service tells of an order; null for one that it doesn't know. */
export const getOrderQuery: TypedDocumentNode<
  { getOrder?: DeliveryOrderDetails | null },
  { id: string }
> = gql`
  query GetOrder($id: String!) {
    getOrder(id: $id) {
      id
      vexaDeliveryId
      orderStatus
      partner
      partnerOrderDetails {
        mapOnlyWebViewUrl
      }
      deliveryEta {
        etaFrom
        etaTo
      }
      riderContact {
        name
        phone
        extension
      }
      deliveredAt
      deliveryProof {
        data {
          imageUrl
        }
        type
      }
      dropoffVerification {
        pinCode
      }
    }
  }
`;

/** One event of a delivery; null means no change. */
export type DeliveryStateChange = Omit<
  DeliveryOrderDetails,
  'partner' | 'deliveryProof' | 'dropoffVerification'
>;

export const stateChangeSubscription: TypedDocumentNode<
  { subscribeToStateChange?: DeliveryStateChange | null },
  { id: string }
> = gql`
  subscription SubscribeToStateChange($id: String!) {
    subscribeToStateChange(id: $id) {
      id
      vexaDeliveryId
      orderStatus
      partnerOrderDetails {
        mapOnlyWebViewUrl
      }
      deliveryEta {
        etaFrom
        etaTo
      }
      riderContact {
        name
        phone
        extension
      }
      deliveredAt
    }
  }
`;
