import { basketSelectors } from '#/basket/basketSelectors';
import type { KeyedBasketItem } from '#/basket/basketTypes';
import { store } from '#/core/globalStore/store';
import { readMemberId } from '#/core/member/readMemberId';
import { toServerTime } from '#/core/rest/serverTime';
import { listOptions } from '#/menu/product/modifierGroups';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { getOrderMode } from '#/orderState/activeOrderType';
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import type { ModeType, ServiceType } from '#/orderState/orderTypes';
import type { PaymentMethod } from '#/payments/paymentTypes';

/** An order that is to be paid. The phone stores it, so it holds nothing about person or card. */
export type OrderToPay = {
  webordernumber: string;
  /** Another member may sign in on this phone. */
  memberId: string;
  /** As the orders service will list it. */
  order: RecentOrderSummary;
  /** For the order's entry among the live orders. */
  serviceType: ServiceType;
  paymentType: PaymentMethod['type'];
  /** A delivery's number as the customer sees it. */
  vexaDeliveryId?: string;
  /** What the basket held; absent once the customer has emptied it. */
  food?: string;
};

/** One unit of a line as the kitchen sees it, without its price and its random line key. */
function describeUnit({ item, config }: KeyedBasketItem): string {
  const changes = listOptions(config.modifiers.options)
    .filter((option) => option.quantityModified())
    .map((option) => [option.componentGroupKey, option.posItemId, option.quantity.current].join());
  const components = Object.values(config.components).map(({ posItemId }) => posItemId);
  return [item.type, item.posItemId, config.level, components.sort(), changes.sort()].join('|');
}

/** The food in the basket as a text to compare; bags and donations don't count. */
function describeFood(): string {
  const state = store.getState();
  const { bagTaxPosItemIds, foundationPosItemId } = state.Basket.config;
  const charges = [...bagTaxPosItemIds, foundationPosItemId];
  const units = new Map<string, number>();
  for (const line of basketSelectors.getBasketItems(state)) {
    if (charges.includes(line.item.posItemId)) continue;
    const unit = describeUnit(line);
    units.set(unit, (units.get(unit) ?? 0) + line.config.quantity);
  }
  return [...units]
    .map(([unit, quantity]) => `${quantity} x ${unit}`)
    .sort()
    .join('\n');
}

type Facts = Pick<OrderToPay, 'serviceType' | 'vexaDeliveryId'> & {
  webOrderNumber: string;
  modeType: ModeType;
  paymentMethod: PaymentMethod;
  request: {
    serviceType?: string;
    items: { name: string; posItemId?: string | number | null; type: string; quantity: number }[];
    payment: { total: string; method: string };
  };
};

/** The record to keep of an order that the services have created, made from the current basket. */
export function describeOrderToPay({
  webOrderNumber,
  modeType,
  paymentMethod,
  request,
  ...facts
}: Facts): OrderToPay {
  const { refid = '', name, countryCode = '' } = getActiveRestaurantServiceAdapter() ?? {};
  const { total, method } = request.payment;
  // The request has a line for the member's discount, which the orders service won't list.
  const { discounts } = store.getState().Basket;
  const isDiscount = ({ posItemId }: { posItemId?: string | number | null }) =>
    discounts.some(({ discountDetails }) => discountDetails?.productId === String(posItemId));
  const items = request.items.filter((line) => !isDiscount(line));
  const memberId = readMemberId() ?? '';
  return {
    ...facts,
    webordernumber: webOrderNumber,
    memberId,
    order: {
      webordernumber: webOrderNumber,
      refid,
      restaurantName: name,
      createdAt: new Date(toServerTime(Date.now())).toISOString(),
      customerStatus: 'Pending',
      modeType,
      serviceType: request.serviceType,
      countryCode,
      payment: { total, method },
      customer: { externalUserId: memberId },
      items: items.map(({ name: itemName, type, quantity, posItemId }) => ({
        ...{ name: itemName, type, quantity },
        posItemId: posItemId ?? '',
      })),
    },
    paymentType: paymentMethod.type,
    food: describeFood(),
  };
}

/** Whether the basket still holds what was ordered. */
export function isBasketOf({ order, food }: OrderToPay): boolean {
  return (
    order.refid === (getActiveRestaurantServiceAdapter()?.refid ?? '') &&
    order.modeType === getOrderMode(store.getState()) &&
    food === describeFood()
  );
}
