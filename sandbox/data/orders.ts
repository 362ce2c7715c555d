import { isoIn } from './dates';
import { pictureOf } from './menu/pictureOf';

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

/** Waits for the first member to check in. */
export const SAMPLE_LIVE_ORDER = 'W100234';

/** Every member's orders, newest first: some to collect now, some on their way, others long ago. */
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
    ...createOrdersInAllStates(),
  ];
}

/** Pat's: eight of them live. `createDeliveries` has what the delivery service knows of them. */
function createOrdersInAllStates(): PlacedOrder[] {
  const customer = {
    externalUserId: 'M1006',
    email: 'orders@example.test',
    phone: '+447700900123',
    address: null,
  };
  const burger = line('1001', 'House Burger', '4.50', 2);
  const fries = line('1101', 'Fries', '2.49', 1);
  const cola = line('1201', 'Cola', '1.89', 1);
  const restaurants = {
    R101: 'High Street',
    R102: 'Marina Quay',
    R103: 'Cross Lanes',
    R111: 'Shandon Steps',
  };

  function collect(
    orderId: number,
    minutesAgo: number,
    refid: keyof typeof restaurants,
    items: OrderItem[],
    rest: Partial<PlacedOrder> = {},
  ) {
    const total = items.reduce((sum, { price, quantity }) => sum + Number(price) * +quantity, 0);
    return order(orderId, -minutesAgo / (24 * 60), refid, restaurants[refid], {
      posOrderNumber: String(orderId).slice(-3),
      payment: { total: total.toFixed(2), discountedPrice: '0.00', method: 'Card' },
      customer,
      items,
      ...rest,
    });
  }
  function deliver(
    orderId: number,
    minutesAgo: number,
    deliveryStatus: string,
    rest: Partial<PlacedOrder> = {},
  ) {
    const items = [
      line('1001', 'House Burger', '5.00', 2),
      line('7001', 'Delivery fee', '2.99', 1),
    ];
    return collect(orderId, minutesAgo, 'R101', items, {
      modeType: 'Delivery',
      serviceType: 'Delivery',
      deliveryStatus,
      customer: { ...customer, address: '5 Orchard Rise, Swansea, SA2 0ZZ' },
      ...rest,
    });
  }

  const live = { status: 'Paid', customerStatus: 'Injected' };
  const day = 24 * 60;
  return [
    collect(100022, 4, 'R101', [burger, fries, cola], live),
    collect(100021, 8, 'R101', [burger], { ...live, serviceType: 'DineIn' }),
    collect(100020, 12, 'R101', [burger, fries], { ...live, serviceType: 'TableService' }),
    collect(100018, 16, 'R103', [fries, cola], { ...live, serviceType: 'Drivethru' }),
    // A disruptive item, which expires outside lunch hours.
    collect(100017, 20, 'R101', [line('1050', 'Lunch Burger', '3.99', 1)], live),
    collect(100016, 24, 'R111', [burger, cola], { ...live, countryCode: 'IE' }),
    deliver(100015, 28, 'Pending', live),
    deliver(100014, 32, 'Pending', live),
    deliver(100013, 45, 'Delivered'),
    collect(100012, day, 'R101', [burger, cola], { status: 'Cancelled' }),
    deliver(100011, 2 * day, 'Cancelled', { status: 'Cancelled' }),
    collect(100010, 3 * day, 'R102', [burger, fries], { status: 'Refunded' }),
    deliver(100008, 4 * day, 'Delivered', { status: 'Refunded' }),
    deliver(100007, 5 * day, 'Undeliverable', { status: 'Cancelled' }),
    deliver(100006, 90 * day, 'Delivered'),
    collect(100005, 100 * day, 'R102', [burger, fries, cola]),
    collect(100004, 110 * day, 'R101', [cola]),
    collect(100003, 120 * day, 'R101', [burger], { serviceType: 'DineIn' }),
    collect(100002, 130 * day, 'R103', [fries, cola]),
    collect(100001, 140 * day, 'R101', [burger, fries]),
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
    imagePath: pictureOf(posItemId),
    modifiers: [],
    components: [],
    ...rest,
  };
}
