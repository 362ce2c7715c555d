import { MODE_TYPE } from '#/restaurants/orderType/orderTypes';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import { RestaurantStatus } from '#/restaurants/vexaDeliveryService';

/** Whether a restaurant that the delivery service found delivers right now. */
export function isStoreAvailableForDelivery({
  orderModes,
  openingTimes,
  status,
  deliveryQuote,
}: RestaurantRecord): boolean {
  return (
    orderModes.some(({ modeType }) => modeType === MODE_TYPE.DELIVERY) &&
    openingTimes?.find(({ type }) => type === 'Delivery')?.isOpen === true &&
    status === RestaurantStatus.Available &&
    Boolean(deliveryQuote?.success)
  );
}
