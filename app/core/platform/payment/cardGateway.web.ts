import { buildEnv } from '#/core/platform/app/buildEnv';
import { standInGateway } from '#/core/platform/payment/cardGatewayStandIn';
import { openFramedPage } from '#/core/platform/views/framedPage.web';
import { localizeString } from '#/core/texts/localizeString';

let openSheet: AbortController | undefined;

/** Cancels the payment whose sheet is open, unless the bank is at work. */
export const closePaymentSheet = () => openSheet?.abort();

/**
 * In a browser the local payment page takes the place of the gateway's sheets. The card number is typed
 * there, and only the result comes back.
 */
export const openCardGateway = standInGateway(async (payment) => {
  openSheet = new AbortController();
  // Behind the "#" it stays in the browser.
  const details = encodeURIComponent(JSON.stringify(payment));
  const answer = await openFramedPage(`${buildEnv('PAYMENT_GATEWAY_URL')}/sheet#${details}`, {
    title: localizeString('payment.navbarTitle'),
    ignoresBack: true,
    signal: openSheet.signal,
  });
  return answer ?? { failure: 'The payment was cancelled' };
});
