import { useConfig } from '#/core/config/ConfigProvider';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { MODE_TYPE } from '#/restaurants/orderType/orderTypes';
import { useOrderTypeAdapter } from '#/restaurants/orderType/useOrderType';
import { useRestaurantsAdapter } from '#/restaurants/useRestaurantsAdapter';

/** Makes an order whose basket is empty a collection, with the menu to collect from. */
export function useStartCollection() {
  const { enableMenuStateSaving } = useConfig();
  const { setOrderType } = useOrderTypeAdapter();
  const { restaurant, setRestaurantMenu } = useRestaurantsAdapter();
  const { reset: resetDeliverySearch } = useFindDeliveryAddressAndStore();

  /** False when that menu can't be loaded, and the order had to stay a delivery. */
  return async function startCollection(): Promise<boolean> {
    // Where each order mode keeps its menu, the one to collect from is still there.
    if (enableMenuStateSaving || !restaurant) {
      setOrderType(MODE_TYPE.COLLECT);
    } else if (!(await setRestaurantMenu(restaurant.refid))) {
      // The delivery's menu is still on sale, and must not be sold for collection.
      setOrderType(MODE_TYPE.DELIVERY);
      return false;
    }
    resetDeliverySearch();
    return true;
  };
}
