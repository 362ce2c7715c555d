import { DeliveryEstimation } from '#/ordering/delivery/DeliveryEstimation';
import { RestaurantStoreName } from '#/ordering/delivery/RestaurantStoreName';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';

/** Who delivers the order, where to and when. */
export function BasketDeliveryDetails() {
  const { selectedCustomerAddress, selectedStore } = useFindRestaurantStore();
  return (
    <>
      {selectedCustomerAddress ? <RestaurantStoreName name={selectedStore?.name ?? ''} /> : null}
      <DeliveryEstimation />
    </>
  );
}
