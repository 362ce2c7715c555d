import { localizeString } from '#/core/texts/localizeString';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** Tells the customer, on any screen, what became of an order that was in doubt. */
export function useOrderInDoubtNews() {
  const { displayAlert } = useAlert();

  // These come before an alert about the connection, as the customer's money matters more.
  const tellFailure = (header: string, message: string) => () =>
    displayAlert(ALERT_TYPE.ERROR, {
      header: localizeString(header),
      message: localizeString(message),
      comesFirst: true,
    });

  const tellGoodNews = (header: string, message: string) => () =>
    displayAlert(ALERT_TYPE.SUCCESS, {
      header: localizeString(header),
      message: localizeString(message),
      closeButtonText: localizeString('global.ok'),
      comesFirst: true,
      onCloseCallback() {},
    });

  return {
    tellSuccess: tellGoodNews('checkout.lastOrderTitle', 'checkout.orderSuccessMessage'),
    /** For customers who paid again while their first order was in doubt. */
    tellSecondOrder: tellGoodNews('checkout.secondOrderTitle', 'checkout.secondOrderMessage'),
    tellOrderFailure: tellFailure('checkout.orderFailureTitle', 'checkout.orderFailureMessage'),
    /** A warning, not an error: customers may never have pressed "Pay" on the gateway's sheet. */
    tellUnpaid: () =>
      displayAlert(ALERT_TYPE.WARNING, {
        header: localizeString('checkout.lastOrderUnpaidTitle'),
        message: localizeString('checkout.lastOrderUnpaidMessage'),
        comesFirst: true,
      }),
  };
}
