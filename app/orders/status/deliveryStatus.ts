import type { ApolloClient } from '@apollo/client';

import { isError } from '#/core/logging/errorMessage';
import { logInfo } from '#/core/logging/logger';
import type { OrderOutcome } from '#/orders/status/orderOutcome';
import { getOrderStatusQuery } from '#/orders/placing/deliveryOrderDocuments';
import type { DeliveryStatusAnswer } from '#/orders/placing/deliveryOrderDocuments';
import { DeliveryOrderStatus } from '#/restaurants/deliveryService/vexaDeliveryService';

const outcomes: Partial<Record<string, OrderOutcome>> = {
  [DeliveryOrderStatus.Draft]: 'draft',
  [DeliveryOrderStatus.Accepted]: 'taken',
  [DeliveryOrderStatus.RiderAssigned]: 'taken',
  [DeliveryOrderStatus.RiderUnassigned]: 'taken',
  [DeliveryOrderStatus.Recalled]: 'taken',
  [DeliveryOrderStatus.RiderArrived]: 'taken',
  [DeliveryOrderStatus.RiderInTransit]: 'taken',
  [DeliveryOrderStatus.RiderNearby]: 'taken',
  [DeliveryOrderStatus.Delivered]: 'handed over',
  [DeliveryOrderStatus.Complete]: 'handed over',
  [DeliveryOrderStatus.Failed]: 'failed',
  [DeliveryOrderStatus.Cancelled]: 'failed',
  [DeliveryOrderStatus.Refunded]: 'failed',
};

/** What became of a delivery that was to be paid. The service may hear late of one that is new. */
export const findDeliveryOutcome = (order: DeliveryStatusAnswer): OrderOutcome =>
  order ? (outcomes[String(order.orderStatus)] ?? 'on its way') : 'draft';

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
