import { isoIn } from './dates';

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

/** Every member's orders, newest first: one to collect now, and some to order again. */
export function createOrders(): PlacedOrder[] {
  const robin = {
    externalUserId: 'M1001',
    email: 'member@example.test',
    phone: '07700900123',
    address: null,
  };
  const orla = { ...robin, externalUserId: 'M1002', email: 'orla@example.test' };
  return [
    order(100234, 0, 'R101', 'High Street', {
      posOrderNumber: '417',
      status: 'Paid',
      customerStatus: 'Injected',
      payment: { total: '13.87', discountedPrice: '0.00', method: 'Card' },
      customer: robin,
      items: [
        line('1501', 'House Burger Meal', '5.99', 2, {
          type: 'Meal',
          components: [
            {
              name: 'House Burger',
              posItemId: '1001',
              modifiers: [{ name: 'Onion', quantity: '0' }],
            },
            { name: 'Fries', posItemId: '1101', modifiers: [] },
            { name: 'Still Water', posItemId: '1205', modifiers: [] },
          ],
        }),
        line('1201', 'Cola', '1.89', 1),
      ],
    }),
    order(100201, -4, 'R101', 'High Street', {
      posOrderNumber: '388',
      deliveryStatus: 'Delivered',
      modeType: 'Delivery',
      serviceType: 'Delivery',
      payment: { total: '13.98', discountedPrice: '0.00', method: 'ApplePay' },
      customer: { ...robin, address: '12 High Street' },
      items: [
        line('1001', 'House Burger', '5.00', 2, {
          modifiers: [{ name: 'Bacon', quantity: '1' }],
        }),
        line('7010', 'Service charge', '0.99', 1),
        line('7001', 'Delivery fee', '2.99', 1),
      ],
    }),
    order(100177, -12, 'R102', 'Marina Quay', {
      posOrderNumber: '265',
      payment: { total: '7.48', discountedPrice: '1.00', method: 'GooglePay' },
      customer: robin,
      items: [
        line('1303', 'Lemon & Herb Wrap', '4.50', 1),
        line('1101', 'Fries', '2.49', 1),
        line('1402', 'Chocolate Chip Cookie', '1.49', 1),
      ],
    }),
    order(100142, -20, 'R110', 'Liffey Corner', {
      posOrderNumber: '102',
      countryCode: 'IE',
      payment: { total: '7.19', discountedPrice: '0.00', method: 'Card' },
      customer: orla,
      items: [line('1007', 'Garden Bean Burger', '4.70', 1), line('1101', 'Fries', '2.49', 1)],
    }),
  ];
}

function order(
  orderId: number,
  createdInDays: number,
  refid: string,
  restaurantName: string,
  rest: Partial<PlacedOrder> & Pick<PlacedOrder, 'payment' | 'customer' | 'items'>,
): PlacedOrder {
  return {
    webordernumber: `W${orderId}`,
    orderId,
    posOrderNumber: null,
    refid,
    restaurantId: restaurantNumber(refid),
    restaurantName,
    createdAt: isoIn(createdInDays),
    status: 'Complete',
    customerStatus: 'Collected',
    deliveryStatus: null,
    modeType: 'ClickAndCollect',
    serviceType: 'TakeAway',
    countryCode: 'GB',
    ...rest,
  };
}

export function restaurantNumber(refid: string): number {
  return Number(refid.slice(1));
}

function line(
  posItemId: string,
  name: string,
  price: string,
  quantity: number,
  rest: Partial<OrderItem> = {},
): OrderItem {
  return {
    posItemId,
    name,
    type: 'Single',
    price,
    quantity: String(quantity),
    imagePath: '',
    modifiers: [],
    components: [],
    ...rest,
  };
}
