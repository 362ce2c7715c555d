import { useSelector } from 'react-redux';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { persistor, store } from '#/core/globalStore/store';
import { RestaurantError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { isChosen } from '#/orderState/activeRestaurant';
import {
  getRefid,
  isActiveRestaurant,
  setActiveRestaurant,
} from '#/orderState/oneMenu/activeRestaurant';
import { getAndSetRestaurants } from '#/orderState/oneMenu/marketRestaurants';
import { useMenuContext } from '#/orderState/oneMenu/MenuProvider';
import { setOrderType } from '#/orderState/oneMenu/orderType';
import { restaurantsSlice } from '#/orderState/oneMenu/restaurantsSlice';
import type { RestaurantsState } from '#/orderState/oneMenu/restaurantsSlice';
import { v10MenuSlice } from '#/orderState/oneMenu/v10MenuSlice';
import { isDelivery, MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import { chooseRestaurant } from '#/orderState/restaurantChoice';
import { decorateRestaurant, getAggregatorsForRestaurant } from '#/restaurants/decorateRestaurant';
import { getRestaurantHours } from '#/restaurants/hours/openingHours';
import { getRestaurantDetails } from '#/restaurants/restaurantLoaders';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

const hasRestaurants = (state: { Restaurants: RestaurantsState }) =>
  restaurantsSlice.getRestaurants(state).size > 0;

const getList = () => restaurantsSlice.getRestaurants(store.getState());

async function loadRestaurant(refid: string): Promise<RestaurantRecord | undefined> {
  const details = await getRestaurantDetails(refid);
  if ('info' in details) return details.info;
  logError(
    new Error(`Error loading restaurant - refId: ${refid}`),
    RestaurantError.RestaurantLoadRequestFail,
  );
  return undefined;
}

async function getARestaurant(refid: string) {
  const restaurant = await loadRestaurant(refid);
  if (restaurant) {
    store.dispatch(restaurantsSlice.setRestaurants(new Map(getList()).set(refid, restaurant)));
  }
  return restaurant;
}

/** Takes the active restaurant's newest record, or fails with the message of the call. */
export async function updateActiveRestaurant() {
  const refid = getRefid();
  if (!refid) return;
  const details = await getRestaurantDetails(refid);
  if ('error' in details) throw new Error(details.error);
  if (isActiveRestaurant(refid)) setActiveRestaurant(details.info, true, false);
}

/** The restaurants in the global store, where one is active at a time. */
export function useRestaurants() {
  const { loadMenu } = useMenuContext();
  const active = useSelector(restaurantsSlice.getActiveRestaurant);
  const restaurant = isChosen(active) ? active : undefined;

  const setRestaurantMenu = (refid: string, modeType: ModeType = MODE_TYPE.COLLECT) =>
    chooseRestaurant(refid, modeType, {
      keepsBoth: false,
      loadRecord: () => loadRestaurant(refid),
      async switchTo(record) {
        const isLoaded = await loadMenu(modeType, refid, true, () => {
          if (!isActiveRestaurant(refid)) {
            resetBasketToDefault();
            // The menu then brings an order type of its own.
            setOrderType(MODE_TYPE.NOT_SET);
          }
          setActiveRestaurant(decorateRestaurant(record), true, false);
        });
        // At once: by itself the store is written after the menu shows, and the app may be killed then.
        if (isLoaded) void persistor.flush();
        return isLoaded;
      },
    });

  return {
    restaurant,
    isRestaurants: useSelector(hasRestaurants),
    getRestaurantByRefId: (refid: string) => getList().get(refid),
    getARestaurant,
    getAndSetRestaurants,
    updateActiveRestaurant,

    setRestaurantMenu,
    async prepareCollectMenu() {
      if (restaurant) await setRestaurantMenu(restaurant.refid);
      return !isDelivery(v10MenuSlice.getV10Menu(store.getState()).modeType);
    },

    isDeliveryAvailable: active.orderModes?.some(({ modeType }) => isDelivery(modeType)) ?? false,
    getRestaurant: () => restaurant,
    getAggregatorsForRestaurant,
    getRestaurantHours,
    setActiveRestaurant,
  };
}
