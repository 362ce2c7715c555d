import { useIsFocused, useNavigation, usePreventRemove } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { useSelector } from 'react-redux';

import type { RootState } from '#/core/globalStore/store';
import { logError } from '#/core/logging/logger';
import { holdLinks } from '#/navigation/deepLinks/heldLinks';
import { useKeepInSight } from '#/notices/keptInSight';
import type { CheckoutStatus } from '#/screens/checkout/road/checkoutStatus';

const underWay: CheckoutStatus['name'][] = [
  'creating order',
  'paying order',
  'waiting for successful order status',
  'checkout success',
];

/**
 * Keeps the customer on the screen while money moves, and leaves it when the checkout is complete or has
 * nothing to pay for. Links that arrive meanwhile are followed when all that is done.
 */
export function useCheckoutGuard(
  status: CheckoutStatus,
  leave: (keepsBasket: boolean) => Promise<void>,
) {
  const isUnderWay = underWay.includes(status.name);
  const isComplete = status.name === 'checkout complete';
  usePreventRemove(isUnderWay, () => {});
  // Who has just paid reads first what became of the money.
  useKeepInSight(isUnderWay || (status.name === 'checkout failure' && !status.isBeforePayment));

  const holdsLinks = isUnderWay || isComplete;
  useEffect(() => (holdsLinks ? holdLinks() : undefined), [holdsLinks]);

  const leaveNow = useEffectEvent(async () => {
    if (status.name !== 'checkout complete') return;
    // The screen goes at once, while the basket and the menu may still need a moment.
    const releaseLinks = holdLinks();
    await leave(status.keepsBasket).catch(logError);
    releaseLinks();
  });
  // An effect, since the screen can be left only once this status is drawn.
  useEffect(() => {
    if (isComplete) void leaveNow();
  }, [isComplete]);

  const { canGoBack, goBack } = useNavigation();
  const isFocused = useIsFocused();
  const isBasketEmpty = useSelector(({ Basket }: RootState) => Basket.items.size === 0);
  // Who cleared the order to change its address may come back without another one, and the last order can
  // turn out to be this one.
  const hasNothingToPay = isFocused && isBasketEmpty && status.name === 'completing form';
  useEffect(() => {
    if (hasNothingToPay && canGoBack()) goBack();
  }, [hasNothingToPay, canGoBack, goBack]);
}
