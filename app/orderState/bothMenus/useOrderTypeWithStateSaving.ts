import { useOrderModeAndServiceTypeStore } from '#/orderState/bothMenus/orderModeStore';
import { getOrderTypeEventParams } from '#/orderState/orderTypes';
import type { ModeType, OrderType, OrderTypeValue, ServiceType } from '#/orderState/orderTypes';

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
