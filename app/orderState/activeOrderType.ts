import { store } from '#/core/globalStore/store';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { useOrderTypeWithStateSaving } from '#/orderState/bothMenus/useOrderTypeWithStateSaving';
import { keepsBothMenus, useKeepsBothMenus } from '#/orderState/keepsBothMenus';
import { orderSlice } from '#/orderState/oneMenu/orderSlice';
import type { OrderState } from '#/orderState/oneMenu/orderSlice';
import { getServiceType, setOrderType, useOrderType } from '#/orderState/oneMenu/orderType';
import { isDelivery, MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';
import type { OrderTypeValue, ServiceType } from '#/orderState/orderTypes';

export type WithOrder = { Order: OrderState };

/** The active order mode. */
export const getOrderMode = (state: WithOrder) =>
  keepsBothMenus()
    ? useOrderModeAndServiceTypeStore.getState().modeType
    : orderSlice.getModeType(state);

/** The service type of the current order. */
export function getServiceTypeAdapter(): ServiceType | undefined {
  return keepsBothMenus()
    ? useOrderModeAndServiceTypeStore.getState().getServiceType()
    : getServiceType(store.getState());
}

/** Chooses take-away, unless the order is a delivery. */
export function chooseTakeAway() {
  const { TAKEAWAY } = SERVICE_TYPE;
  if (keepsBothMenus()) useOrderModeAndServiceTypeStore.getState().setServiceType(TAKEAWAY);
  else if (!isDelivery(orderSlice.getModeType(store.getState()))) {
    // The order mode is set, too, as a basket without one is held to the limits of a delivery.
    setOrderType(MODE_TYPE.COLLECT, TAKEAWAY);
  }
}

/** The order type for every screen, wherever it is kept. */
export function useOrderTypeAdapter(): OrderTypeValue {
  const keepsBoth = useKeepsBothMenus();
  const inGlobalStore = useOrderType();
  const withStateSaving = useOrderTypeWithStateSaving();
  return keepsBoth ? withStateSaving : inGlobalStore;
}
