import { buildEnv } from '#/core/platform/app/buildEnv';
import { standInGateway } from '#/core/platform/payment/cardGatewayStandIn';

/**
 * The card gateway's SDK, one gateway for each payment. Until it is there, phones pay at the local
 * services with a test card, and show no sheet.
 */
export const openCardGateway = standInGateway(async (payment) => {
  const response = await fetch(`${buildEnv('PAYMENT_GATEWAY_URL')}/pay`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify(payment),
  });
  return response.json();
});

/** Only browsers run the app twice, so that a second payment can overtake the first. */
export function closePaymentSheet() {}
