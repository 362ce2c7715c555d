import { refreshBasket } from '#/basket/basketOperations';
import { store } from '#/core/globalStore/store';
import { logError } from '#/core/logging/logger';
import { getUserCountryCode } from '#/core/market/country';
import { LatestLoad } from '#/menu/loading/LatestLoad';
import { isChosen } from '#/orderState/activeRestaurant';
import { getLocalisedActiveRestaurant } from '#/orderState/bothMenus/localisedActiveRestaurant';
import { keepsBothMenus } from '#/orderState/keepsBothMenus';
import { moveChoices } from '#/orderState/migration/migrateChoices';
import { getActiveRestaurant } from '#/orderState/oneMenu/activeRestaurant';
import type { ModeType } from '#/orderState/orderTypes';
import { resetUserRestaurantSelection } from '#/restaurants/restaurantSelectionFlags';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

const choices = new LatestLoad();

/** Whether no restaurant is being chosen that the app would overtake with one of its own accord. */
export const isRestaurantChoiceIdle = () => choices.isIdle();

/**
 * Whether choosing a restaurant would empty a full basket. With an order mode, it answers for a choice
 * that comes after the change to that mode; without a `refid`, for that change alone.
 */
export function wouldEmptyBasket(refid?: string, modeType?: ModeType): boolean {
  if (store.getState().Basket.items.size === 0) return false;
  const chosen = keepsBothMenus() ? getLocalisedActiveRestaurant(modeType) : getActiveRestaurant();
  if (refid && refid !== chosen?.refid) return true;
  // Nothing of the basket is sold across the border.
  return isChosen(chosen) && chosen.countryCode !== getUserCountryCode();
}

type Steps = {
  /** Whether the choice is kept where each order mode has its own. */
  keepsBoth: boolean;
  /** Nothing after a failure, which is logged. */
  loadRecord: () => Promise<RestaurantRecord | undefined>;
  /** Answers false, and changes nothing, without a menu, which a newer choice may overtake. */
  switchTo: (restaurant: RestaurantRecord, isOvertaken: () => boolean) => Promise<boolean>;
};

/**
 * Makes a restaurant current and tells whether that succeeded. One that can't be loaded, or whose
 * record comes after a newer choice, changes nothing.
 */
export async function chooseRestaurant(
  refid: string,
  modeType: ModeType,
  { keepsBoth, loadRecord, switchTo }: Steps,
): Promise<boolean> {
  const isChosen = await choices.run(`${refid}-${modeType}`, async (isOvertaken) => {
    const restaurant = await loadRecord();
    if (!restaurant) return false;
    // Before the switch, after which a screen may set these flags anew.
    await resetUserRestaurantSelection().catch((error: unknown) => logError(error));
    return isOvertaken() ? false : switchTo(restaurant, isOvertaken);
  });
  // A feature that has arrived meanwhile, or just before the press, keeps choices in another place than
  // the one just filled.
  if (isChosen && keepsBothMenus() !== keepsBoth) moveChoices();
  refreshBasket();
  return isChosen;
}
