import { create } from 'zustand';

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

/** Whether a restaurant may be chosen, which the customer decides if it would cost the basket. */
export const mayChooseRestaurant = async (refid: string): Promise<boolean> =>
  !wouldEmptyBasket(refid) || askToClearBasket();
