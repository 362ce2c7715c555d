import type { ApolloClient } from '@apollo/client';

import { isError } from '#/core/logging/errorMessage';
import { logInfo } from '#/core/logging/logger';
import { toOutcome } from '#/orders/status/orderOutcome';
import type { OrderOutcome } from '#/orders/status/orderOutcome';
import { getOrderStatusQuery } from '#/orders/placing/deliveryOrderDocuments';
import type { DeliveryStatusAnswer } from '#/orders/placing/deliveryOrderDocuments';
import { DeliveryOrderStatus } from '#/restaurants/deliveryService/vexaDeliveryService';

type Status = keyof typeof DeliveryOrderStatus;

const accepted: (Status | undefined)[] = [
  DeliveryOrderStatus.Accepted,
  DeliveryOrderStatus.RiderAssigned,
  DeliveryOrderStatus.RiderUnassigned,
  DeliveryOrderStatus.Recalled,
  DeliveryOrderStatus.RiderArrived,
  DeliveryOrderStatus.RiderInTransit,
  DeliveryOrderStatus.RiderNearby,
  DeliveryOrderStatus.Delivered,
  DeliveryOrderStatus.Complete,
];

const failed: (Status | undefined)[] = [
  DeliveryOrderStatus.Failed,
  DeliveryOrderStatus.Cancelled,
  DeliveryOrderStatus.Refunded,
];

const delivered: (Status | undefined)[] = [
  DeliveryOrderStatus.Delivered,
  DeliveryOrderStatus.Complete,
];

/** What an answer says about a paid delivery; one that the service doesn't know has failed. */
export function judgeDeliveryStatus(order: DeliveryStatusAnswer) {
  if (!order || failed.includes(order.orderStatus)) return 'failure';
  return accepted.includes(order.orderStatus) ? 'success' : undefined;
}

/** What became of a delivery that was to be paid. */
export function findDeliveryOutcome(order: DeliveryStatusAnswer): OrderOutcome {
  if (order?.orderStatus === DeliveryOrderStatus.Draft) return 'draft';
  if (delivered.includes(order?.orderStatus)) return 'handed over';
  return toOutcome(judgeDeliveryStatus(order));
}

/** How far the delivery service says an order is; null when it doesn't know the order. */
export async function readDeliveryStatus(
  client: ApolloClient,
  id: string,
): Promise<DeliveryStatusAnswer> {
  try {
    const { data } = await client.query({
      query: getOrderStatusQuery,
      variables: { id },
      fetchPolicy: 'no-cache',
      // Apollo would otherwise share the answer of an earlier request, which may never come.
      context: { queryDeduplication: false },
    });
    if (data?.getOrder === undefined) throw new Error('The answer held no order');
    return data.getOrder;
  } catch (error) {
    logInfo(`Error while fetching order status: ${isError(error) ? error.message : error}`);
    throw error;
  }
}
