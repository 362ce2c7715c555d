import { buildSchema, coerceInputValue, isInputType } from 'graphql';
import { buildSetting } from '../buildSetting';
import type { PlacedOrder } from '../data/orders';
import { decipher } from '../decipher';
import { UNPAID } from '../orderPayment';
import { refuse, type Route, type ServiceAnswer, type ServiceRequest } from '../service';
import { basketService, orderBasket, type CollectBasket } from './basket';

const CHECK_IN_STATES = ['Injected', 'Recalling', 'Recalled'];

/** A member's orders: the recent ones, one in detail, its way through the kitchen, the check-in. */
export const orderRoutes: Route[] = [
  {
    method: 'GET',
    path: '/api/v3/orders/:member/:start/:end',
    handle: ({ world, memberId, params }) => {
      if (params.member !== memberId) return refuse(401, '401.invalidUserToken');
      const orders = world.orders.filter(
        ({ customer, customerStatus }) =>
          customer.externalUserId === memberId && customerStatus !== UNPAID,
      );
      // The kitchen goes on while nobody asks for the status.
      orders.filter(({ customerStatus }) => customerStatus === 'Pending').forEach(moveOn);
      // Both ends count from 1 and belong to the page.
      return { body: { records: orders.slice(Number(params.start) - 1, Number(params.end)) } };
    },
  },
  {
    method: 'POST',
    path: '/api/v3/baskets',
    handle: (request) => {
      if (!request.memberId) return refuse(401, '401.invalidUserToken');
      const basket = readBasket(request.body);
      if (!basket) return refuse(400, '400.invalidBasket');
      const { id: webOrderNumber, error } = orderBasket(basket, request);
      return error ? refuse(400, error.code) : { body: { webOrderNumber } };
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

const basketInput = buildSchema(basketService.schema).getType('CollectBasketInput');

/** A basket that has all that the basket service asks for; enciphered ones come as `{data}`. */
function readBasket(body: unknown): CollectBasket | undefined {
  try {
    const { data } = Object(body);
    const sent = data ? JSON.parse(decipher(String(data), buildSetting('AUTH_SALT'))) : body;
    return isInputType(basketInput) ? Object(coerceInputValue(sent, basketInput)) : undefined;
  } catch {
    return undefined;
  }
}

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
export function moveOn(order: PlacedOrder) {
  if (order.customerStatus === 'Recalling') order.customerStatus = 'Recalled';
  if (order.customerStatus !== 'Pending') return;
  if (order.webordernumber.endsWith('9')) {
    order.customerStatus = 'Failed';
    if (order.deliveryStatus) order.deliveryStatus = 'Failed';
    return;
  }
  order.customerStatus = 'Injected';
  order.posOrderNumber = order.webordernumber.slice(-3);
}
