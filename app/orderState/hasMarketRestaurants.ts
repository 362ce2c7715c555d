import { store } from '#/core/globalStore/store';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { getRestaurants } from '#/orderState/oneMenu/restaurantsSlice';
import { savesMenuState } from '#/orderState/savesMenuState';

/** Whether the market's restaurants are loaded at this moment, for code that has waited for them. */
export function hasMarketRestaurants(): boolean {
  return savesMenuState()
    ? useRestaurantsStore.getState().allRestaurants.length > 0
    : getRestaurants(store.getState()).size > 0;
}
