import { useIsFocused, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '#/core/globalStore/store';
import { logError } from '#/core/logging/logger';
import { pauseLinks } from '#/navigation/deepLinks/linkQueue';
import { useDeferAlerts } from '#/notices/deferredAlerts';
import { useBasketQuestion, withdrawBasketQuestion } from '#/ordering/askToClearBasket';
import type { CheckoutStatus } from '#/screens/checkout/flow/checkoutStatus';

const underWay: CheckoutStatus['name'][] = [
  'creating order',
  'paying order',
  'waiting for successful order status',
  'checkout success',
];

/**
 * Keeps the customer on the screen during a payment, and leaves it when the checkout is complete or
 * the basket is empty. Links that arrive during a payment are followed once its outcome is read.
 */
export function useCheckoutGuard(
  status: CheckoutStatus,
  leave: (keepsBasket: boolean) => Promise<void>,
) {
  const isUnderWay = underWay.includes(status.name);
  const isComplete = status.name === 'checkout complete';
  usePreventRemove(isUnderWay, () => {});
  // The outcome of a payment comes first: alerts that open by themselves wait.
  useDeferAlerts(isUnderWay || (status.name === 'checkout failure' && !status.isBeforePayment));

  // A notice, too: what became of the money isn't told twice.
  const holdsLinks = status.name !== 'completing form';
  useEffect(() => (holdsLinks ? pauseLinks() : undefined), [holdsLinks]);
  // That of a link which came in just before; a "yes" would lead away from the payment.
  const isAsking = useBasketQuestion(({ answer }) => answer !== undefined);
  useEffect(() => {
    if (holdsLinks && isAsking) withdrawBasketQuestion();
  }, [holdsLinks, isAsking]);

  const leaveNow = useEffectEvent(async () => {
    if (status.name !== 'checkout complete') return;
    // `leave` closes the screen at once, but the basket and the menu may need a moment longer.
    const releaseLinks = pauseLinks();
    await leave(status.keepsBasket).catch(logError);
    releaseLinks();
  });
  // An effect, since `usePreventRemove` lets go only once this status is drawn.
  useEffect(() => {
    if (isComplete) void leaveNow();
  }, [isComplete]);

  const { canGoBack, goBack } = useNavigation();
  const isFocused = useIsFocused();
  const isBasketEmpty = useSelector(({ Basket }: RootState) => Basket.items.size === 0);
  // The basket is empty when the customer has cleared it to change the address, or when the last
  // order turns out to be this one.
  const hasNothingToPay = isFocused && isBasketEmpty && status.name === 'completing form';
  useEffect(() => {
    if (hasNothingToPay && canGoBack()) goBack();
  }, [hasNothingToPay, canGoBack, goBack]);
}
