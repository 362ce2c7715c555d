import { findFocusedRoute } from '@react-navigation/native';

import { store } from '#/core/globalStore/store';
import { getStateOfLink } from '#/navigation/deepLinks/getLinkedState';
import type { OrderLinkParams } from '#/navigation/routeParams';
import { askToClearBasket, withdrawBasketQuestion } from '#/ordering/askToClearBasket';
import { wouldEmptyBasket } from '#/orderState/restaurantChoice';
import { closeModals } from '#/ui-kit/components/modals/openModals';

/** A link that adds products begins a new basket. */
function wouldCostBasket(link: string): boolean {
  const state = getStateOfLink(link);
  const order: OrderLinkParams = (state && findFocusedRoute(state)?.params) ?? {};
  if (order.posItemIds) return store.getState().Basket.items.size > 0;
  return Boolean(order.refid ?? order.modeType) && wouldEmptyBasket(order.refid, order.modeType);
}

/**
 * Opens one of the app's own links. If that would cost the basket, it asks first, so that a "no"
 * leaves the customer where they are, such as at the checkout. At launch, the basket is empty.
 */
export function openLinkOnceAgreed(link: string, open: (link: string) => void) {
  function openAlone() {
    // What floats over the screens would cover the page.
    closeModals();
    open(link);
  }

  if (wouldCostBasket(link)) {
    void askToClearBasket().then((isYes) => isYes && openAlone());
    return;
  }
  // That of an earlier link, whose code may still be on its way.
  withdrawBasketQuestion();
  openAlone();
}
