import { store } from '#/core/globalStore/store';
import { readMemberId } from '#/core/member/readMemberId';
import { useUser } from '#/core/member/UserProvider';
import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { onOtherTabWrite } from '#/core/platform/storage/persistentStorage';
import { isRecord } from '#/core/records/isRecord';
import { describeFood } from '#/orders/inDoubt/describeFood';
import { judgeDoubt } from '#/orders/inDoubt/judgeDoubt';
import type { DoubtedReservation } from '#/orders/inDoubt/judgeDoubt';
import { LONGEST_DOUBT } from '#/orders/status/orderOutcome';
import type { OrderOutcome } from '#/orders/status/orderOutcome';
import { isOrder } from '#/orders/isOrder';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { getOrderMode } from '#/orderState/activeOrderType';
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import type { ModeType, ServiceType } from '#/orderState/orderTypes';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';
import type { PaymentMethod } from '#/payments/paymentTypes';

/**
 * An order whose payment was begun, until its outcome is known. It is stored on the phone, so it
 * holds nothing about the person or the card.
 */
export type OrderInDoubt = {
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
  /** What the basket held, and whether the customer has emptied it since. */
  food: string;
  hasNewBasket: boolean;
  reservation: DoubtedReservation;
  /** When the payment was begun, or when it ended. */
  since: number;
  /** Another order that was in doubt with this one has succeeded, so this would be a second meal. */
  isSecond?: boolean;
};

type Doubts = {
  /** Oldest first. A member has several after paying again while the first was in doubt. */
  orders: OrderInDoubt[];
  /** Whether a checkout follows the order itself; nothing else may settle it then. */
  isInCheckout: boolean;
};

const isOrderInDoubt = (value: unknown): value is OrderInDoubt =>
  isRecord(value) &&
  typeof value.webordernumber === 'string' &&
  typeof value.memberId === 'string' &&
  isOrder(value.order) &&
  typeof value.food === 'string' &&
  typeof value.since === 'number';

/** Earlier versions stored one order for each member, by member id. */
function listStored(orders: unknown): unknown[] {
  if (Array.isArray(orders)) return orders;
  return Object.entries(Object(orders)).map(([memberId, order]) => ({
    ...Object(order),
    memberId,
  }));
}

/** Written at once: the app may be killed while the bank is at work. */
export const useOrdersInDoubtStore = createPersistedStore<Doubts>(
  StoreName.OrdersInDoubt,
  () => ({ orders: [], isInCheckout: false }),
  {
    leaveOut: ['isInCheckout'],
    merge: (stored, initial) => ({
      ...initial,
      orders: listStored(Object(stored).orders).filter(isOrderInDoubt),
    }),
  },
);

// Otherwise a second tab could sell the same meal again.
onOtherTabWrite(StoreName.OrdersInDoubt, () => void useOrdersInDoubtStore.persist.rehydrate());

const read = () => useOrdersInDoubtStore.getState();

const isOf =
  (memberId = '') =>
  (order: OrderInDoubt) =>
    order.memberId === memberId;

/** The member's orders in doubt, oldest first. */
export const listOrdersInDoubt = () => read().orders.filter(isOf(readMemberId()));

/**
 * The member's orders in doubt for screens, newest first; not after a cancel, which nobody has to
 * follow.
 */
export function useFollowedOrders(): OrderInDoubt[] {
  const memberId = useUser().user?.externaluserid;
  const orders = useOrdersInDoubtStore((doubts) => doubts.orders);
  return orders
    .filter(isOf(memberId))
    .filter(({ reservation }) => reservation !== 'unlikely')
    .reverse();
}

type Facts = Pick<OrderInDoubt, 'serviceType' | 'vexaDeliveryId'> & {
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
}: Facts): OrderInDoubt {
  const { refid = '', name, countryCode = '' } = getActiveRestaurantServiceAdapter() ?? {};
  const { total, method } = request.payment;
  // The request has a line for the member's discount, which the orders service won't list.
  const { discounts } = store.getState().Basket;
  const isDiscount = ({ posItemId }: { posItemId?: string | number | null }) =>
    discounts.some(({ discountDetails }) => discountDetails?.productId === String(posItemId));
  const items = request.items.filter((line) => !isDiscount(line));
  return {
    ...facts,
    webordernumber: webOrderNumber,
    memberId: readMemberId() ?? '',
    order: {
      webordernumber: webOrderNumber,
      refid,
      restaurantName: name,
      createdAt: new Date().toISOString(),
      customerStatus: 'Pending',
      modeType,
      serviceType: request.serviceType,
      countryCode,
      payment: { total, method },
      items: items.map(({ name: itemName, type, quantity, posItemId }) => ({
        ...{ name: itemName, type, quantity },
        posItemId: posItemId ?? '',
      })),
    },
    paymentType: paymentMethod.type,
    food: describeFood(),
    hasNewBasket: false,
    reservation: 'possible',
    since: Date.now(),
  };
}

const setOrders = (orders: OrderInDoubt[]) => useOrdersInDoubtStore.setState({ orders });

/** Puts an order in doubt, just before its payment, as the member's newest one. */
export function beginDoubt(order: OrderInDoubt) {
  if (!order.memberId) return;
  const others = read().orders.filter(
    ({ webordernumber, since }) =>
      webordernumber !== order.webordernumber && Date.now() - since < LONGEST_DOUBT,
  );
  setOrders([...others, { ...order, since: Date.now() }]);
}

function change(isMeant: (order: OrderInDoubt) => boolean, changes: Partial<OrderInDoubt>) {
  const { orders } = read();
  if (!orders.some(isMeant)) return;
  setOrders(orders.map((order) => (isMeant(order) ? { ...order, ...changes } : order)));
}

export const changeDoubt = (webOrderNumber: string, changes: Partial<OrderInDoubt>) =>
  change(({ webordernumber }) => webordernumber === webOrderNumber, changes);

/** Ends the doubt about an order, and gives its record to the first caller only. */
export function settleOrder(webOrderNumber: string): OrderInDoubt | undefined {
  const { orders } = read();
  const settled = orders.find(({ webordernumber }) => webordernumber === webOrderNumber);
  if (settled) setOrders(orders.filter((order) => order !== settled));
  return settled;
}

/** Settles an order that the restaurant has. */
export function settleSuccess(webOrderNumber: string): OrderInDoubt | undefined {
  const settled = settleOrder(webOrderNumber);
  if (settled) change(isOf(settled.memberId), { isSecond: true });
  return settled;
}

export const setInCheckout = (isInCheckout: boolean) => {
  if (isInCheckout !== read().isInCheckout) useOrdersInDoubtStore.setState({ isInCheckout });
};

/**
 * The error to show at the end of the wait for an order that is unpaid, as the gateway has said;
 * nothing while its money may still move.
 */
export function findRefusal(
  webOrderNumber: string,
  outcome: OrderOutcome,
): PaymentError | undefined {
  const order = read().orders.find(({ webordernumber }) => webordernumber === webOrderNumber);
  if (!order || judgeDoubt(order, outcome, Date.now()) !== 'unpaid') return undefined;
  return new PaymentError(PaymentErrorCode.UnknownError, 'The order is still unpaid');
}

/** Whether the basket still holds what was ordered. */
export function isBasketOf({ order, food, hasNewBasket }: OrderInDoubt): boolean {
  return (
    !hasNewBasket &&
    order.refid === (getActiveRestaurantServiceAdapter()?.refid ?? '') &&
    order.modeType === getOrderMode(store.getState()) &&
    food === describeFood()
  );
}

// An emptied basket begins another meal. The empty basket at the app's start doesn't count.
let wasFilled = false;
store.subscribe(() => {
  const isFilled = store.getState().Basket.items.size > 0;
  const isEmptied = wasFilled && !isFilled;
  wasFilled = isFilled;
  if (isEmptied) change(isOf(readMemberId()), { hasNewBasket: true });
});
