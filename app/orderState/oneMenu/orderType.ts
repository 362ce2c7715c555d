import { useSelector } from 'react-redux';

import { basketSlice } from '#/basket/basketSlice';
import { store } from '#/core/globalStore/store';
import type { RootState } from '#/core/globalStore/store';
import { orderSlice } from '#/orderState/oneMenu/orderSlice';
import { getOrderTypeEventParams, MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';
import type { ModeType, OrderType, OrderTypeValue, ServiceType } from '#/orderState/orderTypes';

/** The global store keeps the service type with the basket. */
export const getServiceType = (state: RootState) => state.Basket.serviceType;

/** Sets the order mode of the global store. */
export function setModeType(modeType?: ModeType) {
  store.dispatch(orderSlice.setModeType(modeType));
}

/** Sets the service type of the global store. */
export function setServiceType(serviceType?: ServiceType) {
  store.dispatch(basketSlice.setServiceType(serviceType));
}

/** The pair that goes together: delivery has one service type, no mode has none. */
function pairUp(modeType?: ModeType, serviceType?: ServiceType): OrderType {
  switch (modeType) {
    case MODE_TYPE.DELIVERY:
      return { modeType, serviceType: SERVICE_TYPE.DELIVERY };
    case MODE_TYPE.COLLECT:
      return { modeType, serviceType };
    case MODE_TYPE.NOT_SET:
      return { modeType, serviceType: SERVICE_TYPE.NOT_SET };
    default:
      // A text from a link or an old record may claim to be a mode.
      throw new Error('Invalid modeType');
  }
}

/** Sets both in the global store and tells what is now active. */
export function setOrderType(modeType?: ModeType, serviceType?: ServiceType): OrderType {
  const orderType = pairUp(modeType, serviceType);
  setModeType(orderType.modeType);
  setServiceType(orderType.serviceType);
  return orderType;
}

/** The order type in the global store, for the one menu that is kept there. */
export function useOrderType(): OrderTypeValue {
  const modeType = useSelector(orderSlice.getModeType);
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
