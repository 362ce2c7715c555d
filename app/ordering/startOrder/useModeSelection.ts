import { useRef, useState } from 'react';

import { resetBasketToDefault } from '#/basket/basketOperations';
import { useBasket } from '#/basket/useBasket';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useOrderInceptionStore } from '#/core/analytics/orderInceptionStore';
import { actions } from '#/core/analytics/vocabularies';
import { ScreenNames } from '#/core/ScreenNames';
import { resetTabs } from '#/navigation/tabs/resetTabs';
import { useResetToTakeAway } from '#/navigation/tabs/useResetToTakeAway';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useV10MenuAdapter } from '#/orderState/activeMenuHooks';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { useKeptDeliveryRefid } from '#/orderState/activeRestaurant';
import {
  getOrderTypeEventParams,
  isDelivery,
  MODE_TYPE,
  SERVICE_TYPE,
} from '#/orderState/orderTypes';
import type { ModeType, OrderType } from '#/orderState/orderTypes';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { isDeliveryOnly } from '#/restaurants/hours/restaurantHours';

const { startDeliveryOrder, startCollectOrder } = actions.homeAndStartOrderModalActions;
const { clearOrder: clearOrderAction, backToOder: backToOrderAction } = actions.VexaDeliveryActions;

function useTrackModeSelection() {
  const { trackEvent } = useEventTracker();

  return (orderType: OrderType) => {
    const params = getOrderTypeEventParams(orderType);
    const actionName = isDelivery(orderType.modeType) ? startDeliveryOrder : startCollectOrder;
    trackEvent(events.buttonClick, { actionName, ...params });
    const order_type = isDelivery(orderType.modeType) ? 'order for delivery' : 'order for pickup';
    trackEvent(events.select_order_type, { ...params, order_type });
  };
}

/** The service type is chosen above the home screen, from where the order then goes on. */
function resetToServiceSelectScreen() {
  resetTabs(ScreenNames.tabHome, [
    { name: ScreenNames.home, params: { forwardLink: null } },
    {
      name: ScreenNames.serviceTypeSelect,
      params: { basket: true, fromHome: true, includeDelivery: true },
    },
  ]);
}

/** What follows a press on an order mode; asks first when the change would cost the basket. */
export function useModeSelection(closeModal: () => void) {
  const { serviceType, setOrderType } = useOrderTypeAdapter();
  const { basketHasItems } = useBasket();
  const { restaurant } = useRestaurantsAdapter();
  const { modeType: menuMode } = useV10MenuAdapter();
  const { reset: resetDeliverySearch } = useFindDeliveryAddressAndStore();
  const deliveryRefid = useKeptDeliveryRefid();
  const setInception = useOrderInceptionStore((store) => store.setInception);
  const resetToTakeAway = useResetToTakeAway();
  const { trackEvent } = useEventTracker();
  const trackModeSelection = useTrackModeSelection();
  const { deliveryAddress, findRestaurant, menuScreen } = useTabOrderNavigate();
  const [askedMode, setAskedMode] = useState<ModeType>();
  const hasLeft = useRef(false);

  const currentMode = isDelivery(serviceType) ? MODE_TYPE.DELIVERY : MODE_TYPE.COLLECT;
  // A failed load may have left the menu of a delivery to an order that is collected.
  const isDeliveryMenu = isDelivery(menuMode);

  /** Goes on with the delivery that was kept, or asks for an address. */
  function continueWithDelivery() {
    const { selectedStore, selectedCustomerAddress } = useFindRestaurantStore.getState();
    const isKept = selectedStore?.refid === deliveryRefid && selectedCustomerAddress;
    if (deliveryRefid && isKept) {
      setOrderType(MODE_TYPE.DELIVERY);
      menuScreen();
      return;
    }
    // The menu of a delivery keeps its address until a restaurant is chosen for another one.
    if (!isDeliveryMenu) resetDeliverySearch();
    // The order mode changes with the restaurant, as the customer may come back without a new one.
    deliveryAddress();
  }

  async function continueWithCollection() {
    if (!restaurant) return findRestaurant({});
    const isLeavingDelivery = isDelivery(currentMode) || isDeliveryMenu;
    if (isLeavingDelivery && isDeliveryOnly(restaurant)) {
      // The delivery goes on, unless the next screen, which says so, leads to another restaurant.
      setOrderType(MODE_TYPE.DELIVERY);
      return resetToServiceSelectScreen();
    }
    if (isLeavingDelivery && !(await resetToTakeAway(false))) return;
    if (serviceType && basketHasItems) menuScreen();
    else resetToServiceSelectScreen();
  }

  /** Changes the order mode. The steps after that still see the order as it was at the press. */
  function continueWithMode(mode: ModeType) {
    if (isDelivery(mode)) {
      trackModeSelection({ modeType: mode, serviceType: SERVICE_TYPE.DELIVERY });
      continueWithDelivery();
      return;
    }
    // An order that goes on keeps its service type.
    trackModeSelection(setOrderType(mode, mode === currentMode ? serviceType : undefined));
    void continueWithCollection();
  }

  /** False for the second of two quick presses. */
  function leave() {
    if (hasLeft.current) return false;
    hasLeft.current = true;
    setAskedMode(undefined);
    closeModal();
    return true;
  }

  return {
    /** Whether the customer has to confirm the loss of the basket. */
    isAsking: askedMode !== undefined,
    handleModeSelection(mode: ModeType) {
      setInception('standard');
      if (basketHasItems && currentMode !== mode) setAskedMode(mode);
      else if (leave()) continueWithMode(mode);
    },
    clearOrder() {
      if (!askedMode || !leave()) return;
      // A delivery's basket is emptied later, once the menu for collection is loaded.
      if (isDelivery(askedMode) || !restaurant) resetBasketToDefault();
      continueWithMode(askedMode);
      trackEvent(events.buttonClick, { actionName: clearOrderAction });
    },
    keepOrder() {
      if (leave()) trackEvent(events.buttonClick, { actionName: backToOrderAction });
    },
  };
}
