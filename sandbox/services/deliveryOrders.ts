import { accessTokenState } from '../checks';
import { UNPAID } from '../orderPayment';
import { placeOrder, type SentItem } from '../placeOrder';
import { ServiceError, type GraphQLService } from '../service';
import type { World } from '../world';
import { moveOn } from './orders';

/** `OrderInput` of the schema, which has checked it before it arrives here. */
type SentDelivery = {
  refId: string;
  items: (SentItem & { price: number })[];
  customer: { externalUserId: string; email: string; phone: string };
  address: { summaryLine: string };
  payment: { total: string; method: string };
  quoteId: string;
};

export const deliveryOrderSchema = `
  type Mutation { createOrder(input: OrderInput!): CreatedOrder }
  extend type Query { getOrder(id: String!): Order }
  type CreatedOrder { id: String, vexaDeliveryId: String }
  type Order { id: String, orderStatus: String }
  input OrderInput {
    refId: String!, items: [OrderItemInput!]!, customer: OrderCustomerInput!,
    address: OrderAddressInput!, driverInstructions: String!, payment: OrderPaymentInput!,
    origin: OrderOriginInput!, quoteId: String!
  }
  input OrderItemInput {
    type: String!, name: String!, isOffer: Boolean!, isReward: Boolean!, posItemId: ID!,
    posPromoId: ID, parentId: ID, quantity: Int!, price: Float!,
    modifiers: [OrderModifierInput!]!, components: [OrderComponentInput!]!, level: Int,
    productId: ID
  }
  input OrderModifierInput { name: String, posItemId: ID, price: Float, quantity: Int }
  input OrderComponentInput {
    name: String, posItemId: ID, price: Float, modifiers: [OrderModifierInput!]!
  }
  input OrderCustomerInput {
    firstName: String!, lastName: String!, phone: String!, email: String!, externalUserId: String!
  }
  input OrderAddressInput {
    summaryLine: String, line1: String, line2: String, city: String, postcode: String,
    countryCode: String!, location: OrderLocationInput
  }
  input OrderLocationInput { lat: Float!, lon: Float! }
  input OrderPaymentInput {
    subTotal: String!, total: String!, method: OrderPaymentMethod!, deliveryFee: String!
  }
  enum OrderPaymentMethod { Card ApplePay GooglePay }
  input OrderOriginInput {
    name: String!, version: String!, deviceId: String, location: OriginLocationInput, os: OriginOs
  }
  input OriginLocationInput { accuracy: Float!, lat: Float!, lon: Float! }
  enum OriginOs { Android IOS }
`;

/** Takes orders that are brought to the door, and tells how far they are. */
export const deliveryOrderResolvers: GraphQLService['resolvers'] = {
  createOrder: ({ input }, { world, headers }) => {
    const sent: SentDelivery = Object(input);
    if (accessTokenState(headers.authorization) !== 'valid') {
      throw new ServiceError('The access token is not valid.', 'UnauthorizedException');
    }
    const problem = findProblem(world, sent);
    if (problem) throw new ServiceError(problem, 'ValidationError');

    const { refId: refid, items, customer, address, payment } = sent;
    const order = placeOrder(world, {
      refid,
      modeType: 'Delivery',
      serviceType: 'Delivery',
      customer: { ...customer, address: address.summaryLine },
      payment,
      items,
    });
    const id = order.webordernumber;
    const vexaDeliveryId = `V${order.orderId}`;
    world.deliveries[id] = { id, vexaDeliveryId, orderStatus: UNPAID };
    return { id, vexaDeliveryId };
  },

  getOrder: ({ id }, { world }) => {
    const delivery = world.deliveries[String(id)];
    if (!delivery) return null;
    delivery.orderStatus = nextStatus(world, delivery);
    return delivery;
  },
};

function findProblem(world: World, { quoteId, refId, customer, items, payment }: SentDelivery) {
  const quote = world.quotes[quoteId];
  if (!quote || quote.refid !== refId) return 'The quote is not known.';
  if (Date.parse(quote.validUntil) < Date.now()) return 'The quote has run out.';
  if (!world.members.some(({ user }) => user.externaluserid === customer.externalUserId)) {
    return 'The customer is not known.';
  }
  const total = items.reduce((sum, { price, quantity }) => sum + price * quantity, 0);
  return total.toFixed(2) === payment.total ? undefined : 'The lines are not the total.';
}

/** Paid orders are a step further at each question, until the restaurant has taken or failed them. */
function nextStatus({ orders }: World, { id, orderStatus }: World['deliveries'][string]): string {
  const order = orders.find(({ webordernumber }) => webordernumber === id);
  if (!order || order.customerStatus === UNPAID) return orderStatus;
  if (orderStatus === UNPAID) return 'Injected';
  if (orderStatus !== 'Injected') return orderStatus;
  moveOn(order);
  return order.customerStatus === 'Failed' ? 'Failed' : 'Accepted';
}
