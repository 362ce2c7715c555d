export type OrderModifier = { name: string; quantity: string; posItemId?: string };

export type OrderItem = {
  posItemId: string;
  name: string;
  type: string;
  price: string;
  quantity: string;
  imagePath: string;
  modifiers: OrderModifier[];
  components: { name: string; posItemId: string; modifiers: OrderModifier[] }[];
};

/** A placed order as the orders calls answer it. */
export type PlacedOrder = {
  webordernumber: string;
  orderId: number;
  posOrderNumber: string | null;
  refid: string;
  restaurantId: number;
  restaurantName: string;
  createdAt: string;
  status: string;
  customerStatus: string;
  deliveryStatus: string | null;
  modeType: string;
  serviceType: string;
  countryCode: string;
  payment: { total: string; discountedPrice: string; method: string };
  customer: {
    externalUserId: string;
    email: string;
    phone: string;
    address: string | null;
  };
  items: OrderItem[];
};

/** Every member's orders, newest first. */
export function createOrders(): PlacedOrder[] {
  return [];
}
