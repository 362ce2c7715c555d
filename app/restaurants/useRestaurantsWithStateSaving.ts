import { resetBasketToDefault } from '#/basket/basketOperations';
import { useMenuStateContext } from '#/menu/loading/MenuStateProvider';
import { getLocalisedActiveRestaurant } from '#/restaurants/activeRestaurant';
import {
  setLocalisedRefid,
  useLocalisedRestaurantsStore,
} from '#/restaurants/localisedRestaurantsStore';
import { fetchNearbyRestaurants, useSearchByText } from '#/restaurants/nearbySearch';
import { MODE_TYPE } from '#/restaurants/orderType/orderTypes';
import type { ModeType } from '#/restaurants/orderType/orderTypes';
import { chooseRestaurant } from '#/restaurants/restaurantChoice';
import {
  fetchAndStoreAllRestaurants,
  useLoadRestaurantDetails,
} from '#/restaurants/restaurantFetchHooks';
import { useRestaurantsStore } from '#/restaurants/restaurantsStore';
import { useActiveRestaurant, useChosenRestaurant } from '#/restaurants/useActiveRestaurant';

const getCollectRestaurant = () =>
  useLocalisedRestaurantsStore.getState().getLocalisedCollectRestaurant();

const getRestaurantByRefId = (refid: string) =>
  useRestaurantsStore.getState().getCollectRestaurantByRefid(refid);

/** The restaurants while collect and delivery have an active one each. */
export function useRestaurantsWithStateSaving() {
  const { loadMenu } = useMenuStateContext();
  const { loadRestaurantInfo } = useLoadRestaurantDetails();
  const { updateActiveRestaurant } = useActiveRestaurant();

  return {
    restaurant: useChosenRestaurant(getCollectRestaurant),
    isRestaurants: useRestaurantsStore(({ allRestaurants }) => allRestaurants.length > 0),
    getRestaurantByRefId,
    getARestaurant: getRestaurantByRefId,
    getAndSetRestaurants: fetchAndStoreAllRestaurants,
    getNearbyRestaurants: fetchNearbyRestaurants,
    getRestaurantsByText: useSearchByText(fetchNearbyRestaurants),
    updateActiveRestaurant,

    /** Makes another restaurant the mode's own before its menu is there; other modes keep theirs. */
    setRestaurantMenu: (refid: string, modeType: ModeType = MODE_TYPE.COLLECT) =>
      chooseRestaurant(refid, modeType, {
        loadRecord: () => loadRestaurantInfo(refid, modeType),
        switchTo() {
          if (getLocalisedActiveRestaurant()?.refid !== refid) {
            setLocalisedRefid(modeType, refid);
            resetBasketToDefault();
          }
          return loadMenu(modeType, refid);
        },
      }),
  };
}
