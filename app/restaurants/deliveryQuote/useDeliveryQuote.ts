import type { CustomerAddress } from '#/restaurants/addresses/addressTypes';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import type { DeliveryQuote, RestaurantRecord } from '#/restaurants/restaurantTypes';

type GetQuote = (
  restaurant: Pick<RestaurantRecord, 'refid'> | null | undefined,
  address: CustomerAddress | null | undefined,
) => Promise<void>;

/** Runs the step shortly before the quote runs out. */
type RefetchOnExpiry = (quote: DeliveryQuote, onExpiry: () => void) => void;

const getQuote: GetQuote = async () => {};
const refetchOnExpiry: RefetchOnExpiry = () => {};

/** The quote of the running delivery order, and what asks for one. */
export function useDeliveryQuote() {
  const deliveryQuote = useFindRestaurantStore((store) => store.deliveryQuote);
  const getQuoteStatus = useFindRestaurantStore((store) => store.getQuoteStatus);
  return { deliveryQuote, getQuoteStatus, getQuote, refetchOnExpiry };
}
