import { buildEnv } from '#/core/platform/app/buildEnv';
import { standInGateway } from '#/core/platform/payment/cardGatewayStandIn';

/**
 * Opens the card gateway's SDK for one payment. This is a stand-in: the local services charge a
 * test card, and no sheet shows. The real SDK plugs in here.
 */
export const openCardGateway = standInGateway(async (payment) => {
  const response = await fetch(`${buildEnv('PAYMENT_GATEWAY_URL')}/pay`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(payment),
  });
  return response.json();
});

/**
 * Does nothing on phones. Only browsers can run the app twice, where a payment in one tab must
 * close the sheet in the other.
 */
export function closePaymentSheet() {}
