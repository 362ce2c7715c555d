import { EnvUtils } from '#/core/config/EnvUtils';
import { logError, logInfo } from '#/core/logging/logger';
import { isApiFailure } from '#/core/rest/ApiResult';
import { delay } from '#/core/time/delay';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import { awaitOrderStatus, getStatusTime } from '#/orders/status/awaitOrderStatus';
import { getOrderStatus, packOrder } from '#/orders/orderCalls';
import type { OrderStatusResponse, PackOrderRequest } from '#/orders/orderRecords';
import { LIVE_AFTER_CHECK_IN } from '#/orders/recent/liveOrderRules';

export const ORDER_ERRORS = {
  DEFAULT: { code: 2001, message: 'Default catch all error message' },
  ORDER_STATUS_TIMEOUT: { code: 2002, message: 'order status poll timeout' },
  ORDER_RECALL_FAILURE: { code: 2003, message: 'Order recall failure' },
  ORDER_CANCELLED: { code: 2004, message: 'Order cancelled before its check-in' },
  ORDER_NOT_RECALLED: { code: 2005, message: 'Order still waits for its check-in' },
} as const;

/** A failed check-in. Logs call it an "OrderError". */
export class CheckInError extends Error {
  override readonly name = 'OrderError';
  readonly code: number;
  readonly displayCode: string;

  constructor({ code, message }: { code: number; message: string } = ORDER_ERRORS.DEFAULT) {
    super(message);
    this.code = code;
    this.displayCode = `ORD-${code}`;
  }
}

const INVALID_TOKEN = 401;

/** Web order numbers of the check-ins on their way, whichever screen began them. */
const underWay = new Set<string>();

export const isCheckInUnderWay = (webOrderNumber: string) => underWay.has(webOrderNumber);

type Stage = 'injected' | 'recalled' | 'collected' | 'failed' | 'cancelled';

const isAt = ({ customerStatus }: OrderStatusResponse, ...stages: Stage[]) =>
  stages.some((stage) => customerStatus === EnvUtils.getEnvParam(`orderStatus.${stage}`));

/** Asks up to three times, as a connection that broke off is often back within seconds. */
async function hasAnswer(webOrderNumber: string, questions = 3): Promise<boolean> {
  try {
    await getOrderStatus({ webOrderNumber });
    return true;
  } catch {
    if (questions === 1) return false;
    await delay(getStatusTime('interval'));
    return hasAnswer(webOrderNumber, questions - 1);
  }
}

const isReachable = (webOrderNumber: string, timeLimit: number) =>
  withTimeLimit(hasAnswer(webOrderNumber), timeLimit).catch(() => false);

/** False when the request broke off or was refused; the kitchen may have got it all the same. */
async function requestCheckIn(request: PackOrderRequest): Promise<boolean> {
  try {
    await packOrder(request);
    return true;
  } catch (failure) {
    logInfo('Failed to check in');
    logError(failure);
    if (isApiFailure(failure) && failure.status === INVALID_TOKEN) throw new CheckInError();
    return false;
  }
}

type Customer = {
  /** Says that nobody can tell yet whether the kitchen has begun; may be called more than once. */
  tellDelay: () => void;
  /** Whether the customer is still there to be told. */
  isWaiting: () => boolean;
};

/** Asks until an answer proves that the kitchen has begun, and gives it; nothing in time, nothing. */
async function awaitKitchen(
  webOrderNumber: string,
  isAccepted: boolean,
  { tellDelay, isWaiting }: Customer,
): Promise<OrderStatusResponse | undefined> {
  const end = Date.now() + LIVE_AFTER_CHECK_IN;
  while (isWaiting()) {
    // The phone may have slept since the last question, so there is one more after the end.
    const isLast = Date.now() >= end;
    const outcome = await awaitOrderStatus({
      read: () => getOrderStatus({ webOrderNumber }),
      judge(answer) {
        if (isAt(answer, 'recalled', 'collected')) return 'success';
        if (isAt(answer, 'failed', 'cancelled')) return 'failure';
        // A kitchen that was never asked won't begin.
        return !isAccepted && isAt(answer, 'injected') ? 'failure' : undefined;
      },
    });
    if (outcome.verdict === 'success') return outcome.answer;
    if (outcome.verdict === 'failure') {
      if (isAt(outcome.answer, 'cancelled')) throw new CheckInError(ORDER_ERRORS.ORDER_CANCELLED);
      if (isAt(outcome.answer, 'failed')) throw new CheckInError(ORDER_ERRORS.ORDER_RECALL_FAILURE);
      throw new CheckInError(ORDER_ERRORS.ORDER_NOT_RECALLED);
    }
    if (outcome.verdict === 'undecided') {
      if (!isAt(outcome.answer, 'injected')) return outcome.answer;
      throw new CheckInError(ORDER_ERRORS.ORDER_STATUS_TIMEOUT);
    }
    if (isLast) break;
    if (!(await isReachable(webOrderNumber, 3 * getStatusTime('interval')))) tellDelay();
  }
  return undefined;
}

/**
 * Checks an order in. Gives its status once the kitchen has begun; fails with a `CheckInError` when
 * an answer proves that it hasn't. Without an answer it tells the customer so, keeps asking, and
 * gives up in the end.
 */
export async function checkIn(
  request: PackOrderRequest,
  customer: Customer,
): Promise<OrderStatusResponse | undefined> {
  const { orderNumber } = request;
  underWay.add(orderNumber);
  try {
    const isAccepted = await requestCheckIn(request);
    if (!isAccepted && !(await isReachable(orderNumber, getStatusTime('timeout')))) {
      customer.tellDelay();
    }
    return await awaitKitchen(orderNumber, isAccepted, customer);
  } finally {
    underWay.delete(orderNumber);
  }
}
