import { basketSlice } from '#/basket/basketSlice';
import { store } from '#/core/globalStore/store';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** The restaurant chosen in the global store; an empty record before the first choice. */
export const getActiveRestaurant = () => restaurantsSlice.getActiveRestaurant(store.getState());

export const getCardMerchantId = () => getActiveRestaurant().judopayid;
export const getName = () => getActiveRestaurant().name;
export const getRefid = () => getActiveRestaurant().refid;
export const isActiveRestaurant = (refid: string) => refid === getRefid();

/**
 * Makes a restaurant the active one of the global store, by default with an empty basket. Answers
 * false, and leaves all as it is, when it already was; unless it is forced to take the new record.
 */
export function setActiveRestaurant(
  restaurant: RestaurantRecord,
  force = false,
  withBasketReset = true,
): boolean {
  if (isActiveRestaurant(restaurant.refid) && !force) return false;

  store.dispatch(restaurantsSlice.setActiveRestaurant(restaurant));
  if (withBasketReset) store.dispatch(basketSlice.resetBasket());
  return true;
}
