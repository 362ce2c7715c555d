import { localizeString } from '#/core/texts/localizeString';
import { useServiceTypeHours } from '#/ordering/restaurant/useServiceTypeHours';
import { SERVICE_TYPE } from '#/orderState/orderTypes';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';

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
