import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useBasket } from '#/basket/useBasket';
import { useV10MenuAdapter } from '#/menu/useV10Menu';
import { useResetToTakeAway } from '#/navigation/useResetToTakeAway';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { MODE_TYPE } from '#/restaurants/orderType/orderTypes';
import { useOrderTypeAdapter } from '#/restaurants/orderType/useOrderType';

/** The way from the delivery search to an order that is picked up. */
export function useChangeToPickup() {
  const navigation = useNavigation();
  const { basketHasItems } = useBasket();
  const { modeType, setOrderType } = useOrderTypeAdapter();
  const { modeType: menuMode } = useV10MenuAdapter();
  const { reset } = useFindDeliveryAddressAndStore();
  const resetToTakeAway = useResetToTakeAway();
  const [isAsking, setIsAsking] = useState(false);

  async function changeToPickup() {
    if (menuMode !== MODE_TYPE.DELIVERY) {
      // Else the order is one to collect already, and stays as it is.
      if (modeType === MODE_TYPE.DELIVERY) setOrderType(MODE_TYPE.COLLECT);
      reset();
      if (navigation.canGoBack()) navigation.goBack();
    } else if (basketHasItems) {
      setIsAsking(true);
    } else {
      // This shows the home screen, and so closes the search.
      await resetToTakeAway();
    }
  }

  return {
    changeToPickup,
    /** The change would cost the basket. */
    isAsking,
    stopAsking: () => setIsAsking(false),
  };
}
