import { gql } from '@apollo/client';
import type { TypedDocumentNode } from '@apollo/client';

import type { OrderComponent, OrderLineItem, OrderModifier } from '#/basket/lines/orderLines';
import type { CollectBasketInput } from '#/basket/service/CollectBasketInput';
import type { OrderOriginAnnotations } from '#/orders/placing/useOrderOriginAnnotations';
import type { DeliveryOrderStatus } from '#/restaurants/deliveryService/vexaDeliveryService';

/** One line of a delivery order, which can also be a fee. */
export type DeliveryOrderItem = Pick<
  OrderLineItem,
  'type' | 'name' | 'isOffer' | 'isReward' | 'posPromoId' | 'parentId' | 'quantity' | 'price'
> & {
  posItemId?: OrderLineItem['posItemId'];
  modifiers: OrderModifier[];
  components: OrderComponent[];
  level?: number;
  productId?: OrderLineItem['productId'];
};

/** A delivery order as the delivery service takes it; amounts have two decimals. */
export type OrderInput = {
  refId: string;
  items: DeliveryOrderItem[];
  customer: {
    firstName: string;
    lastName: string;
    /** With the country's code. */
    phone: string;
    email?: string;
    externalUserId: string;
  };
  address: {
    summaryLine?: string;
    line1?: string;
    line2?: string;
    city?: string;
    postcode?: string;
    countryCode: string;
    location?: { lat: number; lon: number };
  };
  driverInstructions: string;
  payment: {
    /** After promotions. */
    subTotal: string;
    total: string;
    method: CollectBasketInput['payment']['method'];
    /** All fees together. */
    deliveryFee: string;
  };
  origin: {
    name: 'App';
    version: string;
    deviceId?: string;
    location?: OrderOriginAnnotations['location'];
    os?: OrderOriginAnnotations['originOS'];
  };
  quoteId: string;
};

export const createOrderMutation: TypedDocumentNode<
  { createOrder?: { id?: string | null; vexaDeliveryId?: string | null } | null },
  { input: OrderInput }
> = gql`
  mutation CreateOrder($input: OrderInput!) {
    createOrder(input: $input) {
      id
      vexaDeliveryId
    }
  }
`;

/** How far an order is; null for one that the service doesn't know. */
export type DeliveryStatusAnswer = { orderStatus?: keyof typeof DeliveryOrderStatus } | null;

export const getOrderStatusQuery: TypedDocumentNode<
  { getOrder?: DeliveryStatusAnswer },
  { id: string }
> = gql`
  query GetOrder($id: String!) {
    getOrder(id: $id) {
      id
      orderStatus
    }
  }
`;
