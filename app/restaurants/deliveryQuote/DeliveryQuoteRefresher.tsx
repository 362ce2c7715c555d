import { useEffect, useEffectEvent } from 'react';

import { useReturnToForeground } from '#/core/device/useReturnToForeground';
import { useReturnToNetwork } from '#/core/device/useReturnToNetwork';
import { useIsRestored } from '#/core/globalStore/useIsRestored';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { isChosen, useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';
import { isDelivery } from '#/orderState/orderTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { getOrderDestination } from '#/restaurants/addresses/orderDestination';
import { timeLeft } from '#/restaurants/deliveryQuote/timeLeft';
import { useDeliveryQuote } from '#/restaurants/deliveryQuote/useDeliveryQuote';

/**
 * Asks for the quote of a delivery order when the app starts, when the customer or the connection
 * comes back, and when the order mode or the restaurant changes. No screen does that.
 */
export function DeliveryQuoteRefresher() {
  const { modeType } = useOrderTypeAdapter();
  const isWanted = useIsRestored() && isDelivery(modeType);
  const restaurant = useActiveRestaurantAdapter();
  const { getQuote, refetchOnExpiry } = useDeliveryQuote();

  function takeOver() {
    if (!isWanted || !isChosen(restaurant)) return;
    const { address } = getOrderDestination();
    const { selectedStore, selectStore, deliveryQuote, setDeliveryQuote, getQuoteStatus } =
      useFindRestaurantStore.getState();
    const isSelected = selectedStore?.refid === restaurant.refid;
    // A link chose this restaurant: the store still has the name and quote of the one before.
    if (!isSelected) selectStore(restaurant);
    // By the clock, whatever timers are set: while a phone sleeps, they stand still.
    const isOver = deliveryQuote !== null && !(timeLeft(deliveryQuote) > 0);
    if (isOver) setDeliveryQuote(null);
    if (!address) return;

    const ask = () => getQuote(restaurant, address);
    if (!isSelected) {
      void ask();
    } else if (getQuoteStatus !== 'fetching') {
      if (deliveryQuote && !isOver) refetchOnExpiry(deliveryQuote, ask);
      else void ask();
    }
  }

  const takeOverNow = useEffectEvent(takeOver);
  useEffect(() => {
    // Later, as the choice of a restaurant may bring its own quote right after.
    const timer = setTimeout(takeOverNow, 0);
    return () => clearTimeout(timer);
  }, [isWanted, restaurant?.refid]);
  useReturnToForeground(takeOver);
  useReturnToNetwork(takeOver);

  return null;
}
