import { logError } from '#/core/logging/logger';
import { keyValueStorage } from '#/core/platform/storage/keyValueStorage';
import { isRecord } from '#/core/records/isRecord';
import { isOrder, withValidItems } from '#/orders/isOrder';
import type { RecentOrderEntry } from '#/orders/orderRecords';
import { PAST_AFTER } from '#/orders/recent/liveOrderRules';
import type { CheckIn, RecentOrdersState } from '#/orders/recent/recentOrdersState';

const KEY = 'ACTIVE_ORDERS';
const CHECK_INS_KEY = 'CHECK_INS';

const isEntry = (value: unknown): value is RecentOrderEntry =>
  isRecord(value) && typeof value.webordernumber === 'string' && isOrder(value.order);

function parseEntries(text: string): RecentOrderEntry[] {
  try {
    const entries: unknown = JSON.parse(text);
    if (Array.isArray(entries)) {
      return entries
        .filter(isEntry)
        .map((entry) => ({ ...entry, order: withValidItems(entry.order) }));
    }
  } catch {
    // Reported below: the error itself may quote a piece of the text, which holds an address.
  }
  logError(new Error('The stored live orders are unreadable'));
  return [];
}

/** The live orders as they were when the app ended. */
export async function readLiveOrders(): Promise<RecentOrderEntry[]> {
  try {
    return parseEntries((await keyValueStorage.getItem(KEY)) ?? '[]');
  } catch (error) {
    logError(error);
    return [];
  }
}

/** Stores the live orders. Without any it removes the record, which works on a full phone, too. */
export function writeLiveOrders(entries: RecentOrderEntry[]) {
  const change =
    entries.length > 0
      ? keyValueStorage.setItem(KEY, JSON.stringify(entries))
      : keyValueStorage.removeItem(KEY);
  change.catch(logError);
}

/** The check-ins that still matter. They outlast sign-outs, so nothing tells whose they are. */
export async function readCheckIns(): Promise<RecentOrdersState['checkIns']> {
  const isRecent = (entry: [string, unknown]): entry is [string, CheckIn] =>
    Date.now() - Object(entry[1]).time < PAST_AFTER;
  try {
    const checkIns: unknown = JSON.parse((await keyValueStorage.getItem(CHECK_INS_KEY)) ?? '{}');
    return Object.fromEntries(Object.entries(Object(checkIns)).filter(isRecent));
  } catch (error) {
    logError(error);
    return {};
  }
}

export function writeCheckIns(checkIns: RecentOrdersState['checkIns']) {
  keyValueStorage.setItem(CHECK_INS_KEY, JSON.stringify(checkIns)).catch(logError);
}
