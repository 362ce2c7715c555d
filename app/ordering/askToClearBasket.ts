import { create } from 'zustand';

import { store } from '#/core/globalStore/store';
import type { OrderLinkParams } from '#/navigation/routeParams';
import { wouldEmptyBasket } from '#/orderState/restaurantChoice';

type Question = { answer?: (isYes: boolean) => void };

/** The question that is open; `ClearBasketQuestion` shows it over any screen. */
export const useBasketQuestion = create<Question>(() => ({}));

/** Declines the question that is open, if any, for a customer who has gone on to something else. */
export const withdrawBasketQuestion = () => useBasketQuestion.getState().answer?.(false);

/**
 * Asks the customer before a step that would empty the basket. A newer question takes the place of the
 * one before, which then counts as declined.
 */
export function askToClearBasket(): Promise<boolean> {
  withdrawBasketQuestion();
  return new Promise((resolve) => {
    function answer(isYes: boolean) {
      useBasketQuestion.setState({ answer: undefined });
      resolve(isYes);
    }
    useBasketQuestion.setState({ answer });
  });
}

/** Whether following a link would cost the basket. One that adds products begins a new basket. */
export function wouldLinkEmptyBasket({ refid, modeType, posItemIds }: OrderLinkParams): boolean {
  if (posItemIds) return store.getState().Basket.items.size > 0;
  return Boolean(refid ?? modeType) && wouldEmptyBasket(refid, modeType);
}

const describeLink = ({ refid, modeType, posItemIds }: OrderLinkParams) =>
  JSON.stringify([refid, modeType, posItemIds]);

/** The link for which a customer has given the basket up, until it has opened. */
let agreedLink: string | undefined;

/** Asks before a link opens, so that the screen that it opens doesn't have to. */
export async function askAheadOfLink(link: OrderLinkParams): Promise<boolean> {
  const isYes = await askToClearBasket();
  if (isYes) agreedLink = describeLink(link);
  return isYes;
}

/** Whether a link had its yes before it opened, which counts once. */
export function takeLinkAgreement(link: OrderLinkParams): boolean {
  const isAgreed = agreedLink === describeLink(link);
  agreedLink = undefined;
  return isAgreed;
}

/** Whether a restaurant may be chosen, which the customer decides if it would cost the basket. */
export const mayChooseRestaurant = async (refid: string): Promise<boolean> =>
  !wouldEmptyBasket(refid) || askToClearBasket();
