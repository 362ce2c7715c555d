import { localizeString } from '#/core/texts/localizeString';
import { useServiceTypeHours } from '#/ordering/restaurant/useServiceTypeHours';
import { SERVICE_TYPE } from '#/orderState/orderTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { getQuoteAvailability } from '#/restaurants/deliveryQuote/getQuoteAvailability';

/** Why the order can't be delivered now; nothing when it can. */
export function useDeliveryObstacle(): string | undefined {
  const { isOpen } = useServiceTypeHours(SERVICE_TYPE.DELIVERY);
  const selectedCustomerAddress = useFindRestaurantStore((store) => store.selectedCustomerAddress);
  const outlook = useFindRestaurantStore(getQuoteAvailability);

  if (!selectedCustomerAddress) return localizeString('deliveryAddress.alternateTextInputLabel');
  if (!isOpen) return localizeString('deliveryAddress.restaurantclosed');
  switch (outlook) {
    case 'known':
      return undefined;
    case 'asking':
      return localizeString('deliveryAddress.statusUpdating');
    case 'refused':
      return localizeString('deliveryAddress.driverUnavailableTitle');
    case 'unknown':
      return localizeString('deliveryAddress.timeUnknown');
  }
}
