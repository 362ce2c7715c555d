/*
 * Creates a delivery order and then watches it until a restaurant has accepted it, both over the
 * one GraphQL client that the hook obtains. The input of `createOrder` is built by what
 * `useDeliveryOrderRequest` contributes to the result, and the `id` that creation returns is what
 * the wait needs, so the steps run in that order. Both steps report failure by throwing, and the
 * third argument of the error sets a timeout and an unknown state apart from a plain refusal.
 */
import { attachApiAccessTokenContext } from '#/core/graphql/authTokens';
import { isError } from '#/core/logging/errorMessage';
import { awaitOrderStatus, getStatusTime } from '#/orders/status/awaitOrderStatus';
import { findDeliveryOutcome, readDeliveryStatus } from '#/orders/status/deliveryStatus';
import { toVerdict } from '#/orders/status/orderOutcome';
import { createOrderMutation } from '#/orders/placing/deliveryOrderDocuments';
import type { OrderInput } from '#/orders/placing/deliveryOrderDocuments';
import { DeliveryOrderError } from '#/orders/placing/DeliveryOrderError';
import { useDeliveryOrderRequest } from '#/orders/placing/useDeliveryOrderRequest';
import { useVexaDeliveryGraphQLClient } from '#/restaurants/deliveryService/VexaDeliveryProvider';
import { CombinedGraphQLErrors } from '@apollo/client/errors';

type CreatedDeliveryOrder = {
  /** Web order number. */
  id: string;
  /** What the customer is shown. */
  vexaDeliveryId: string;
  /** What the customer pays, as the request had it. */
  total: string;
};

const NOT_CREATED = 'Error creating order';

/** The steps of a delivery order: request, creation, and the wait until a restaurant accepts it. */
export function useVexaDeliveryOrder() {
  const client = useVexaDeliveryGraphQLClient();

  /** Has the delivery service take an order, once; fails with a `DeliveryOrderError`. */
  async function createOrder(input: OrderInput): Promise<CreatedDeliveryOrder> {
    try {
      const { data } = await client.mutate({
        mutation: createOrderMutation,
        variables: { input },
        context: attachApiAccessTokenContext,
        fetchPolicy: 'no-cache',
      });
      // `data` or `createOrder` may be absent; the empty object then leaves both ids undefined,
      // and the check below fails instead of the destructuring.
      const { id, vexaDeliveryId } = data?.createOrder ?? {};
      if (id && vexaDeliveryId) return { id, vexaDeliveryId, total: input.payment.total };
      throw new DeliveryOrderError(
        NOT_CREATED,
        'Order details were empty, or contained empty id or vexaDeliveryId',
      );
    } catch (error) {
      // GraphQL errors arrive as a list, which is first made into one error so that there is a
      // single message to pass on. Other errors give their own message, and thrown values that
      // aren't errors their string form.
      const cause = CombinedGraphQLErrors.is(error)
        ? DeliveryOrderError.fromGraphQlErrors(NOT_CREATED, error.errors)
        : error;
      throw new DeliveryOrderError(NOT_CREATED, isError(cause) ? cause.message : String(cause));
    }
  }

  /** Settles once the restaurant has accepted a paid order; fails with a `DeliveryOrderError`. */
  async function waitForSuccessfulOrderCreationStatus({ id }: { id: string }): Promise<void> {
    // Reading and judging are kept apart: `read` fetches the status, and `judge` reduces each
    // answer to a verdict without asking anything itself.
    const outcome = await awaitOrderStatus({
      read: () => readDeliveryStatus(client, id),
      judge: (answer) => toVerdict(findDeliveryOutcome(answer)),
    });
    const time = `${getStatusTime('timeout')}ms`;
    // Callers must be able to tell the last two cases apart. With 'undecided' the service did
    // answer, but with no final status. With 'unknown' the last check failed, so the restaurant
    // may have accepted the order all the same.
    switch (outcome.verdict) {
      case 'success':
        return;
      case 'failure':
        throw new DeliveryOrderError(
          `Order status changed to a failure status: '${outcome.answer?.orderStatus}'`,
        );
      case 'undecided':
        throw new DeliveryOrderError(
          `Timed out waiting for order status to change (waited ${time})`,
          '',
          'timeout',
        );
      case 'unknown':
        throw new DeliveryOrderError(
          `Last order status check failed before timing out (timed out after ${time})`,
          '',
          'unknown',
        );
    }
  }

  return {
    ...useDeliveryOrderRequest(),
    createOrder,
    waitForSuccessfulOrderCreationStatus,
  };
}
