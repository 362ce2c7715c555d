import { create } from 'zustand';

import { wouldEmptyBasket } from '#/orderState/restaurantChoice';

type Question = { answer?: (isYes: boolean) => void };

/** The question that is open; `ClearBasketQuestion` shows it over any screen. */
export const useBasketQuestion = create<Question>(() => ({}));

/**
 * Asks the customer before a step that would empty the basket. A newer question takes the place of the
 * one before, which then counts as declined.
 */
export function askToClearBasket(): Promise<boolean> {
  useBasketQuestion.getState().answer?.(false);
  return new Promise((resolve) => {
    function answer(isYes: boolean) {
      useBasketQuestion.setState({ answer: undefined });
      resolve(isYes);
    }
    useBasketQuestion.setState({ answer });
  });
}

/** Whether the customer has said yes for the link that opens next. */
let isLinkAgreed = false;

/** Asks before a link opens, so that the screen that it opens doesn't have to. */
export async function askAheadOfLink(): Promise<boolean> {
  isLinkAgreed = await askToClearBasket();
  return isLinkAgreed;
}

/** Whether the link that has just opened has its yes already, which counts once. */
export function takeLinkAgreement(): boolean {
  const isAgreed = isLinkAgreed;
  isLinkAgreed = false;
  return isAgreed;
}

/** Whether a restaurant may be chosen, which the customer decides if it would cost the basket. */
export const mayChooseRestaurant = async (refid: string): Promise<boolean> =>
  !wouldEmptyBasket(refid) || askToClearBasket();
