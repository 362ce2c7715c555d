import { localizeString } from '#/core/texts/localizeString';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** Tells the customer, on any screen, what became of an order that was in doubt. */
export function useLastOrderNews() {
  const { displayAlert } = useAlert();

  // What became of the money matters more than the connection.
  const tellFailure = (header: string, message: string) => () =>
    displayAlert(ALERT_TYPE.ERROR, {
      header: localizeString(header),
      message: localizeString(message),
      comesFirst: true,
    });

  return {
    tellSuccess: () =>
      displayAlert(ALERT_TYPE.SUCCESS, {
        header: localizeString('checkout.lastOrderTitle'),
        message: localizeString('checkout.orderSuccessMessage'),
        closeButtonText: localizeString('global.ok'),
        comesFirst: true,
        onCloseCallback() {},
      }),
    tellOrderFailure: tellFailure('checkout.orderFailureTitle', 'checkout.orderFailureMessage'),
    /** Nothing need have gone wrong: they may never have pressed "Pay" on the gateway's sheet. */
    tellUnpaid: () =>
      displayAlert(ALERT_TYPE.WARNING, {
        header: localizeString('checkout.lastOrderUnpaidTitle'),
        message: localizeString('checkout.lastOrderUnpaidMessage'),
        comesFirst: true,
      }),
  };
}
