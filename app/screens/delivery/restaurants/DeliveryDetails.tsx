import { localizeString } from '#/core/texts/localizeString';
import {
  RestaurantBasketCard,
  type RestaurantBasketCardProps,
} from '#/ui-kit/restaurants/RestaurantBasketCard';

type Props = Pick<
  RestaurantBasketCardProps,
  | 'deliveryAddress'
  | 'deliveryTime'
  | 'calloutFacilities'
  | 'disableAddress'
  | 'enableDeliveryToAddress'
>;

/** Where a restaurant would deliver to, and when. */
export function DeliveryDetails(props: Props) {
  return (
    <RestaurantBasketCard
      {...props}
      disableRestaurantInfo
      disableChange
      deliveryToLabel={localizeString('deliveryAddress.deliveryTo')}
      deliveryInLabel={localizeString('deliveryAddress.deliveryIn')}
    />
  );
}
