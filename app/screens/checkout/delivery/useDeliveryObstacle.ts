import { localizeString } from '#/core/texts/localizeString';
import { useServiceTypeHours } from '#/ordering/restaurant/useServiceTypeHours';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { SERVICE_TYPE } from '#/restaurants/orderType/orderTypes';

/** Why the order can't be delivered now; nothing when it can. */
export function useDeliveryObstacle(): string | undefined {
  const { isOpen } = useServiceTypeHours(SERVICE_TYPE.DELIVERY);
  const { selectedCustomerAddress, deliveryTime, getQuoteStatus } =
    useFindDeliveryAddressAndStore();

  if (!selectedCustomerAddress) return localizeString('deliveryAddress.alternateTextInputLabel');
  if (!isOpen) return localizeString('deliveryAddress.restaurantclosed');
  if (deliveryTime) return undefined;
  return localizeString(
    getQuoteStatus === 'fetching'
      ? 'deliveryAddress.statusUpdating'
      : 'deliveryAddress.driverUnavailableTitle',
  );
}
