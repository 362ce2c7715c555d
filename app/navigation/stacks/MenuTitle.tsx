import { localizeString } from '#/core/texts/localizeString';
import { HeaderTitle } from '#/navigation/header/HeaderTitle';
import { useOrderTypeAdapter } from '#/orderState/activeOrderType';
import { isDelivery } from '#/orderState/orderTypes';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';

/** The menu's title: the name of its restaurant. */
export function MenuTitle() {
  const { restaurant } = useRestaurantsAdapter();
  const { serviceType } = useOrderTypeAdapter();

  if (isDelivery(serviceType)) {
    return <HeaderTitle>{localizeString('deliveryAddress.menuTitle')}</HeaderTitle>;
  }
  return <HeaderTitle>{restaurant?.name || 'Menu'}</HeaderTitle>;
}
