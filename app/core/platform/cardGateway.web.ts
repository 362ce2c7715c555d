import { buildEnv } from '#/core/platform/buildEnv';
import { standInGateway } from '#/core/platform/cardGatewayStandIn';
import { openFramedPage } from '#/core/platform/framedPage.web';

/**
 * In a browser the local payment page takes the place of the gateway's sheets. The card number is typed
 * there, and only the result comes back.
 */
export const openCardGateway = standInGateway(async (payment) => {
  // Behind the "#" it stays in the browser.
  const details = encodeURIComponent(JSON.stringify(payment));
  const answer = await openFramedPage(`${buildEnv('PAYMENT_GATEWAY_URL')}/sheet#${details}`, {
    ignoresBack: true,
  });
  return answer ?? { failure: 'The payment was cancelled' };
});
