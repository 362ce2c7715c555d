import { store } from '#/core/globalStore/store';
import { readMemberId } from '#/core/member/readMemberId';
import { useUser } from '#/core/member/UserProvider';
import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { onOtherTabWrite } from '#/core/platform/storage/persistentStorage';
import { isRecord } from '#/core/records/isRecord';
import { getStatusTime } from '#/orders/inDoubt/awaitOrderStatus';
import { describeFood } from '#/orders/inDoubt/describeFood';
import { LONGEST_DOUBT } from '#/orders/inDoubt/orderFate';
import type { OrderFate } from '#/orders/inDoubt/orderFate';
import { isOrder } from '#/orders/isOrder';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { getOrderMode } from '#/orderState/orderTypeInForce';
import type { ModeType, ServiceType } from '#/orderState/orderTypes';
import { getActiveRestaurantServiceAdapter } from '#/orderState/restaurantInForce';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';
import type { PaymentMethod } from '#/payments/paymentTypes';

/**
 * An order whose payment was begun, until its outcome is known. It is stored on the phone, so it
 * holds nothing about the person or the card.
 */
export type OrderInDoubt = {
  webordernumber: string;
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
  /**
   * Whether the bank has reserved the money: "possible" while it may be at work, "unlikely" after a
   * cancel or an error of the gateway, "made" once the bank has said yes.
   */
  reservation: 'possible' | 'unlikely' | 'made';
  /** When the payment was begun, or when it ended. */
  since: number;
};

type Doubts = {
  /** By member id, as another member may sign in on this phone. */
  orders: Record<string, OrderInDoubt>;
  /** Whether a checkout follows the order itself; nothing else may settle it then. */
  isAttended: boolean;
};

const isOrderInDoubt = (value: unknown): value is OrderInDoubt =>
  isRecord(value) &&
  typeof value.webordernumber === 'string' &&
  isOrder(value.order) &&
  typeof value.food === 'string' &&
  typeof value.since === 'number';

/** Written at once: the app may be killed while the bank is at work. */
export const useOrdersInDoubtStore = createPersistedStore<Doubts>(
  StoreName.OrdersInDoubt,
  () => ({ orders: {}, isAttended: false }),
  {
    leaveOut: ['isAttended'],
    merge(stored, initial) {
      const orders = isRecord(stored) && isRecord(stored.orders) ? stored.orders : {};
      const sound = Object.entries(orders).filter((entry): entry is [string, OrderInDoubt] =>
        isOrderInDoubt(entry[1]),
      );
      return { ...initial, orders: Object.fromEntries(sound) };
    },
  },
);

// Otherwise a second tab could sell the same meal again.
onOtherTabWrite(StoreName.OrdersInDoubt, () => void useOrdersInDoubtStore.persist.rehydrate());

const read = () => useOrdersInDoubtStore.getState();

/** The member's order in doubt. */
export const findOrderInDoubt = (): OrderInDoubt | undefined => read().orders[readMemberId() ?? ''];

/** The member's order in doubt, for screens; none after a cancel, which nobody has to follow. */
export function useFollowedOrder(): OrderInDoubt | undefined {
  const memberId = useUser().user?.externaluserid ?? '';
  const order = useOrdersInDoubtStore(({ orders }) => orders[memberId]);
  return order?.reservation === 'unlikely' ? undefined : order;
}

const findHolder = (webOrderNumber: string) =>
  Object.entries(read().orders).find(([, { webordernumber }]) => webordernumber === webOrderNumber);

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

/** Puts an order in doubt, just before its payment. No other order is made until it is settled. */
export function beginDoubt(order: OrderInDoubt) {
  const memberId = readMemberId();
  if (!memberId) return;
  const isRecent = ({ since }: OrderInDoubt) => Date.now() - since < LONGEST_DOUBT;
  const others = Object.entries(read().orders).filter(([, each]) => isRecent(each));
  const orders = { ...Object.fromEntries(others), [memberId]: { ...order, since: Date.now() } };
  useOrdersInDoubtStore.setState({ orders });
}

export function changeDoubt(webOrderNumber: string, changes: Partial<OrderInDoubt>) {
  const [memberId, order] = findHolder(webOrderNumber) ?? [];
  if (!memberId || !order) return;
  const orders = { ...read().orders, [memberId]: { ...order, ...changes } };
  useOrdersInDoubtStore.setState({ orders });
}

/** Ends the doubt about an order, and gives its record to the first caller only. */
export function settleOrder(webOrderNumber: string): OrderInDoubt | undefined {
  const [memberId] = findHolder(webOrderNumber) ?? [];
  if (!memberId) return undefined;
  const { [memberId]: settled, ...orders } = read().orders;
  useOrdersInDoubtStore.setState({ orders });
  return settled;
}

export const attendOrder = (isAttended: boolean) => {
  if (isAttended !== read().isAttended) useOrdersInDoubtStore.setState({ isAttended });
};

export type Verdict =
  | OrderFate
  /** Nobody answered. */
  | 'unknown'
  /** The services know of no money, but the bank may still be at work. */
  | 'too early'
  /** In doubt for too long to hold up the next order. */
  | 'out of time';

const startedAt = performance.now();

/**
 * Whether the bank may still be at work on an unpaid order. The time starts anew with the app,
 * which may have been killed just as the customer pressed "Pay".
 */
function mayBankBeAtWork({ reservation, since }: Pick<OrderInDoubt, 'reservation' | 'since'>) {
  const waited = Math.min(Date.now() - since, performance.now() - startedAt);
  return reservation === 'possible' && waited < getStatusTime('timeout');
}

/** What an answer of the services means for an order in doubt. */
export function judgeDoubt(
  order: Pick<OrderInDoubt, 'reservation' | 'since'>,
  fate: OrderFate | 'unknown',
): Verdict {
  if (fate === 'taken' || fate === 'known' || fate === 'failed') return fate;
  if (Date.now() - order.since > LONGEST_DOUBT) return 'out of time';
  // The services hear of a payment later than the bank.
  if (fate !== 'unpaid') return fate;
  if (order.reservation === 'made') return 'on its way';
  return mayBankBeAtWork(order) ? 'too early' : 'unpaid';
}

/**
 * Gives up an order that is still unpaid after the wait, unless the bank has reserved the money,
 * and returns the error to show. A bank can be slower still, so the next press on the pay button
 * asks once more.
 */
export function giveUpUnpaid(webOrderNumber: string, fate: OrderFate): PaymentError | undefined {
  const [, order] = findHolder(webOrderNumber) ?? [];
  if (fate !== 'unpaid' || !order || order.reservation === 'made') return undefined;
  changeDoubt(webOrderNumber, { reservation: 'unlikely' });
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
  const order = wasFilled && !isFilled ? findOrderInDoubt() : undefined;
  wasFilled = isFilled;
  if (order) changeDoubt(order.webordernumber, { hasNewBasket: true });
});
