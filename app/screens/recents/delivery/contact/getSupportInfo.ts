import type {
  DeliveryOrderDetails,
  DeliveryOrderSupportInfo,
  RecentOrderSummary,
} from '#/orders/orderRecords';

type Order = Pick<RecentOrderSummary, 'createdAt' | 'customer'> & { webOrderNumber: string };

/** What the support sheet of an order shows; null until the delivery service has told of it. */
export function getSupportInfo(
  details: DeliveryOrderDetails | null,
  { webOrderNumber, createdAt, customer }: Order,
): DeliveryOrderSupportInfo | null {
  if (!details) return null;
  return {
    customerEmail: customer?.email,
    customerPhone: customer?.phone,
    deliveryAddress: customer?.address,
    orderDate: createdAt,
    orderNumber: details.vexaDeliveryId ?? undefined,
    deliveryPartner: details.partner ?? undefined,
    photoProofOfDelivery: details.deliveryProof?.data?.imageUrl ?? undefined,
    webOrderNumber,
  };
}
