import { refreshBasket } from '#/basket/basketOperations';
import { logError } from '#/core/logging/logger';
import { MenuLoads } from '#/menu/MenuLoads';
import type { ModeType } from '#/restaurants/orderTypes';
import { resetUserRestaurantSelection } from '#/restaurants/restaurantSelectionFlags';

const choices = new MenuLoads();

/** Whether no restaurant is being chosen that the app would overtake with one of its own accord. */
export const isNothingBeingChosen = () => choices.isIdle();

/**
 * Runs the steps that make a restaurant current and tells whether they succeeded. Steps that find
 * themselves overtaken by a newer choice have to end without a change.
 */
export async function chooseRestaurant(
  refid: string,
  modeType: ModeType,
  steps: (isOvertaken: () => boolean) => Promise<boolean>,
): Promise<boolean> {
  const isChosen = await choices.run(`${refid}-${modeType}`, steps);
  refreshBasket();
  return isChosen;
}

/** Lets the prompts of a new choice show; a device that refuses must not stand in its way. */
export async function allowPromptsAgain() {
  await resetUserRestaurantSelection().catch((error: unknown) => logError(error));
}
