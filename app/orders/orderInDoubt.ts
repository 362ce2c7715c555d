import type { CollectBasketInput } from '#/basket/CollectBasketInput';
import { convertBasketToOrder } from '#/basket/orderLines';
import { logError } from '#/core/logging/logger';
import { readMemberId } from '#/core/member/readMemberId';
import type { OrderInput } from '#/orders/deliveryOrderDocuments';
import { PaymentError } from '#/payments/PaymentError';
import type { PaymentMethod } from '#/payments/paymentTypes';
import { getActiveRestaurantServiceAdapter } from '#/restaurants/activeRestaurant';
import type { ServiceType } from '#/restaurants/orderType/orderTypes';

/** An order for which the gateway was called, with all that its success will need. */
export type OrderInDoubt = CollectOrder | DeliveryOrder;

type Order = {
  webOrderNumber: string;
  paymentMethod: PaymentMethod;
  /** Under which it joins the live orders. */
  serviceType: ServiceType;
};

export type CollectOrder = Order & {
  modeType: 'ClickAndCollect';
  orderRequest: CollectBasketInput;
};

export type DeliveryOrder = Order & {
  modeType: 'Delivery';
  orderRequest: OrderInput;
  /** What the customer is shown. */
  vexaDeliveryId: string;
};

type Memory = {
  order: OrderInDoubt;
  basket: string;
  /** The bank said that it has reserved the money. */
  isReserved: boolean;
  since: number;
};

const LONGEST_DOUBT = 15 * 60_000;

/** By member. It outlives the screen, on which the customer may give up and begin again. */
const memories = new Map<string | undefined, Memory>();

/** The basket of the moment as a text to compare. */
const describeBasket = () =>
  JSON.stringify([getActiveRestaurantServiceAdapter()?.refid, convertBasketToOrder()]);

/**
 * Pays an order. True when the bank has reserved the money; false when nobody knows, and only the
 * order's status can tell. Until it has told, the next press asks for this order first.
 */
export async function payOrder(order: OrderInDoubt, pay: () => Promise<void>): Promise<boolean> {
  const memory = { order, basket: describeBasket(), isReserved: false, since: Date.now() };
  memories.set(readMemberId(), memory);
  try {
    await pay();
    memory.isReserved = true;
    return true;
  } catch (error) {
    const reservation = error instanceof PaymentError ? error.reservation : undefined;
    if (reservation === 'none') forgetOrderInDoubt(order.webOrderNumber);
    if (reservation !== 'possible') throw error;
    logError(error);
    return false;
  } finally {
    // The customer may have taken long over the gateway's sheet.
    memory.since = Date.now();
  }
}

/** For an order of which it is clear what became of it. */
export function forgetOrderInDoubt(webOrderNumber: string) {
  for (const [memberId, { order }] of memories) {
    if (order.webOrderNumber === webOrderNumber) memories.delete(memberId);
  }
}

/** The member's last order of which nobody knows yet what became of it. */
export function findOrderInDoubt() {
  const memory = memories.get(readMemberId());
  if (!memory || Date.now() - memory.since > LONGEST_DOUBT) return undefined;
  const { order, basket, isReserved } = memory;
  return { order, isReserved, isBasketUnchanged: basket === describeBasket() };
}
