import { EnvUtils } from '#/core/config/EnvUtils';
import { logError, logInfo } from '#/core/logging/logger';
import { isRecord } from '#/core/records/isRecord';
import { validRecords } from '#/core/records/validRecords';
import { isApiFailure, noAnswer } from '#/core/rest/ApiResult';
import type { ApiResult } from '#/core/rest/ApiResult';
import { apiV3, restGet, restPut } from '#/core/rest/restRequest';
import { isOrder, withValidItems } from '#/orders/isOrder';
import type {
  OrderStatusResponse,
  PackOrderRequest,
  RecentOrdersAnswer,
  RecentOrderSummary,
} from '#/orders/orderRecords';

const NEWEST = { start: '1', end: '20' };

/** The answer's body; an error record is thrown as it is. */
async function bodyOf<Body>(request: Promise<ApiResult<Body>>): Promise<Body> {
  const result = await request;
  if (isApiFailure(result)) throw result;
  return result;
}

/** The member's newest orders; undefined without a member. */
export async function loadRecents(externaluserid: string): Promise<RecentOrdersAnswer | undefined> {
  if (!externaluserid) return undefined;
  const path = EnvUtils.getEnvParamOrThrow('apiEndpoints.recentOrders', {
    externaluserid,
    ...NEWEST,
  });

  const result = await restGet<RecentOrdersAnswer>(path, apiV3());
  if (isApiFailure(result)) {
    logInfo('Failed to load recents');
    const error = new Error(result.message);
    logError(error);
    throw error;
  }
  return isRecord(result) && Array.isArray(result.records)
    ? { ...result, records: validRecords('orders', result.records, isOrder).map(withValidItems) }
    : {};
}

type OrderOfMember = { externaluserid: string; webordernumber: string };

export async function getOrderDetail(ids: OrderOfMember): Promise<RecentOrderSummary> {
  const path = EnvUtils.getEnvParamOrThrow('apiEndpoints.orderDetail', ids);
  const order = await bodyOf(restGet(path, apiV3()));
  if (!isOrder(order)) throw noAnswer;
  return withValidItems(order);
}

/** How far the restaurant is with an order. */
export async function getOrderStatus(ids: {
  externalUserId?: string;
  webOrderNumber: string;
}): Promise<OrderStatusResponse> {
  const path = EnvUtils.getEnvParamOrThrow('apiEndpoints.orderStatus', ids);
  const options = { ...apiV3(), isNeverCached: true };
  const answer = await bodyOf(restGet<OrderStatusResponse | null>(path, options));
  if (!answer?.customerStatus) throw noAnswer;
  return answer;
}

/** Checks a paid order in: the restaurant starts to prepare it. */
export async function packOrder(request: PackOrderRequest): Promise<unknown> {
  const { orderNumber } = request;
  const path = EnvUtils.getEnvParamOrThrow('apiEndpoints.packOrder', { orderNumber });
  return bodyOf(restPut(path, request, apiV3()));
}
