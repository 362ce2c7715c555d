import type { OrderLineItem } from '#/basket/lines/orderLines';
import type { DeliveryFeeItem } from '#/basket/totals/deliveryFees';
import type { DrsFeeLine } from '#/basket/totals/depositFees';
import { roundMoney } from '#/core/market/roundMoney';
import type { DeliveryOrderItem } from '#/orders/placing/deliveryOrderDocuments';
import { toPennies } from '#/orders/placing/toPennies';

/** Only the fields that the delivery service knows. */
export function toOrderItem(line: OrderLineItem | DrsFeeLine): DeliveryOrderItem {
  const { type, name, isOffer, isReward, posItemId, quantity, level, productId } = line;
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
