import { localizeString } from '#/core/texts/localizeString';
import type { PaymentNews } from '#/orders/inDoubt/ledgerRules';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

const { ERROR, SUCCESS, WARNING } = ALERT_TYPE;

/** Alerts by what is told. The first that is found in some news holds for all of them. */
const alerts = {
  'second order': [WARNING, 'checkout.secondOrderTitle', 'checkout.secondOrderMessage'],
  order: [SUCCESS, 'checkout.lastOrderTitle', 'checkout.orderSuccessMessage'],
  'not placed': [WARNING, 'checkout.orderNotPlacedTitle', 'checkout.orderNotPlacedMessage'],
  failed: [ERROR, 'checkout.orderFailureTitle', 'checkout.orderFailureMessage'],
  unpaid: [WARNING, 'checkout.paymentFailureTitle', 'checkout.orderUnpaidMessage'],
} as const;

type Word = keyof typeof alerts;

function describe(word: Word) {
  const [type, header, message] = alerts[word];
  return { type, header: localizeString(header), message: localizeString(message) };
}

/** What the customer reads of the payments for one meal. */
export function describeNews(news: PaymentNews[]) {
  const isSecond = news.some((each) => each.isSecond);
  const words = news.map(({ payment: { told } }) =>
    told === 'order' && isSecond ? 'second order' : told,
  );
  const word = (Object.keys(alerts) as Word[]).find((each) => words.includes(each)) ?? 'failed';
  const isBad = isSecond && word !== 'second order';
  // Else customers would fear for the meal that they have.
  const header = localizeString('checkout.otherOrderNotPlacedTitle');
  return { ...describe(word), ...(isBad && { header }) };
}

/** Tells the customer, on any screen, what became of an order that was in doubt. */
export function useOrderInDoubtAlerts() {
  const { displayAlert } = useAlert();

  function show({ type, ...texts }: ReturnType<typeof describe>) {
    displayAlert(type, {
      ...texts,
      // Before an alert about the connection, as the customer's money matters more.
      comesFirst: true,
      ...(type === SUCCESS && {
        closeButtonText: localizeString('global.ok'),
        onCloseCallback() {},
      }),
    });
  }

  return {
    showNews: (news: PaymentNews[]) => show(describeNews(news)),
    showOrderFailureAlert: () => show(describe('failed')),
  };
}
