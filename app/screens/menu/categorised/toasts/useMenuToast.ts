import { useState } from 'react';
import { shallow } from 'zustand/shallow';

import { useConfig } from '#/core/config/ConfigProvider';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { useKeepsBothMenus } from '#/orderState/keepsBothMenus';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { useRestaurantInfo } from '#/restaurants/useRestaurantInfo';
import { findMenuToast } from '#/screens/menu/categorised/toasts/menuToasts';
import type { MenuToastInputs } from '#/screens/menu/categorised/toasts/menuToasts';
import { useClosestRestaurant } from '#/screens/menu/categorised/toasts/useClosestRestaurant';
import { useDeviceLocation } from '#/screens/menu/categorised/toasts/useDeviceLocation';

/** The notice above the menu, if there is one, while both menus are kept. */
export function useMenuToast() {
  const keepsBothMenus = useKeepsBothMenus();
  const { menuToastConfig } = useConfig();
  const { modeType } = useOrderTypeAdapter();
  const { deliveryQuote, isQuoteRefused, selectedCustomerAddress } = useFindRestaurantStore();
  const restaurantRefid = useActiveRestaurantAdapter()?.refid;
  const restaurantInfo = useRestaurantInfo();
  const { deviceLocation, hasLocationPermission, updateLocation } =
    useDeviceLocation(keepsBothMenus);
  const closestRestaurant = useClosestRestaurant(deviceLocation);

  const inputs: MenuToastInputs = {
    modeType,
    deliveryQuote,
    isQuoteRefused,
    selectedCustomerAddress,
    restaurantRefid,
    ...restaurantInfo,
    deviceLocation,
    hasLocationPermission,
    closestRestaurant,
    ...menuToastConfig,
  };
  const [cancelledInputs, setCancelledInputs] = useState<MenuToastInputs>();
  // A closed notice stays closed until what it depends on changes.
  const isCancelled = cancelledInputs !== undefined && shallow(cancelledInputs, inputs);

  return {
    currentToast: keepsBothMenus ? findMenuToast(inputs, isCancelled) : undefined,
    cancelToast: () => setCancelledInputs(inputs),
    updateLocation,
  };
}
