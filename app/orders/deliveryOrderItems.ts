/*
 * Turns basket lines, deposit lines and fees into one item shape for a delivery order, naming each
 * field so that nothing else on a line goes along.
 */
import type { DeliveryFeeItem } from '#/basket/deliveryFees';
import type { DrsFeeLine } from '#/basket/depositFees';
import type { OrderLineItem } from '#/basket/orderLines';
import { roundMoney } from '#/core/utils/roundMoney';
import type { DeliveryOrderItem } from '#/orders/deliveryOrderDocuments';
import { toPennies } from '#/orders/toPennies';

/** Only the fields that the delivery service knows. */
export function toOrderItem(line: OrderLineItem | DrsFeeLine): DeliveryOrderItem {
  const { type, name, isOffer, isReward, posItemId, quantity, level, productId } = line;
  // A line without a `parentId` key falls back to the empty object, so it gets `parentId` null and
  // `posPromoId` undefined.
  const { posPromoId, parentId = null }: Partial<OrderLineItem> = 'parentId' in line ? line : {};
  return {
    type,
    name,
    isOffer,
    isReward,
    posItemId,
    posPromoId,
    parentId,
    quantity,
    price: toPennies(line).price,
    modifiers: line.modifiers ?? [],
    components: line.components ?? [],
    level,
    productId,
  };
}

/** A fee is ordered like a product. */
export function toFeeItem({ name, posItemId, amount }: DeliveryFeeItem): DeliveryOrderItem {
  // The quantity is fixed at 1, so the price is the whole fee.
  return {
    type: 'Single',
    name,
    isReward: false,
    isOffer: false,
    posItemId,
    parentId: null,
    price: roundMoney(amount),
    quantity: 1,
    modifiers: [],
    components: [],
  };
}
