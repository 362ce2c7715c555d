import { useLocalisedRestaurantsStore } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useRestaurantsStore } from '#/orderState/bothMenus/restaurantsStore';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** The stores that decide which restaurant is chosen for an order mode, and hold its record. */
export const localisedStores = [
  useOrderModeAndServiceTypeStore,
  useLocalisedRestaurantsStore,
  useRestaurantsStore,
];

/** The restaurant chosen for an order mode, by default the current one. */
export function getLocalisedActiveRestaurant(
  modeType: ModeType = useOrderModeAndServiceTypeStore.getState().modeType,
): RestaurantRecord | undefined {
  const chosen = useLocalisedRestaurantsStore.getState();
  switch (modeType) {
    case MODE_TYPE.COLLECT:
      return chosen.getLocalisedCollectRestaurant();
    case MODE_TYPE.DELIVERY:
      return chosen.getLocalisedDeliveryRestaurant();
    default:
      return undefined;
  }
}
