import { useEffect } from 'react';

import { useConfig } from '#/core/config/ConfigProvider';
import { logError } from '#/core/logging/logger';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { MODE_TYPE } from '#/orderState/orderTypes';
import {
  getIsUnavailableModalShown,
  getIsUserFirstRestaurantSelection,
  setIsUnavailableModalShown,
  setIsUserFirstRestaurantSelection,
} from '#/restaurants/restaurantSelectionFlags';

/** Records that the customer has seen the first steps, or that phones can't order here. */
async function recordFirstMeeting(isMobileOrderingAvailable: boolean) {
  if (isMobileOrderingAvailable) {
    if (await getIsUserFirstRestaurantSelection()) await setIsUserFirstRestaurantSelection();
  } else if (await getIsUnavailableModalShown()) {
    await setIsUnavailableModalShown();
  }
}

/** Whether the order's restaurant takes orders by phone in the order's mode, and where it is. */
export function useRestaurantInfo() {
  const { isMobileOrderingAvailable } = useConfig();
  const { modeType = MODE_TYPE.COLLECT } = useOrderTypeAdapter();
  const { refid, orderModes, judopayid, status, geolocation } = useActiveRestaurantAdapter() ?? {};

  useEffect(() => {
    recordFirstMeeting(isMobileOrderingAvailable).catch(logError);
  }, [refid, isMobileOrderingAvailable]);

  return {
    isRestaurantAvailable:
      Boolean(judopayid) && (orderModes ?? []).some((offered) => offered.modeType === modeType),
    isRestaurantClosed: status === 'unavailable',
    restaurantGeoLocation: geolocation,
  };
}
