import { pictureOf } from './data/menu/pictureOf';
import {
  restaurantNumber,
  type OrderItem,
  type OrderModifier,
  type PlacedOrder,
} from './data/orders';
import { UNPAID } from './orderPayment';
import type { World } from './world';

type SentModifier = { name?: string; posItemId?: string | number; quantity?: number };

/** One line of an order as the app sends it. */
export type SentItem = {
  posItemId: string | number;
  name?: string;
  type?: string;
  price: string | number;
  quantity: number;
  modifiers?: SentModifier[];
  components?: { name?: string; posItemId?: string | number; modifiers?: SentModifier[] }[];
};

type SentOrder = Pick<PlacedOrder, 'refid' | 'modeType' | 'serviceType'> & {
  customer: Omit<PlacedOrder['customer'], 'phone'> & { phone?: string };
  payment: { total: string; method: string; discountedPrice?: string };
  items: SentItem[];
};

/** Keeps an order under the next number. Nobody cooks it before it is paid. */
export function placeOrder(world: World, sent: SentOrder): PlacedOrder {
  const { refid, modeType, serviceType, customer, payment, items } = sent;
  const restaurant = world.restaurants.find((each) => each.refid === refid);
  const orderId = takeOrderNumber(world);
  const { externalUserId, email, phone = '', address } = customer;
  const order: PlacedOrder = {
    webordernumber: `W${orderId}`,
    orderId,
    posOrderNumber: null,
    refid,
    restaurantId: restaurantNumber(refid),
    restaurantName: restaurant?.name ?? '',
    createdAt: new Date().toISOString(),
    status: 'Paid',
    customerStatus: UNPAID,
    deliveryStatus: null,
    modeType,
    serviceType,
    countryCode: restaurant?.countryCode ?? 'GB',
    payment: {
      total: payment.total,
      method: payment.method,
      discountedPrice: payment.discountedPrice ?? '0.00',
    },
    customer: { externalUserId, email, phone, address },
    items: items.map(orderItem),
  };
  world.orders.unshift(order);
  return order;
}

/** Orders whose number ends in 9 fail at the till: only a test that sets the number gets one. */
function takeOrderNumber(world: World): number {
  const orderId = world.nextOrderNumber;
  world.nextOrderNumber = orderId % 10 === 8 ? orderId + 2 : orderId + 1;
  return orderId;
}

function orderItem(item: SentItem): OrderItem {
  return {
    posItemId: String(item.posItemId),
    name: item.name ?? '',
    type: item.type ?? 'Single',
    price: Number(item.price).toFixed(2),
    quantity: String(item.quantity),
    imagePath: pictureOf(item.posItemId),
    modifiers: (item.modifiers ?? []).map(orderModifier),
    components: (item.components ?? []).map(({ name = '', posItemId, modifiers = [] }) => ({
      name,
      posItemId: String(posItemId),
      modifiers: modifiers.map(orderModifier),
    })),
  };
}

function orderModifier({ name = '', posItemId, quantity = 0 }: SentModifier): OrderModifier {
  return { name, posItemId: String(posItemId), quantity: String(quantity) };
}
