import { isDelivery } from '#/orderState/orderTypes';
import { RestaurantStatus } from '#/restaurants/deliveryService/vexaDeliveryService';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** Whether a restaurant that the delivery service found delivers right now. */
export function isStoreAvailableForDelivery({
  orderModes,
  openingTimes,
  status,
  deliveryQuote,
}: RestaurantRecord): boolean {
  return (
    orderModes.some(({ modeType }) => isDelivery(modeType)) &&
    openingTimes?.find(({ type }) => type === 'Delivery')?.isOpen === true &&
    status === RestaurantStatus.Available &&
    Boolean(deliveryQuote?.success)
  );
}
