import { useActiveRestaurant } from '#/orderState/bothMenus/useActiveRestaurant';
import { useRestaurantsWithStateSaving } from '#/orderState/bothMenus/useRestaurantsWithStateSaving';
import { useKeepsBothMenus } from '#/orderState/keepsBothMenus';
import { updateActiveRestaurant, useRestaurants } from '#/orderState/oneMenu/useRestaurants';
import type { ModeType } from '#/orderState/orderTypes';
import { restaurantForDisplay } from '#/restaurants/decorateRestaurant';
import { isServiceAvailable } from '#/restaurants/hours/openingHours';
import { getRestaurantHoursInfo, getServiceTypeHours } from '#/restaurants/hours/restaurantHours';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

type Restaurants = {
  /** The chosen one; where each order mode has its own, the one to collect from. */
  restaurant: RestaurantRecord | undefined;
  /** Whether the market's restaurants are loaded, without which none is found nearby. */
  isRestaurants: boolean;
  /** Loads the market's restaurants; those from before stay after a failure. */
  getAndSetRestaurants: () => Promise<void>;
  /** What is known of a restaurant already. */
  getRestaurantByRefId: (refid: string) => RestaurantRecord | undefined;
  /** Asks for the record of a restaurant that this phone doesn't know; so await it. */
  getARestaurant: (
    refid: string,
  ) => RestaurantRecord | undefined | Promise<RestaurantRecord | undefined>;
  /**
   * Chooses a restaurant and its order mode, collecting unless told otherwise, once its menu is there,
   * and empties the basket when it is another one. Never fails, but answers false and leaves all as it was.
   */
  setRestaurantMenu: (refid: string, modeType?: ModeType) => Promise<boolean>;
  /**
   * Has a menu for collection be there again once a delivery is given up. Never fails, but answers false
   * when it can't be had.
   */
  prepareCollectMenu: () => Promise<boolean>;
  /** Loads the active restaurant's record anew. May fail, and then leaves it as it was. */
  updateActiveRestaurant: () => Promise<void>;
};

const display = {
  getRestaurantHoursInfo,
  getServiceTypeHours,
  isServiceAvailable,
  restaurantForDisplay,
};

/** The restaurants for every screen, wherever they are kept. */
export function useRestaurantsAdapter(): Restaurants & typeof display {
  const keepsBoth = useKeepsBothMenus();
  const inGlobalStore = useRestaurants();
  const withStateSaving = useRestaurantsWithStateSaving();
  return { ...(keepsBoth ? withStateSaving : inGlobalStore), ...display };
}

/** Reads the active restaurant's record anew, for whoever needs nothing else of the restaurants. */
export function useUpdateActiveRestaurant(): () => Promise<void> {
  const keepsBoth = useKeepsBothMenus();
  const withStateSaving = useActiveRestaurant();
  return keepsBoth ? withStateSaving.updateActiveRestaurant : updateActiveRestaurant;
}
