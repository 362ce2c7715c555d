import { localizeString } from '#/core/texts/localizeString';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';
import type { AlertType } from '#/ui-kit/alertTypes';

/** Tells the customer, on any screen, what became of an order that was in doubt. */
export function useOrderInDoubtAlerts() {
  const { displayAlert } = useAlert();

  // These come before an alert about the connection, as the customer's money matters more.
  const tell = (type: AlertType, header: string, message: string) => () =>
    displayAlert(type, {
      header: localizeString(header),
      message: localizeString(message),
      comesFirst: true,
      ...(type === ALERT_TYPE.SUCCESS && {
        closeButtonText: localizeString('global.ok'),
        onCloseCallback() {},
      }),
    });
  const { ERROR, SUCCESS, WARNING } = ALERT_TYPE;

  return {
    showSuccessAlert: tell(SUCCESS, 'checkout.lastOrderTitle', 'checkout.orderSuccessMessage'),
    /** For customers who paid again while their first order was in doubt. */
    showSecondOrderAlert: tell(WARNING, 'checkout.secondOrderTitle', 'checkout.secondOrderMessage'),
    showOrderFailureAlert: tell(
      ERROR,
      'checkout.orderFailureTitle',
      'checkout.orderFailureMessage',
    ),
    /** A warning, not an error: customers may never have pressed "Pay" on the gateway's sheet. */
    showUnpaidAlert: tell(
      WARNING,
      'checkout.lastOrderUnpaidTitle',
      'checkout.lastOrderUnpaidMessage',
    ),
  };
}
