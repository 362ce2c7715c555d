import { findFocusedRoute } from '@react-navigation/native';

import { getStateOfLink } from '#/navigation/deepLinks/getLinkedState';
import type { OrderLinkParams } from '#/navigation/routeParams';
import {
  askAheadOfLink,
  withdrawBasketQuestion,
  wouldLinkEmptyBasket,
} from '#/ordering/askToClearBasket';

function readOrder(link: string): OrderLinkParams {
  const state = getStateOfLink(link);
  return (state && findFocusedRoute(state)?.params) ?? {};
}

/**
 * Opens one of the app's own links. If that would cost the basket, it asks first, so that a "no"
 * leaves the customer where they are, such as at the checkout.
 */
export function openLinkOnceAgreed(link: string, open: (link: string) => void) {
  const order = readOrder(link);
  if (wouldLinkEmptyBasket(order)) {
    void askAheadOfLink(order).then((isYes) => isYes && open(link));
    return;
  }
  // That of an earlier link would stay over the screen that this one opens.
  withdrawBasketQuestion();
  open(link);
}
