import { findFocusedRoute } from '@react-navigation/native';

import { ScreenNames } from '#/core/ScreenNames';
import { APP_DEEP_LINK_PREFIX } from '#/navigation/deepLinks/deepLinkPaths';
import { getLinkedState } from '#/navigation/deepLinks/getLinkedState';
import type { OrderLinkParams } from '#/navigation/routeParams';
import { askAheadOfLink, withdrawBasketQuestion } from '#/ordering/askToClearBasket';
import { wouldEmptyBasket } from '#/orderState/restaurantChoice';

/** The screens that make a link's restaurant the active one. */
const menus: string[] = [ScreenNames.menu, ScreenNames.categorisedMenuProduct];

function readMenu(link: string): OrderLinkParams {
  const state = getLinkedState(link.slice(APP_DEEP_LINK_PREFIX.length));
  const route = state && findFocusedRoute(state);
  return route && menus.includes(route.name) ? (route.params ?? {}) : {};
}

/**
 * Opens one of the app's own links. If that would cost the basket, it asks first, so that a "no"
 * leaves the customer where they are, such as at the checkout.
 */
export function openLinkOnceAgreed(link: string, open: (link: string) => void) {
  const { refid, modeType } = readMenu(link);
  if (modeType && wouldEmptyBasket(refid, modeType)) {
    void askAheadOfLink(modeType, refid).then((isYes) => isYes && open(link));
    return;
  }
  // That of an earlier link would stay over the screen that this one opens.
  withdrawBasketQuestion();
  open(link);
}
