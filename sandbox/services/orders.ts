import type { PlacedOrder } from '../data/orders';
import { refuse, type Route, type ServiceAnswer, type ServiceRequest } from '../service';

const CHECK_IN_STATES = ['Injected', 'Recalling', 'Recalled'];

/** A member's orders: the recent ones, one in detail, its way through the kitchen, the check-in. */
export const orderRoutes: Route[] = [
  {
    method: 'GET',
    path: '/api/v3/orders/:member/:start/:end',
    handle: ({ world, memberId, params }) => {
      if (params.member !== memberId) return refuse(401, '401.invalidUserToken');
      const orders = world.orders.filter(({ customer }) => customer.externalUserId === memberId);
      // Both ends count from 1 and belong to the page.
      return { body: { records: orders.slice(Number(params.start) - 1, Number(params.end)) } };
    },
  },
  {
    method: 'GET',
    path: '/api/v3/baskets/:member/orders/:order',
    handle: (request) => forOrder(request, (order) => ({ body: order })),
  },
  {
    method: 'GET',
    path: '/api/v3/baskets/:order/status',
    handle: (request) =>
      forOrder(request, (order) => {
        const { customerStatus, posOrderNumber } = order;
        moveOn(order);
        return { body: { customerStatus, posOrderNumber } };
      }),
  },
  {
    method: 'PUT',
    path: '/api/v3/baskets/:order/recall',
    handle: (request) =>
      forOrder(request, (order) => {
        if (!CHECK_IN_STATES.includes(order.customerStatus)) {
          return refuse(409, '409.orderNotReady');
        }
        if (order.customerStatus === 'Injected') order.customerStatus = 'Recalling';
        return { body: {} };
      }),
  },
];

/** Lets members at their own orders only. */
function forOrder(
  { world, memberId, params }: ServiceRequest,
  handle: (order: PlacedOrder) => ServiceAnswer,
): ServiceAnswer {
  const order = world.orders.find(
    ({ webordernumber, customer }) =>
      webordernumber === params.order && customer.externalUserId === memberId,
  );
  return order ? handle(order) : refuse(404, '404.orderNotFound');
}

/** Each question finds the order one step further; numbers that end in 9 never reach the till. */
function moveOn(order: PlacedOrder) {
  if (order.customerStatus === 'Recalling') order.customerStatus = 'Recalled';
  if (order.customerStatus !== 'Pending') return;
  if (order.webordernumber.endsWith('9')) {
    order.customerStatus = 'Failed';
    return;
  }
  order.customerStatus = 'Injected';
  order.posOrderNumber = order.webordernumber.slice(-3);
}
