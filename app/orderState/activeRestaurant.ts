import { resetBasket } from '#/basket/basketSlice';
import { store } from '#/core/globalStore/store';
import { useLocalisedRestaurantsStore } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import {
  getActiveRestaurant as getActiveInStore,
  setActiveRestaurant as setActiveInStore,
} from '#/orderState/oneMenu/restaurantsSlice';
import type { RestaurantsState } from '#/orderState/oneMenu/restaurantsSlice';
import { MODE_TYPE } from '#/orderState/orderTypes';
import { savesMenuState } from '#/orderState/savesMenuState';
import type { MaybeRestaurant, RestaurantRecord } from '#/restaurants/restaurantTypes';

/** The global store holds an empty record until a restaurant is chosen. */
export const isChosen = (restaurant: MaybeRestaurant): restaurant is RestaurantRecord =>
  Boolean(restaurant?.refid);

/** The restaurant chosen in the global store; an empty record before the first choice. */
export const getActiveRestaurant = () => getActiveInStore(store.getState());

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

  store.dispatch(setActiveInStore(restaurant));
  if (withBasketReset) store.dispatch(resetBasket());
  return true;
}

/** The stores that decide which restaurant is chosen for an order mode, and hold its record. */
export const localisedStores = [
  useOrderModeAndServiceTypeStore,
  useLocalisedRestaurantsStore,
  useRestaurantsStore,
];

/** The restaurant chosen for the current order mode. */
export function getLocalisedActiveRestaurant(): RestaurantRecord | undefined {
  const chosen = useLocalisedRestaurantsStore.getState();
  switch (useOrderModeAndServiceTypeStore.getState().modeType) {
    case MODE_TYPE.COLLECT:
      return chosen.getLocalisedCollectRestaurant();
    case MODE_TYPE.DELIVERY:
      return chosen.getLocalisedDeliveryRestaurant();
    default:
      return undefined;
  }
}

/**
 * The active restaurant wherever it is kept. As a selector of the global store it notices only
 * changes of that store, not of the restaurants' own stores.
 */
export function getActiveRestaurantAdapter(state: { Restaurants: RestaurantsState }) {
  return savesMenuState() ? getLocalisedActiveRestaurant() : getActiveInStore(state);
}

export const getActiveRestaurantServiceAdapter = () => getActiveRestaurantAdapter(store.getState());
