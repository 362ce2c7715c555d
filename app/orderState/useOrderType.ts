import { useSelector } from 'react-redux';

import { useConfig } from '#/core/config/ConfigProvider';
import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { getModeType } from '#/orderState/oneMenu/orderSlice';
import {
  getOrderTypeEventParams,
  getServiceType,
  setModeType,
  setOrderType,
  setServiceType,
} from '#/orderState/oneMenu/orderType';
import type { ModeType, OrderType, OrderTypeValue, ServiceType } from '#/orderState/orderTypes';

/** The order type in the global store, for the one menu that is kept there. */
export function useOrderType(): OrderTypeValue {
  const modeType = useSelector(getModeType);
  const serviceType = useSelector(getServiceType);
  return {
    modeType,
    serviceType,
    setModeType,
    setServiceType,
    setOrderType,
    getOrderTypeEventParams: () => getOrderTypeEventParams({ modeType, serviceType }),
  };
}

/** Without a service type, collection gets back the one last chosen. */
function setOrderTypeWithStateSaving(modeType?: ModeType, serviceType?: ServiceType): OrderType {
  const store = useOrderModeAndServiceTypeStore.getState();
  // The mode first: it decides which service types are taken.
  store.setModeType(modeType);
  if (serviceType) store.setServiceType(serviceType);
  return { modeType, serviceType: store.getServiceType() };
}

/** The order type while collect and delivery keep a menu each. */
export function useOrderTypeWithStateSaving(): OrderTypeValue {
  const modeType = useOrderModeAndServiceTypeStore((state) => state.modeType);
  const serviceType = useOrderModeAndServiceTypeStore((state) => state.getServiceType());
  const operations = useOrderModeAndServiceTypeStore.getState();
  return {
    modeType,
    serviceType,
    setModeType: operations.setModeType,
    setServiceType: operations.setServiceType,
    setOrderType: setOrderTypeWithStateSaving,
    getOrderTypeEventParams: () => getOrderTypeEventParams({ modeType, serviceType }),
  };
}

/** The order type for every screen, wherever it is kept. */
export function useOrderTypeAdapter(): OrderTypeValue {
  const { enableMenuStateSaving } = useConfig();
  const inGlobalStore = useOrderType();
  const withStateSaving = useOrderTypeWithStateSaving();
  return enableMenuStateSaving ? withStateSaving : inGlobalStore;
}
