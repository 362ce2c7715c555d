import { isoInMinutes } from './dates';

/** A quote that was handed out; an order that names it must come in time and for its restaurant. */
export type GivenQuote = { refid: string; validUntil: string };

/** What the delivery service tells of an order. */
export type Delivery = {
  /** Web order number. */
  id: string;
  vexaDeliveryId: string;
  orderStatus: string;
  partner?: string;
  partnerOrderDetails?: { mapOnlyWebViewUrl: string } | null;
  deliveryEta?: { etaFrom: string; etaTo: string } | null;
  riderContact?: { name: string; phone: string; extension?: string | null } | null;
  deliveredAt?: string | null;
  deliveryProof?: { data: { imageUrl: string }; type: string } | null;
  dropoffVerification?: { pinCode: string } | null;
};

export const rider = { name: 'Jo', phone: '+44 1632 960 002', extension: '12' };
export const pinCode = '4071';
export const trackingPage = { mapOnlyWebViewUrl: '/dev/pages/tracking' };
export const doorstepPhoto = {
  data: { imageUrl: '/dev/assets/fit-in/900x600/doorstep.svg' },
  type: 'Photo',
};

/** By web order number; the service has forgotten the oldest one. */
export function createDeliveries(): Record<string, Delivery> {
  const deliveries: Delivery[] = [
    {
      ...delivery(100015, 'RiderInTransit', 'Deliveroo'),
      partnerOrderDetails: trackingPage,
      deliveryEta: { etaFrom: isoInMinutes(5), etaTo: isoInMinutes(15) },
      riderContact: rider,
      dropoffVerification: { pinCode },
    },
    {
      ...delivery(100014, 'Accepted', 'Uber'),
      deliveryEta: { etaFrom: isoInMinutes(25), etaTo: isoInMinutes(40) },
    },
    {
      ...delivery(100013, 'Delivered', 'Deliveroo'),
      riderContact: rider,
      deliveredAt: isoInMinutes(-10),
      deliveryProof: doorstepPhoto,
    },
    delivery(100011, 'Cancelled', 'Uber'),
    delivery(100008, 'Refunded', 'Uber'),
    delivery(100007, 'Failed', 'Deliveroo'),
  ];
  return Object.fromEntries(deliveries.map((each) => [each.id, each]));
}

function delivery(orderId: number, orderStatus: string, partner: string): Delivery {
  return { id: `W${orderId}`, vexaDeliveryId: `V${orderId}`, orderStatus, partner };
}
