import type { CollectBasketInput } from '#/basket/service/CollectBasketInput';
import { OrderError, OrderErrorCode } from '#/basket/service/OrderError';
import type { PlacedOrder } from '#/basket/service/useBasketService';
import { EnvUtils } from '#/core/config/EnvUtils';
import { logError } from '#/core/logging/logger';
import { encryptWithPassphrase } from '#/core/platform/ciphers/passphraseCipher';
import { isApiFailure } from '#/core/rest/ApiResult';
import { apiV3, restPost } from '#/core/rest/restRequest';

/** A text that only the ordering service can read. */
function encipher(request: CollectBasketInput) {
  const passphrase = EnvUtils.getEnvParamOrThrow('auth.salt');
  return { data: encryptWithPassphrase(JSON.stringify(request), passphrase) };
}

async function send(request: CollectBasketInput) {
  try {
    // Remote settings are texts, so "false" would count as true.
    const isEnciphered = (EnvUtils.getEnvParam('baskets.encryptPayload') ?? 'false') !== 'false';
    return await restPost<{ webOrderNumber?: string } | null>(
      EnvUtils.getEnvParamOrThrow('apiEndpoints.baskets'),
      isEnciphered ? encipher(request) : request,
      apiV3(),
    );
  } catch (error) {
    logError(error);
    throw new OrderError(OrderErrorCode.OrderCreationFailed);
  }
}

/** Places a collect order by the ordering API, once; fails with an `OrderError`. */
export async function createOrder(request: CollectBasketInput): Promise<PlacedOrder> {
  const order = await send(request);
  if (isApiFailure(order)) throw new OrderError(OrderErrorCode.OrderCreationFailed);
  if (!order?.webOrderNumber) {
    throw new OrderError(OrderErrorCode.OrderCreationFailed, 'WEB_ORDER_NUMBER_MISSING');
  }
  return { ...order, webOrderNumber: order.webOrderNumber, amount: request.payment.total };
}
