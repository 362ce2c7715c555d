import { localizeString } from '#/core/texts/localizeString';
import { DeliveryLine } from '#/ordering/delivery/DeliveryLine';

/** Tells that the restaurant doesn't deliver now. */
export function DeliveryRestaurantStatus({
  onRestaurantClose,
}: {
  onRestaurantClose?: () => void;
}) {
  return (
    <DeliveryLine
      icon="newTime"
      isProblem
      onChange={onRestaurantClose}
      changeLabel={localizeString('CategorisedMenu.changeOrderType')}
      changeTestID="DeliveryRestaurantStatus:RestaurantChangeButton"
    >
      {localizeString('deliveryAddress.restaurantClosedDescription')}
    </DeliveryLine>
  );
}
