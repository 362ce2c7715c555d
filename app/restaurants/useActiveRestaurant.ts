import { getLocalisedActiveRestaurant } from '#/restaurants/activeRestaurant';
import {
  setLocalisedRefid,
  useLocalisedRestaurantsStore,
} from '#/restaurants/localisedRestaurantsStore';
import { useOrderModeAndServiceTypeStore } from '#/restaurants/orderModeStore';
import { useLoadRestaurantDetails } from '#/restaurants/restaurantFetchHooks';
import { useRestaurantsStore } from '#/restaurants/restaurantsStore';

const getModeType = () => useOrderModeAndServiceTypeStore.getState().modeType;

/** The restaurant of the current order mode while collect and delivery have one each. */
export function useActiveRestaurant() {
  const { loadRestaurantInfo } = useLoadRestaurantDetails();

  // Three stores decide which one it is, so a change of any of them has to be noticed.
  useOrderModeAndServiceTypeStore(getLocalisedActiveRestaurant);
  useLocalisedRestaurantsStore(getLocalisedActiveRestaurant);
  const activeRestaurant = useRestaurantsStore(getLocalisedActiveRestaurant);

  return {
    activeRestaurant,
    /** Loads its record anew; the stored one stays after a failure. */
    async updateActiveRestaurant() {
      const refid = getLocalisedActiveRestaurant()?.refid;
      if (refid) await loadRestaurantInfo(refid, getModeType());
    },
    setActiveRestaurant(refid: string) {
      const modeType = getModeType();
      if (modeType) setLocalisedRefid(modeType, refid);
    },
  };
}
