import { logError } from '#/core/logging/logger';
import { withTimeLimit } from '#/core/time/withTimeLimit';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import { getServiceTypeAdapter } from '#/orderState/activeOrderType';
import { getActiveRestaurantServiceAdapter, isChosen } from '#/orderState/activeRestaurant';
import { isDelivery } from '#/orderState/orderTypes';
import { useUpdateActiveRestaurant } from '#/orderState/useRestaurantsAdapter';
import { getOrderDestination } from '#/restaurants/addresses/orderDestination';
import { useDeliveryQuote } from '#/restaurants/deliveryQuote/useDeliveryQuote';

/** Milliseconds that a customer waits to learn why an order was refused. */
const TIMEOUT = 5000;

/** Reads anew what an order goes by, after the services have refused one. Never fails. */
export function useTermsUpdate() {
  const { refetch } = useDiscounts();
  const updateActiveRestaurant = useUpdateActiveRestaurant();
  const { replaceQuote } = useDeliveryQuote();

  return async function updateTerms(): Promise<void> {
    const answers = [refetch('GB'), updateActiveRestaurant()];
    const restaurant = getActiveRestaurantServiceAdapter();
    if (isDelivery(getServiceTypeAdapter()) && isChosen(restaurant)) {
      answers.push(replaceQuote(restaurant, getOrderDestination().address));
    }
    const settled = Promise.all(answers.map((answer) => answer.catch(logError)));
    await withTimeLimit(settled, TIMEOUT).catch(logError);
  };
}
