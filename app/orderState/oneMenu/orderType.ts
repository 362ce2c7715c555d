import { setServiceType as serviceTypeAction } from '#/basket/basketSlice';
import { store } from '#/core/globalStore/store';
import type { RootState } from '#/core/globalStore/store';
import { setModeType as modeTypeAction } from '#/orderState/oneMenu/orderSlice';
import { MODE_TYPE, SERVICE_TYPE } from '#/orderState/orderTypes';
import type {
  ModeType,
  OrderType,
  OrderTypeEventParams,
  ServiceType,
} from '#/orderState/orderTypes';

export const modeTypeToEventMapper: ReadonlyMap<string | undefined, string> = new Map([
  [MODE_TYPE.DELIVERY, 'delivery'],
  [MODE_TYPE.COLLECT, 'collect'],
  [MODE_TYPE.NOT_SET, 'not_set'],
]);

export const serviceTypeToEventMapper: ReadonlyMap<string | undefined, string> = new Map([
  [SERVICE_TYPE.DELIVERY, 'delivery'],
  [SERVICE_TYPE.TAKEAWAY, 'take_away'],
  [SERVICE_TYPE.DINE_IN, 'dine_in'],
  [SERVICE_TYPE.TABLE_SERVICE, 'table_service'],
  [SERVICE_TYPE.DRIVE_THRU, 'drive_thru'],
  [SERVICE_TYPE.NOT_SET, 'not_yet_set'],
]);

export function getOrderTypeEventParams({
  modeType,
  serviceType,
}: OrderType): OrderTypeEventParams {
  return {
    order_method: modeTypeToEventMapper.get(modeType),
    service_type: serviceTypeToEventMapper.get(serviceType),
  };
}

/** The global store keeps the service type with the basket. */
export const getServiceType = (state: RootState) => state.Basket.serviceType;

/** Sets the order mode of the global store. */
export function setModeType(modeType?: ModeType) {
  store.dispatch(modeTypeAction(modeType));
}

/** Sets the service type of the global store. */
export function setServiceType(serviceType?: ServiceType) {
  store.dispatch(serviceTypeAction(serviceType));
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

/** Sets both in the global store and tells what is now in force. */
export function setOrderType(modeType?: ModeType, serviceType?: ServiceType): OrderType {
  const orderType = pairUp(modeType, serviceType);
  setModeType(orderType.modeType);
  setServiceType(orderType.serviceType);
  return orderType;
}
