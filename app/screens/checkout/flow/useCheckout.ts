import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useLatest } from '#/core/hooks/useLatest';
import { logError, logInfo } from '#/core/logging/logger';
import { useUser } from '#/core/member/UserProvider';
import { ScreenNames } from '#/core/ScreenNames';
import type { OrderToPay } from '#/orders/inDoubt/orderToPay';
import { payOrder } from '#/orders/inDoubt/payOrder';
import type { BillingAddress, CardSelectionResult, PaymentMethod } from '#/payments/paymentTypes';
import { toPaymentMethod } from '#/payments/savedCards/savedCards';
import { useSavedCards } from '#/payments/savedCards/useSavedCards';
import { usePayment } from '#/payments/usePayment';
import { useNetworkConnectionContext } from '#/providers/NetworkConnectionProvider';
import {
  describeRefusal,
  findOutcome,
  isBeforePayment,
  isCancelledByCustomer,
  isUndecided,
  toCheckoutError,
} from '#/screens/checkout/flow/checkoutErrors';
import { useCheckoutStatus } from '#/screens/checkout/flow/checkoutStatus';
import type { CheckoutStrategy } from '#/screens/checkout/flow/CheckoutStrategy';
import { toBillingDetails } from '#/screens/checkout/flow/toBillingDetails';
import { useCardChoice } from '#/screens/checkout/flow/useCardChoice';
import { useCheckoutGuard } from '#/screens/checkout/flow/useCheckoutGuard';
import { useLastOrderCheck } from '#/screens/checkout/flow/useLastOrderCheck';
import { usePromotionCheck } from '#/screens/checkout/flow/usePromotionCheck';
import { useTermsUpdate } from '#/screens/checkout/flow/useTermsUpdate';
import { useTotalChange } from '#/screens/checkout/flow/useTotalChange';
import type { CheckoutFormValues } from '#/ui-kit/forms/schemas';

type Props<Data> = {
  strategy: CheckoutStrategy<Data>;
  /** Whether the customer may order now; if not, it tells them why. */
  mayPay: () => boolean;
  /** Called when the customer chooses a saved card after all. */
  onSavedCard: (paymentMethod: PaymentMethod) => void;
};

type CardChoice<Data> = { checkoutData: Data; card: CardSelectionResult };

/**
 * Everything from the pay button to an order that the restaurant has accepted: creates the order,
 * pays it, and waits for the restaurant. Handles one press at a time.
 */
export function useCheckout<Data extends CheckoutFormValues>({
  strategy,
  mayPay,
  onSavedCard,
}: Props<Data>) {
  const { navigate } = useNavigation();
  const { trackEvent } = useEventTracker();
  const { user } = useUser();
  const checkoutStatus = useCheckoutStatus();
  const { status, enter, returnToForm, isIn } = checkoutStatus;
  const { shownStatus, hasTotalChanged, agreeToTotal } = useTotalChange(status);
  const { isNewOrderDue, tellEnd, showDoubt, acceptSecondPayment } =
    useLastOrderCheck(checkoutStatus);
  const arePromotionsValid = usePromotionCheck();
  const { makePayment } = usePayment();
  const updateTerms = useTermsUpdate();
  // A connection can be lost while an order is on its way.
  const isConnected = useLatest(useNetworkConnectionContext().isConnected);
  const { savedCardsResults, updateSavedCards } = useSavedCards();
  const askForCard = useCardChoice(savedCardsResults);
  useCheckoutGuard(status, strategy.leave);

  function report(error: unknown, order?: OrderToPay) {
    const failure = toCheckoutError(error, Boolean(order));
    strategy.trackFailure(failure, order);
    logError(error);
    // The card may have been deleted on another phone.
    if (order?.paymentType === 'SavedCard') void updateSavedCards();
    return failure;
  }

  /** For an order that there isn't, or for which no money can move. */
  function fail(error: unknown, order?: OrderToPay) {
    const failure = report(error, order);
    if (isCancelledByCustomer(failure)) returnToForm();
    else {
      enter({
        name: 'checkout failure',
        failure: order ? { error: 'payment' } : describeRefusal(failure),
        isBeforePayment: isBeforePayment(failure, Boolean(order)),
      });
    }
  }

  async function completeCheckout(checkoutData: Data, billingAddress?: BillingAddress) {
    let order: OrderToPay;
    try {
      enter({ name: 'creating order' });
      if (!(await isNewOrderDue())) return;
      if (!(await arePromotionsValid()) || hasTotalChanged()) {
        returnToForm();
        return;
      }
      order = await strategy.checkout(checkoutData);
    } catch (error) {
      // What the order went by may have changed: its prices, its quote or the restaurant's hours.
      if (isConnected()) await updateTerms();
      fail(error);
      return;
    }
    const payment = {
      paymentMethod: checkoutData.paymentMethod,
      amount: String(order.order.payment.total),
      webOrderId: order.webordernumber,
      billingDetails: billingAddress && toBillingDetails(billingAddress, user?.email),
    };
    await payAndWait(order, () => makePayment(payment)).catch((error: unknown) => {
      report(error, order);
      showDoubt();
    });
  }

  async function payAndWait(order: OrderToPay, pay: () => Promise<void>) {
    enter({ name: 'paying order' });
    logInfo('Making payment');
    const failure = await payOrder(order, pay);
    if (failure?.gateway === 'no') {
      fail(failure, order);
      return;
    }
    if (!failure) {
      logInfo('Successfully made payment');
      strategy.trackPaymentMade(order);
    }
    // The services may know better.
    const end = failure?.gateway === 'error' ? await tellEnd(order) : undefined;
    if (end) {
      if (end !== 'order') report(failure, order);
      return;
    }

    const waiting = { name: 'waiting for successful order status' } as const;
    enter({ ...waiting, isPaid: !failure });
    logInfo('Waiting for successful order creation status');
    const outcome = await strategy.awaitAcceptance(order).then(
      () => 'taken' as const,
      (error: unknown) => findOutcome(report(error, order)),
    );
    // Told only when it shows: if the app is closed before, the next start tells it.
    if (outcome === 'taken') {
      await new Promise<void>((onStepsEnd) => enter({ ...waiting, isPaid: true, onStepsEnd }));
    }
    if (!(await tellEnd(order, outcome))) showDoubt();
  }

  /** Runs `work`, unless an earlier press is still being handled or an order is on its way. */
  async function begin(work: () => Promise<void>) {
    if (!isIn('completing form')) return;
    enter({ name: 'checking form' });
    await work().catch((error) => fail(error));
    if (isIn('checking form')) returnToForm();
  }

  /** Goes on with a form that is complete. */
  async function pay(checkoutData: Data) {
    if (!mayPay()) return;
    if (checkoutData.paymentMethod.type !== 'Card') {
      await completeCheckout(checkoutData);
      return;
    }
    // If the last order has succeeded after all, the customer needs no card.
    enter({ name: 'creating order' });
    if (!(await isNewOrderDue())) return;
    returnToForm();
    askForCard((card) => setChoice({ checkoutData, card }));
  }

  async function payWithCard({ checkoutData, card }: CardChoice<Data>) {
    if (card.type === 'new-card') {
      if (mayPay()) await completeCheckout(checkoutData, card.billingAddress);
      return;
    }
    const paymentMethod = toPaymentMethod(card.savedCard);
    onSavedCard(paymentMethod);
    if (mayPay()) await completeCheckout({ ...checkoutData, paymentMethod });
  }

  // Choosing a card can take long. The choice is state, so that the payment begins after a new
  // drawing, with the current time, connection, member and restaurant.
  const [choice, setChoice] = useState<CardChoice<Data>>();
  const takeChoice = useEffectEvent(() => choice && begin(() => payWithCard(choice)));
  useEffect(() => void takeChoice(), [choice]);

  function closeFailure() {
    trackEvent(events.returnToCheckout, { payment_successful: false });
    agreeToTotal();
    // Another press may have begun the next payment already.
    if (!isIn('checkout failure')) return;
    returnToForm();
    if (status.name === 'checkout failure' && isUndecided(status.failure)) {
      navigate(ScreenNames.tabRecents, { screen: ScreenNames.recentOrders });
    }
  }

  return {
    status: shownStatus,
    begin,
    pay,
    /** Repeats the press on the pay button, though the last order may still be paid. */
    payAgain(work: () => Promise<void>) {
      if (!isIn('checkout failure')) return;
      acceptSecondPayment();
      returnToForm();
      void begin(work);
    },
    closeFailure,
    finish: () => enter({ name: 'checkout complete', keepsBasket: false }),
  };
}
