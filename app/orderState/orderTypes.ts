import { serviceTypes } from '#/orderState/serviceTypes';

/** How an order reaches the customer; `NOT_SET` stands for no choice yet. */
export const MODE_TYPE = {
  COLLECT: 'ClickAndCollect',
  DELIVERY: 'Delivery',
  NOT_SET: undefined,
} as const;

export type ModeType = (typeof MODE_TYPE)['COLLECT' | 'DELIVERY'];

/** How a collect order is handed over; a delivery order always has "Delivery". */
export const SERVICE_TYPE = {
  DELIVERY: 'Delivery',
  TAKEAWAY: 'TakeAway',
  DINE_IN: 'DineIn',
  TABLE_SERVICE: 'TableService',
  DRIVE_THRU: 'Drivethru',
  NOT_SET: undefined,
} as const;

export type ServiceType = (typeof SERVICE_TYPE)[
  'DELIVERY' | 'TAKEAWAY' | 'DINE_IN' | 'TABLE_SERVICE' | 'DRIVE_THRU'];

export type CollectServiceType = Exclude<ServiceType, 'Delivery'>;

/** Whether an order mode or a service type stands for a delivery. */
export const isDelivery = (type: string | null | undefined): type is 'Delivery' =>
  type === 'Delivery';

export type OrderType = { modeType?: ModeType; serviceType?: ServiceType };

/** Analytics parameters; absent for a mode or service type that analytics doesn't know. */
type OrderTypeEventParams = { order_method?: string; service_type?: string };

export const modeTypeToEventMapper: ReadonlyMap<string | undefined, string> = new Map([
  [MODE_TYPE.DELIVERY, 'delivery'],
  [MODE_TYPE.COLLECT, 'collect'],
  [MODE_TYPE.NOT_SET, 'not_set'],
]);

export function getOrderTypeEventParams({
  modeType,
  serviceType,
}: OrderType): OrderTypeEventParams {
  return {
    order_method: modeTypeToEventMapper.get(modeType),
    service_type: serviceTypes.get(serviceType)?.event,
  };
}

/** The current order type and its setters. */
export type OrderTypeValue = OrderType & {
  setModeType: (modeType?: ModeType) => void;
  setServiceType: (serviceType?: ServiceType) => void;
  /** Sets both and tells what is now active. */
  setOrderType: (modeType?: ModeType, serviceType?: ServiceType) => OrderType;
  getOrderTypeEventParams: () => OrderTypeEventParams;
};
