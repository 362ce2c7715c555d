import { getOrderMode } from '#/basket/basketSelectors';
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
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import type { ModeType, ServiceType } from '#/orderState/orderTypes';
import { PaymentError, PaymentErrorCode } from '#/payments/PaymentError';
import type { PaymentMethod } from '#/payments/paymentTypes';

/**
 * An order whose payment was begun, until somebody knows what became of it. It is kept on the phone, so
 * it holds nothing of the person or the card.
 */
export type OrderInDoubt = {
  webordernumber: string;
  /** As the orders service will list it. */
  order: RecentOrderSummary;
  /** Under which it joins the live orders. */
  serviceType: ServiceType;
  paymentType: PaymentMethod['type'];
  /** Number of a delivery as its customer is shown it. */
  vexaDeliveryId?: string;
  /** What the basket held, and whether its customer has emptied it since. */
  food: string;
  hasNewBasket: boolean;
  /**
   * What the bank is known to have done: "possible" while it may be at work, "unlikely" after a cancel or
   * an error of the gateway, "made" once it has said yes.
   */
  reservation: 'possible' | 'unlikely' | 'made';
  /** When the payment was begun, or when it ended. */
  since: number;
};

type Doubts = {
  /** By member id: the next one on this phone has nothing to do with it. */
  orders: Record<string, OrderInDoubt>;
  /** A checkout sees to the order itself, and nobody else may settle it. */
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

// Or a second tab would sell the same meal once more.
onOtherTabWrite(StoreName.OrdersInDoubt, () => void useOrdersInDoubtStore.persist.rehydrate());

const read = () => useOrdersInDoubtStore.getState();

/** The member's last order of which nobody knows yet what became of it. */
export const findOrderInDoubt = (): OrderInDoubt | undefined => read().orders[readMemberId() ?? ''];

/** The same for the screens, while somebody has to follow it: not after a cancel. */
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

/** What the app keeps of an order that the services have taken, made of the basket of the moment. */
export function describeOrderToPay({
  webOrderNumber,
  modeType,
  paymentMethod,
  request,
  ...facts
}: Facts): OrderInDoubt {
  const { refid = '', name, countryCode = '' } = getActiveRestaurantServiceAdapter() ?? {};
  const { total, method } = request.payment;
  // The till takes a member's discount for a line, which no order will list.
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

/** To call before the gateway is. From now on no other order is made until this one is settled. */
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

/**
 * For an order of which it is clear what became of it. Gives what was known of it, but nothing to whoever
 * comes second.
 */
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
  /** It has been in doubt for too long to stand in anybody's way. */
  | 'out of time';

const startedAt = performance.now();

/**
 * Whether a draft may be paid in a moment. A start of the app counts like a payment: it may have been killed
 * just as the customer pressed "Pay" on the gateway's sheet, however long that had been open.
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
  // The bank knows better than services that haven't heard of it yet.
  if (fate !== 'unpaid') return fate;
  if (order.reservation === 'made') return 'on its way';
  return mayBankBeAtWork(order) ? 'too early' : 'unpaid';
}

/**
 * Why an order that had its time comes to nothing, if it does: without the bank's yes a draft is unpaid. A
 * bank can be slower still, so the next press on the pay button asks for it once more.
 */
export function giveUpUnpaid(webOrderNumber: string, fate: OrderFate): PaymentError | undefined {
  const [, order] = findHolder(webOrderNumber) ?? [];
  if (fate !== 'unpaid' || !order || order.reservation === 'made') return undefined;
  changeDoubt(webOrderNumber, { reservation: 'unlikely' });
  return new PaymentError(PaymentErrorCode.UnknownError, 'The order is still unpaid');
}

/** Whether the basket still holds what that order is for. */
export function isBasketOf({ order, food, hasNewBasket }: OrderInDoubt): boolean {
  return (
    !hasNewBasket &&
    order.refid === (getActiveRestaurantServiceAdapter()?.refid ?? '') &&
    order.modeType === getOrderMode(store.getState()) &&
    food === describeFood()
  );
}

// Whoever empties the basket begins another meal. A start of the app, which has none yet, doesn't count.
let wasFilled = false;
store.subscribe(() => {
  const isFilled = store.getState().Basket.items.size > 0;
  const order = wasFilled && !isFilled ? findOrderInDoubt() : undefined;
  wasFilled = isFilled;
  if (order) changeDoubt(order.webordernumber, { hasNewBasket: true });
});
