import { resetBasketToDefault } from '#/basket/basketOperations';
import { loadRestaurant } from '#/orderState/bothMenus/fetchRestaurants';
import { getLocalisedActiveRestaurant } from '#/orderState/bothMenus/localisedActiveRestaurant';
import { useLocalisedRestaurantsStore } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { fetchAndStoreAllRestaurants } from '#/orderState/bothMenus/marketRestaurants';
import { useMenuStateContext } from '#/orderState/bothMenus/MenuStateProvider';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import {
  useActiveRestaurant,
  useChosenRestaurant,
} from '#/orderState/bothMenus/useActiveRestaurant';
import { useLoadRestaurantDetails } from '#/orderState/bothMenus/useLoadRestaurantDetails';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import { chooseRestaurant } from '#/orderState/restaurantChoice';

const getCollectRestaurant = () =>
  useLocalisedRestaurantsStore.getState().getLocalisedCollectRestaurant();

const getRestaurantByRefId = (refid: string) =>
  useRestaurantsStore.getState().getCollectRestaurantByRefid(refid);

/** The restaurants while collect and delivery have an active one each. */
export function useRestaurantsWithStateSaving() {
  const { loadMenu } = useMenuStateContext();
  const { storeRestaurant } = useLoadRestaurantDetails();
  const { updateActiveRestaurant } = useActiveRestaurant();

  return {
    restaurant: useChosenRestaurant(getCollectRestaurant),
    isRestaurants: useRestaurantsStore(({ allRestaurants }) => allRestaurants.length > 0),
    getRestaurantByRefId,
    // Not stored: that would throw out others, perhaps the active one.
    getARestaurant: (refid: string) => getRestaurantByRefId(refid) ?? loadRestaurant(refid),
    getAndSetRestaurants: fetchAndStoreAllRestaurants,
    updateActiveRestaurant,

    /** Makes the restaurant the order mode's own, and the mode current; the other mode keeps its own. */
    setRestaurantMenu: (refid: string, modeType: ModeType = MODE_TYPE.COLLECT) =>
      chooseRestaurant(refid, modeType, {
        keepsBoth: true,
        loadRecord: () => loadRestaurant(refid),
        switchTo: (record, isOvertaken) =>
          loadMenu(modeType, refid, () => {
            // A newer choice for the other order mode doesn't stop this one, whose menu is another.
            if (!isOvertaken()) {
              if (getLocalisedActiveRestaurant()?.refid !== refid) resetBasketToDefault();
              useOrderModeAndServiceTypeStore.getState().setModeType(modeType);
            }
            storeRestaurant(modeType, record);
          }),
      }),
    // It stays while a delivery is on sale.
    prepareCollectMenu: async () => true,
  };
}
