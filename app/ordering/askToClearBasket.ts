import { create } from 'zustand';

import type { ModeType } from '#/orderState/orderTypes';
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

const describeMenu = (modeType: ModeType, refid = '') => `${modeType} ${refid}`;

/** The menu for which a customer has given the basket up, until its link has opened. */
let agreedMenu: string | undefined;

/** Asks before a link to a menu opens, so that the screen that it opens doesn't have to. */
export async function askAheadOfLink(modeType: ModeType, refid?: string): Promise<boolean> {
  const isYes = await askToClearBasket();
  if (isYes) agreedMenu = describeMenu(modeType, refid);
  return isYes;
}

/** Whether the link to a menu had its yes before it opened, which counts once. */
export function takeLinkAgreement(modeType: ModeType, refid?: string): boolean {
  const isAgreed = agreedMenu === describeMenu(modeType, refid);
  agreedMenu = undefined;
  return isAgreed;
}

/** Whether a restaurant may be chosen, which the customer decides if it would cost the basket. */
export const mayChooseRestaurant = async (refid: string): Promise<boolean> =>
  !wouldEmptyBasket(refid) || askToClearBasket();
