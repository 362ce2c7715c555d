import type { DeliveryOrderDetails } from '#/orders/orderRecords';
import { DeliveryOrderStatus } from '#/restaurants/deliveryService/vexaDeliveryService';

const MINUTE = 60 * 1000;

type Rules = {
  /** The order statuses in which a rider may be called. */
  riderContactStatuses: string[];
  /** For how many minutes after the delivery the rider may be called. */
  riderContactGrace: number;
};

type Delivery = Pick<DeliveryOrderDetails, 'orderStatus' | 'riderContact' | 'deliveredAt'>;

function isDelivered({ orderStatus }: Pick<Delivery, 'orderStatus'>): boolean {
  return (
    orderStatus === DeliveryOrderStatus.Delivered || orderStatus === DeliveryOrderStatus.Complete
  );
}

/** Whether an order came so short a time ago that its rider can still help. */
export function isJustDelivered(
  delivery: Pick<Delivery, 'orderStatus' | 'deliveredAt'>,
  { riderContactGrace }: Pick<Rules, 'riderContactGrace'>,
  now: number,
): boolean {
  const { deliveredAt } = delivery;
  return (
    isDelivered(delivery) &&
    Boolean(deliveredAt) &&
    now < Date.parse(String(deliveredAt)) + riderContactGrace * MINUTE
  );
}

export function canCallRider(delivery: Delivery, rules: Rules, now: number): boolean {
  const { orderStatus, riderContact } = delivery;
  return (
    Boolean(riderContact?.phone) &&
    rules.riderContactStatuses.includes(String(orderStatus)) &&
    (!isDelivered(delivery) || isJustDelivered(delivery, rules, now))
  );
}
