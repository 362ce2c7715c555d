import { store } from '#/core/globalStore/store';
import { savesMenuState } from '#/menu/savesMenuState';
import { getRestaurants } from '#/restaurants/restaurantsSlice';
import { useRestaurantsStore } from '#/restaurants/restaurantsStore';

/** Whether the market's restaurants are loaded at this moment, for code that has waited for them. */
export function hasMarketRestaurants(): boolean {
  return savesMenuState()
    ? useRestaurantsStore.getState().allRestaurants.length > 0
    : getRestaurants(store.getState()).size > 0;
}
