import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { useBasket } from '#/basket/useBasket';
import { useResetToTakeAway } from '#/navigation/tabs/useResetToTakeAway';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { isDelivery, MODE_TYPE } from '#/orderState/orderTypes';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';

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
    if (!isDelivery(menuMode)) {
      // An order that is to be collected already stays as it is.
      if (isDelivery(modeType)) setOrderType(MODE_TYPE.COLLECT);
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
    /** Whether to ask first, as the change would empty the basket. */
    isAsking,
    stopAsking: () => setIsAsking(false),
  };
}
