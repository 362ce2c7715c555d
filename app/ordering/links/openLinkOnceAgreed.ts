import { findFocusedRoute } from '@react-navigation/native';

import { ScreenNames } from '#/core/ScreenNames';
import { APP_DEEP_LINK_PREFIX } from '#/navigation/deepLinks/deepLinkPaths';
import { getLinkedState } from '#/navigation/deepLinks/getLinkedState';
import type { OrderLinkParams } from '#/navigation/routeParams';
import { askAheadOfLink } from '#/ordering/askToClearBasket';
import { wouldEmptyBasket } from '#/orderState/restaurantChoice';

/** The screens that make a link's restaurant the active one. */
const menus: string[] = [ScreenNames.menu, ScreenNames.categorisedMenuProduct];

function wouldLinkEmptyBasket(link: string): boolean {
  const state = getLinkedState(link.slice(APP_DEEP_LINK_PREFIX.length));
  const route = state && findFocusedRoute(state);
  if (!route || !menus.includes(route.name)) return false;
  const { refid, modeType }: OrderLinkParams = route.params ?? {};
  return modeType !== undefined && wouldEmptyBasket(refid, modeType);
}

/**
 * Opens one of the app's own links. If that would cost the basket, it asks first, so that a "no"
 * leaves the customer where they are, such as at the checkout.
 */
export function openLinkOnceAgreed(link: string, open: (link: string) => void) {
  if (wouldLinkEmptyBasket(link)) void askAheadOfLink().then((isYes) => isYes && open(link));
  else open(link);
}
