import { EnvUtils } from '#/core/config/EnvUtils';
import { logError, logInfo } from '#/core/logging/logger';
import { isError } from '#/core/rest/ApiResult';
import { delay } from '#/core/utils/delay';
import { withTimeLimit } from '#/core/utils/withTimeLimit';
import { awaitOrderStatus, getStatusTime } from '#/orders/awaitOrderStatus';
import { getOrderStatus, packOrder } from '#/orders/orderCalls';
import type { OrderStatusResponse, PackOrderRequest } from '#/orders/orderRecords';

export const ORDER_ERRORS = {
  DEFAULT: { code: 2001, message: 'Default catch all error message' },
  ORDER_STATUS_TIMEOUT: { code: 2002, message: 'order status poll timeout' },
  ORDER_RECALL_FAILURE: { code: 2003, message: 'Order recall failure' },
} as const;

/** A check-in that failed; another one than the error of an order that can't be placed. */
export class OrderError extends Error {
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

const has = ({ customerStatus }: OrderStatusResponse, name: 'recalling' | 'recalled' | 'failed') =>
  customerStatus === EnvUtils.getEnvParam(`orderStatus.${name}`);

/** Asks three times: what broke off a check-in is often over within seconds. */
async function askPatiently(webOrderNumber: string, questions = 3): Promise<OrderStatusResponse> {
  try {
    return await getOrderStatus({ webOrderNumber });
  } catch (failure) {
    if (questions === 1) throw failure;
    await delay(getStatusTime('interval'));
    return askPatiently(webOrderNumber, questions - 1);
  }
}

/** Whether the restaurant has the order at such a stage, before the customer is told that it hasn't. */
async function isAtLast(
  webOrderNumber: string,
  stages: ('recalling' | 'recalled')[],
): Promise<boolean> {
  try {
    const answer = await withTimeLimit(askPatiently(webOrderNumber), getStatusTime('timeout'));
    return stages.some((stage) => has(answer, stage));
  } catch {
    return false;
  }
}

/** A request can succeed though its answer is lost, and is refused when an earlier one went through. */
async function hasBegunAllTheSame(webOrderNumber: string, failure: unknown): Promise<boolean> {
  if (isError(failure) && failure.status === INVALID_TOKEN) return false;
  return isAtLast(webOrderNumber, ['recalling', 'recalled']);
}

async function requestPacking(request: PackOrderRequest): Promise<void> {
  try {
    await packOrder(request);
  } catch (failure) {
    logInfo('Failed to check in');
    logError(failure);
    if (!(await hasBegunAllTheSame(request.orderNumber, failure))) throw new OrderError();
  }
}

/** Settles once the restaurant has begun with the order; fails with an `OrderError` if it won't. */
export async function checkIn(request: PackOrderRequest): Promise<void> {
  const { orderNumber } = request;
  underWay.add(orderNumber);
  try {
    await requestPacking(request);
    const { verdict } = await awaitOrderStatus({
      read: () => getOrderStatus({ webOrderNumber: orderNumber }),
      judge(answer) {
        if (has(answer, 'recalled')) return 'success';
        return has(answer, 'failed') ? 'failure' : undefined;
      },
    });
    if (verdict === 'failure') throw new OrderError(ORDER_ERRORS.ORDER_RECALL_FAILURE);
    if (verdict === 'success') return;
    // A phone that has slept through the wait has no connection yet when it wakes.
    if (verdict === 'unknown' && (await isAtLast(orderNumber, ['recalled']))) return;
    throw new OrderError(ORDER_ERRORS.ORDER_STATUS_TIMEOUT);
  } finally {
    underWay.delete(orderNumber);
  }
}
