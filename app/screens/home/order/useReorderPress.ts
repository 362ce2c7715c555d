import { useState } from 'react';

import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useOrderInceptionStore } from '#/core/analytics/orderInceptionStore';
import { useOneAtATime } from '#/core/utils/useOneAtATime';
import { useResetToTakeAway } from '#/navigation/useResetToTakeAway';
import { useTabOrderNavigate } from '#/navigation/useTabOrderNavigate';
import type { RecentOrderSummary } from '#/orders/orderRecords';
import { useRecentOrders } from '#/orders/RecentOrdersProvider';
import { getServiceTypeHours } from '#/restaurants/hours/restaurantHours';
import { isServiceTypeAvailable } from '#/restaurants/hours/serviceAvailability';
import { MODE_TYPE, type ServiceType } from '#/restaurants/orderType/orderTypes';
import { useOrderTypeAdapter } from '#/restaurants/orderType/useOrderType';
import { useRestaurantsAdapter } from '#/restaurants/useRestaurantsAdapter';
import { hasBasketItems } from '#/screens/home/hasBasketItems';

/** Where a card leads once its order is in the basket again. */
export const VariationType = {
  NavigateToBasket: 'navigatetobasket',
  NavigateToMenu: 'navigatetomenu',
} as const;

export type Variation = (typeof VariationType)[keyof typeof VariationType];

/** A card as analytics knows it. */
export const ReorderCardState = { Expanded: 'expanded', Collapsed: 'collapsed' } as const;

/** Makes a past order once more, to be collected. */
export function useReorderPress(
  order: RecentOrderSummary,
  variation: Variation,
  isExpanded: boolean,
) {
  const { trackEvent } = useEventTracker();
  const { addReorderItemsToBasket } = useRecentOrders();
  const { restaurant } = useRestaurantsAdapter();
  const { modeType, setOrderType } = useOrderTypeAdapter();
  const resetToTakeAway = useResetToTakeAway();
  const { basketScreen, menuScreen, serviceSelectScreen } = useTabOrderNavigate();
  const oneAtATime = useOneAtATime();
  const [ask, setAsk] = useState<{ answer: (isYes: boolean) => void }>();

  /** False when the customer would rather keep the delivery's basket, or has to. */
  async function leaveDelivery(): Promise<boolean> {
    if (hasBasketItems()) {
      const isYes = await new Promise<boolean>((answer) => setAsk({ answer }));
      setAsk(undefined);
      if (!isYes) return false;
    }
    // Else the items would be sold at the prices of a delivery.
    return resetToTakeAway(false);
  }

  function goOn() {
    const { serviceType } = order;
    const isToBasket = variation === VariationType.NavigateToBasket;
    const canSkip =
      isServiceTypeAvailable(restaurant, serviceType) &&
      getServiceTypeHours(restaurant, serviceType, Date.now()).isOpen;
    if (!canSkip) {
      return serviceSelectScreen(
        isToBasket ? { basket: true, toBasket: true } : { basket: true, fromHome: true },
      );
    }
    setOrderType(MODE_TYPE.COLLECT, serviceType as ServiceType);
    if (isToBasket) basketScreen();
    else menuScreen();
  }

  async function reorder() {
    if (modeType === MODE_TYPE.DELIVERY && !(await leaveDelivery())) return;
    addReorderItemsToBasket();
    useOrderInceptionStore.getState().setInception('reorder');
    trackEvent(events.add_reorder_item, {
      state: isExpanded ? ReorderCardState.Expanded : ReorderCardState.Collapsed,
      product_id: order.items?.map(({ posItemId }) => posItemId),
    });
    goOn();
  }

  return {
    reorder: () => oneAtATime(reorder),
    isAsking: ask !== undefined,
    answer: (isYes: boolean) => ask?.answer(isYes),
  };
}
