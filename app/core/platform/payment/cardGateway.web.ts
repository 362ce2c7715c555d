import { buildEnv } from '#/core/platform/app/buildEnv';
import { standInGateway } from '#/core/platform/payment/cardGatewayStandIn';
import { openFramedPage } from '#/core/platform/views/framedPage.web';
import { localizeString } from '#/core/texts/localizeString';

let openSheet: AbortController | undefined;

/** Cancels the payment whose sheet is open, unless the bank is already processing it. */
export const closePaymentSheet = () => openSheet?.abort();

/**
 * In a browser the local payment page replaces the gateway's sheets. The customer types the card
 * number there, and the app only receives the result.
 */
export const openCardGateway = standInGateway(async (payment) => {
  openSheet = new AbortController();
  // After the "#" the details stay in the browser and aren't sent to the server.
  const details = encodeURIComponent(JSON.stringify(payment));
  const answer = await openFramedPage(`${buildEnv('PAYMENT_GATEWAY_URL')}/sheet#${details}`, {
    title: localizeString('payment.navbarTitle'),
    ignoresBack: true,
    signal: openSheet.signal,
  });
  return answer ?? { failure: 'The payment was cancelled' };
});
