import { localizeString } from '#/core/texts/localizeString';
import type { PaymentNews } from '#/orders/inDoubt/ledgerRules';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

const { ERROR, SUCCESS, WARNING } = ALERT_TYPE;

const alerts = {
  order: [SUCCESS, 'checkout.lastOrderTitle', 'checkout.orderSuccessMessage'],
  failed: [ERROR, 'checkout.orderFailureTitle', 'checkout.orderFailureMessage'],
  'not placed': [WARNING, 'checkout.orderNotPlacedTitle', 'checkout.orderNotPlacedMessage'],
  unpaid: [WARNING, 'checkout.paymentFailureTitle', 'checkout.orderUnpaidMessage'],
} as const;

/** For customers who have the meal already, and would fear for it. */
const alertsOfSecond = {
  ...alerts,
  order: [WARNING, 'checkout.secondOrderTitle', 'checkout.secondOrderMessage'],
  failed: [ERROR, 'checkout.otherOrderNotPlacedTitle', 'checkout.orderFailureMessage'],
  'not placed': [WARNING, 'checkout.otherOrderNotPlacedTitle', 'checkout.orderNotPlacedMessage'],
} as const;

/** What the customer reads of a payment that has ended. */
export function describeNews({ end, hasMeal }: Pick<PaymentNews, 'end' | 'hasMeal'>) {
  const [type, title, message] = (hasMeal ? alertsOfSecond : alerts)[end];
  return { type, title: localizeString(title), message: localizeString(message) };
}

/** Tells the customer, on any screen, what became of an order that was in doubt. */
export function useOrderInDoubtAlerts() {
  const { displayAlert } = useAlert();

  function showNews(news: Parameters<typeof describeNews>[0]) {
    const { type, title: header, message } = describeNews(news);
    displayAlert(type, {
      header,
      message,
      // Before an alert about the connection, as the customer's money matters more.
      comesFirst: true,
      ...(type === SUCCESS && {
        closeButtonText: localizeString('global.ok'),
        onCloseCallback() {},
      }),
    });
  }

  return {
    showNews,
    showOrderFailureAlert: () => showNews({ end: 'failed', hasMeal: false }),
  };
}
