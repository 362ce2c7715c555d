import { create } from 'zustand';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { store } from '#/core/globalStore/store';
import { readMemberId } from '#/core/member/readMemberId';
import { useUser } from '#/core/member/UserProvider';
import { createPersistedStore } from '#/core/persistedStores/createPersistedStore';
import { StoreName } from '#/core/persistedStores/storeNames';
import { onOtherTabWrite } from '#/core/platform/storage/persistentStorage';
import { isRecord } from '#/core/records/isRecord';
import { isServerTimeKnown, toServerTime } from '#/core/rest/serverTime';
import { chooseMeal, endSheet, isKept } from '#/orders/inDoubt/ledgerRules';
import type { Payment } from '#/orders/inDoubt/ledgerRules';
import { isBasketOf } from '#/orders/inDoubt/orderToPay';
import type { OrderToPay } from '#/orders/inDoubt/orderToPay';
import { isOrder } from '#/orders/isOrder';

/** A payment that was begun; `isKept` says for how long it stays. */
export type LedgerEntry = OrderToPay &
  Payment & {
    /** When it began, or when its sheet ended, by the services' time in milliseconds. */
    since: number;
  };

const isEntry = (value: unknown): value is LedgerEntry =>
  isRecord(value) &&
  typeof value.webordernumber === 'string' &&
  typeof value.memberId === 'string' &&
  isOrder(value.order) &&
  typeof value.since === 'number';

/** Takes over the list of earlier versions, and the orders by member id of those before. */
function listStored(stored: unknown): unknown[] {
  const { entries, orders } = Object(stored);
  if (entries) return [entries].flat();
  return Object.entries(Object(orders)).map(([memberId, order]) => {
    const { reservation, ...record } = Object(order);
    const gateway = { made: 'yes', possible: 'at work' }[String(reservation)] ?? 'error';
    const told = gateway === 'error' ? 'unpaid' : undefined;
    return { memberId, meal: '', gateway, told, ...record };
  });
}

/** The newest comes last. Written at once: the app may be killed while the bank is at work. */
export const usePaymentLedger = createPersistedStore<{ entries: LedgerEntry[] }>(
  StoreName.OrdersInDoubt,
  () => ({ entries: [] }),
  { merge: (stored) => ({ entries: listStored(stored).filter(isEntry) }) },
);

/** Whether a checkout asks and tells, so that nobody else does. */
export const useIsInCheckout = create(() => false);

const read = () => usePaymentLedger.getState();

// Otherwise a second tab could sell the same meal again.
onOtherTabWrite(StoreName.OrdersInDoubt, async () => {
  const before = read().entries;
  await usePaymentLedger.persist.rehydrate();
  const isOrderedThere = (entry: LedgerEntry) => {
    const known = before.find(({ webordernumber }) => webordernumber === entry.webordernumber);
    if (entry.told !== 'order' || known?.told === 'order') return false;
    // The other tab may have emptied its own basket since.
    return isBasketOf(known ?? entry);
  };
  if (listPayments().some(isOrderedThere)) resetBasketToDefault();
});

export const readServerTime = () => toServerTime(Date.now());

const isOf =
  (memberId = '') =>
  (entry: LedgerEntry) =>
    entry.memberId === memberId;

/** The member's payments, oldest first. */
export const listPayments = () => read().entries.filter(isOf(readMemberId()));

/** The member's payments for screens, newest first. */
export function usePayments(): LedgerEntry[] {
  const memberId = useUser().user?.externaluserid;
  return usePaymentLedger(({ entries }) => entries)
    .filter(isOf(memberId))
    .reverse();
}

/** Writes the ledger if it has changed, as another tab may be writing, too. */
function write(entries: LedgerEntry[]) {
  const now = readServerTime();
  // Until the services answer, the time may be that of a phone whose clock is days ahead.
  const kept = entries.filter(
    (payment) => !isServerTimeKnown() || isKept({ payment, age: now - payment.since }),
  );
  const before = read().entries;
  const isChanged = kept.length !== before.length || kept.some((entry, i) => entry !== before[i]);
  if (isChanged) usePaymentLedger.setState({ entries: kept });
}

/** Puts payments in the place of those with the same numbers. */
export const updatePayments = (payments: LedgerEntry[]) =>
  write(
    read().entries.map(
      (entry) =>
        payments.find(({ webordernumber }) => webordernumber === entry.webordernumber) ?? entry,
    ),
  );

/** Puts a payment last, and removes what was there under its number. */
function enter(webOrderNumber: string, payment?: LedgerEntry) {
  const others = read().entries.filter(({ webordernumber }) => webordernumber !== webOrderNumber);
  write(payment ? [...others, payment] : others);
}

/** The numbers of the orders whose food is still there. After a restart, it may be the next meal's. */
const inBasket = new Set<string>();

export const isStillInBasket = ({ webordernumber }: OrderToPay) => inBasket.has(webordernumber);

/** Enters a payment, just before the gateway's sheet opens. */
export function beginPayment(order: OrderToPay) {
  const { webordernumber } = order;
  inBasket.add(webordernumber);
  const meal = chooseMeal(listPayments(), webordernumber);
  enter(webordernumber, { ...order, gateway: 'at work', meal, since: readServerTime() });
}

/** Notes what the gateway has said in its sheet. */
export function endPayment(webOrderNumber: string, gateway: Payment['gateway'] | 'no') {
  const payment = read().entries.find(({ webordernumber }) => webordernumber === webOrderNumber);
  if (!payment) return;
  // The phone's clock may have been put back meanwhile.
  const since = Math.max(payment.since, readServerTime());
  // It is the newest now, so that another tab closes the sheet that it has open.
  enter(webOrderNumber, endSheet({ ...payment, since }, gateway));
}

// An emptied basket begins another meal. The empty basket at the app's start doesn't count.
let wasFilled = false;
store.subscribe(() => {
  const isFilled = store.getState().Basket.items.size > 0;
  const isEmptied = wasFilled && !isFilled;
  wasFilled = isFilled;
  if (!isEmptied) return;
  inBasket.clear();
  updatePayments(listPayments().map((entry) => ({ ...entry, food: undefined })));
});
