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
  const { setOrderType } = useOrderTypeAdapter();
  const { modeType } = useV10MenuAdapter();
  const { reset } = useFindDeliveryAddressAndStore();
  const resetToTakeAway = useResetToTakeAway();
  const [isAsking, setIsAsking] = useState(false);

  const isDelivery = modeType === MODE_TYPE.DELIVERY;

  async function changeToPickup() {
    if (!isDelivery) {
      setOrderType(MODE_TYPE.NOT_SET);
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
    isDelivery,
    changeToPickup,
    /** The change would cost the basket. */
    isAsking,
    stopAsking: () => setIsAsking(false),
  };
}
