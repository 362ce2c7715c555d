import { accessTokenState } from '../checks';
import { isoInMinutes } from '../data/dates';
import type { Delivery } from '../data/deliveries';
import type { PlacedOrder } from '../data/orders';
import { UNPAID } from '../orderPayment';
import { placeOrder, type SentItem } from '../placeOrder';
import { ServiceError, type GraphQLService, type ServiceRequest } from '../service';
import { withOrigin } from '../withOrigin';
import type { World } from '../world';
import { isOpenFor } from './basket';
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
  type Subscription { subscribeToStateChange(id: String!): Order }
  type Order {
    id: String, orderStatus: String, vexaDeliveryId: String, partner: String,
    partnerOrderDetails: PartnerOrderDetails, deliveryEta: DeliveryEta, riderContact: RiderContact,
    deliveredAt: String, deliveryProof: DeliveryProof, dropoffVerification: DropoffVerification
  }
  type PartnerOrderDetails { mapOnlyWebViewUrl: String }
  type DeliveryEta { etaFrom: String, etaTo: String }
  type RiderContact { name: String, phone: String, extension: String }
  type DeliveryProof { data: ProofData, type: String }
  type ProofData { imageUrl: String }
  type DropoffVerification { pinCode: String }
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
    const { partner } = world.deliveryTerms[refid];
    world.deliveries[id] = { id, vexaDeliveryId, orderStatus: UNPAID, partner };
    return { id, vexaDeliveryId };
  },

  getOrder: ({ id }, { world, origin }) => {
    const delivery = world.deliveries[String(id)];
    if (!delivery) return null;
    delivery.orderStatus = nextStatus(world, delivery);
    if (delivery.orderStatus === 'Accepted')
      delivery.deliveryEta ??= estimateArrival(world, delivery);
    return withOrigin(delivery, origin);
  },
};

/** As soon as the restaurant has the order, its partner says when it comes. */
function estimateArrival({ orders, deliveryTerms }: World, { id }: Delivery) {
  const order = orders.find(({ webordernumber }) => webordernumber === id);
  if (!order) return undefined;
  const { begin, end } = deliveryTerms[order.refid].minutes;
  return { etaFrom: isoInMinutes(begin), etaTo: isoInMinutes(end) };
}

/** How the orders service lists an order, by its status at the delivery service. */
const orderStates: Record<string, Pick<PlacedOrder, 'deliveryStatus' | 'status'>> = {
  Delivered: { deliveryStatus: 'Delivered', status: 'Complete' },
  Complete: { deliveryStatus: 'Delivered', status: 'Complete' },
  Cancelled: { deliveryStatus: 'Cancelled', status: 'Cancelled' },
  Failed: { deliveryStatus: 'Undeliverable', status: 'Cancelled' },
  Refunded: { deliveryStatus: 'Delivered', status: 'Refunded' },
};

/** Changes what is known of a delivery, and tells whoever follows it. */
export function changeDelivery(
  { world, publish }: Pick<ServiceRequest, 'world' | 'publish'>,
  delivery: Delivery,
  changes: Partial<Delivery>,
) {
  Object.assign(delivery, changes);
  const order = world.orders.find(({ webordernumber }) => webordernumber === delivery.id);
  const onItsWay = { deliveryStatus: 'Pending', status: 'Paid' };
  if (order) Object.assign(order, orderStates[delivery.orderStatus] ?? onItsWay);
  publish('delivery', 'subscribeToStateChange', delivery);
}

function findProblem(world: World, { quoteId, refId, customer, items, payment }: SentDelivery) {
  const quote = world.quotes[quoteId];
  if (!quote || quote.refid !== refId) return 'The quote is not known.';
  if (Date.parse(quote.validUntil) < Date.now()) return 'The quote has run out.';
  if (!world.members.some(({ user }) => user.externaluserid === customer.externalUserId)) {
    return 'The customer is not known.';
  }
  const isOpen = isOpenFor({ refid: refId, serviceType: 'Delivery' }, world);
  if (!isOpen) return 'The restaurant is closed.';
  const hasEnded = ({ posItemId }: SentItem) =>
    world.discountRules.some((rule) => rule.posItemId === posItemId && rule.status !== 'ACTIVE');
  if (items.some(hasEnded)) return 'A discount has ended.';
  const total = items.reduce((sum, { price, quantity }) => sum + price * quantity, 0);
  return total.toFixed(2) === payment.total ? undefined : 'The lines are not the total.';
}

/** Moves a paid order a step on with each question, until the restaurant has taken or failed it. */
function nextStatus({ orders }: World, { id, orderStatus }: World['deliveries'][string]): string {
  const order = orders.find(({ webordernumber }) => webordernumber === id);
  if (!order || order.customerStatus === UNPAID) return orderStatus;
  if (orderStatus === UNPAID) return 'Injected';
  if (orderStatus !== 'Injected') return orderStatus;
  moveOn(order);
  return order.customerStatus === 'Failed' ? 'Failed' : 'Accepted';
}
