import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { actions } from '#/core/analytics/vocabularies';
import { localizeString } from '#/core/texts/localizeString';
import { useTabOrderNavigate } from '#/navigation/tabs/useTabOrderNavigate';
import { useWhenOnline } from '#/notices/useWhenOnline';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';
import { findFacilityOnRestaurant } from '#/restaurants/facilities';
import type { MaybeRestaurant } from '#/restaurants/restaurantTypes';
import {
  RestaurantBasketCard,
  type RestaurantBasketCardProps,
} from '#/ui-kit/restaurants/RestaurantBasketCard';

type Props = Pick<
  RestaurantBasketCardProps,
  | 'name'
  | 'street'
  | 'changeLabel'
  | 'onChange'
  | 'disableChange'
  | 'disableAddress'
  | 'disableRestaurantAddress'
  | 'showHeaderBorder'
  | 'deliveryAddress'
  | 'deliveryTime'
  | 'extraDesc'
> & {
  /** Shown in place of the restaurant that was chosen for collection. */
  restaurant?: MaybeRestaurant;
  /** Another choice of restaurant leads to the checkout. */
  goToCheckout?: boolean;
  disableChangeDeliveryAddress?: boolean;
};

/** The chosen restaurant, with the ways to another one and to another delivery address. */
export function BasketRestaurantCard({
  restaurant: givenRestaurant,
  name,
  street,
  onChange,
  goToCheckout,
  disableChangeDeliveryAddress = false,
  ...card
}: Props) {
  const { restaurant: chosenRestaurant } = useRestaurantsAdapter();
  const whenOnline = useWhenOnline();
  const { trackEvent } = useEventTracker();
  const { findRestaurant, deliveryAddress } = useTabOrderNavigate();

  const restaurant = givenRestaurant ?? chosenRestaurant;

  function changeRestaurant() {
    // Both are needed: reports count the first event, and read the fields of the second.
    trackEvent(events.changeRestaurant);
    trackEvent(events.changeRestaurant, {
      currentLocationId: restaurant?.refid,
      actionName: actions.restaurantChange.change,
    });
    findRestaurant({ goToCheckout });
  }

  const invitation = card.disableChange ? undefined : localizeString('findRestaurant.heading');
  return (
    <RestaurantBasketCard
      {...card}
      name={name || (restaurant ? restaurant.name : invitation)}
      street={street || restaurant?.street}
      postalcode={restaurant?.postalcode}
      onChange={onChange ?? (() => whenOnline(changeRestaurant))}
      onDeliveryAddressChange={disableChangeDeliveryAddress ? undefined : () => deliveryAddress()}
      deliveryToLabel={localizeString('deliveryAddress.deliveryTo')}
      deliveryInLabel={localizeString('deliveryAddress.deliveryIn')}
      calloutFacilities={findFacilityOnRestaurant(restaurant, '100% Halal Certified')}
    />
  );
}
