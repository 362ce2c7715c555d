import { resetBasketToDefault } from '#/basket/basketOperations';
import { useMenuStateContext } from '#/menu/MenuStateProvider';
import { getLocalisedActiveRestaurant } from '#/restaurants/activeRestaurant';
import {
  setLocalisedRefid,
  useLocalisedRestaurantsStore,
} from '#/restaurants/localisedRestaurantsStore';
import { fetchNearbyRestaurants, useSearchByText } from '#/restaurants/nearbySearch';
import { MODE_TYPE, type ModeType } from '#/restaurants/orderTypes';
import { allowPromptsAgain, chooseRestaurant } from '#/restaurants/restaurantChoice';
import {
  fetchAndStoreAllRestaurants,
  useLoadRestaurantDetails,
} from '#/restaurants/restaurantFetchHooks';
import { useRestaurantsStore } from '#/restaurants/restaurantsStore';
import { useActiveRestaurant } from '#/restaurants/useActiveRestaurant';

const getCollectRestaurant = () =>
  useLocalisedRestaurantsStore.getState().getLocalisedCollectRestaurant();

const getRestaurantByRefId = (refid: string) =>
  useRestaurantsStore.getState().getCollectRestaurantByRefid(refid);

/** The restaurants while collect and delivery have an active one each. */
export function useRestaurantsWithStateSaving() {
  const { loadMenu } = useMenuStateContext();
  const { loadRestaurantInfo } = useLoadRestaurantDetails();
  const { updateActiveRestaurant } = useActiveRestaurant();

  // Either store can change which record it is.
  useLocalisedRestaurantsStore(getCollectRestaurant);
  const restaurant = useRestaurantsStore(getCollectRestaurant);

  return {
    restaurant,
    isRestaurants: useRestaurantsStore(({ allRestaurants }) => allRestaurants.length > 0),
    getRestaurantByRefId,
    getARestaurant: getRestaurantByRefId,
    getAndSetRestaurants: fetchAndStoreAllRestaurants,
    getNearbyRestaurants: fetchNearbyRestaurants,
    getRestaurantsByText: useSearchByText(fetchNearbyRestaurants),
    updateActiveRestaurant,

    /** Makes the restaurant the mode's own before its menu is there; other modes keep theirs. */
    setRestaurantMenu: (refid: string, modeType: ModeType = MODE_TYPE.COLLECT) =>
      chooseRestaurant(refid, modeType, async (isOvertaken) => {
        const record = await loadRestaurantInfo(refid, modeType);
        if (!record || isOvertaken()) return false;

        const isAnother = getLocalisedActiveRestaurant()?.refid !== refid;
        setLocalisedRefid(modeType, refid);
        if (isAnother) resetBasketToDefault();
        await allowPromptsAgain();
        return loadMenu(modeType, refid);
      }),
  };
}
