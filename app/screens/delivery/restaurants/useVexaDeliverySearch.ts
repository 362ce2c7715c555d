import { logError } from '#/core/logging/logger';
import { getUserCountryCode } from '#/core/market/country';
import { switchCountryCode } from '#/core/market/switchCountryCode';
import { delay } from '#/core/time/delay';
import { useChangeCountryForLocalisation } from '#/ordering/useChangeCountryForLocalisation';
import { useRestaurantNotices } from '#/ordering/useRestaurantNotices';
import { MODE_TYPE } from '#/orderState/orderTypes';
import { usePromotions } from '#/promotions/PromotionsProvider';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { holdNewDestination } from '#/restaurants/addresses/orderDestination';
import { useDeliveryQuote } from '#/restaurants/deliveryQuote/useDeliveryQuote';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';

/** The choice of a restaurant that delivers to the address of the search. */
export function useVexaDeliverySearch() {
  const { getQuote, refetchOnExpiry } = useDeliveryQuote();
  const { refreshRewards } = usePromotions();
  const { showProgress, showChoiceFailureAlert } = useRestaurantNotices();
  const { handleLocalisationWithCountry, returnToCountry } = useChangeCountryForLocalisation();

  function startQuote(restaurant: RestaurantRecord) {
    const { selectedCustomerAddress: address } = useFindRestaurantStore.getState();
    if (!address) return;
    const quote = restaurant.deliveryQuote?.success;
    const ask = () => getQuote(restaurant, address);
    if (quote) refetchOnExpiry(quote, ask);
    else void ask();
  }

  async function load({ refid, countryCode }: RestaurantRecord) {
    const hasCountryChanged = await switchCountryCode(countryCode);
    const isLoaded = await handleLocalisationWithCountry(
      hasCountryChanged,
      refid,
      undefined,
      MODE_TYPE.DELIVERY,
    );
    if (!isLoaded) throw new Error(`The menu of restaurant ${refid} could not be loaded`);
    return hasCountryChanged;
  }

  /**
   * Starts a delivery from a restaurant once its menu is loaded. If that fails, the customer is
   * told and nothing changes. A basket from the same restaurant is kept.
   */
  async function selectRestaurant(restaurant: RestaurantRecord): Promise<boolean> {
    const countryBefore = getUserCountryCode();
    const replaceDestination = holdNewDestination();
    const closeProgress = showProgress(restaurant.countryCode !== countryBefore);
    // The notice is drawn before the work starts.
    await delay();

    try {
      const hasCountryChanged = await load(restaurant);
      // Restaurant, address and quote change together, so that nothing mixes two orders.
      useFindRestaurantStore.getState().selectStore(restaurant);
      replaceDestination();
      startQuote(restaurant);
      if (hasCountryChanged) refreshRewards?.().catch(logError);
    } catch (error) {
      logError(error);
      await returnToCountry(countryBefore).catch((failure: unknown) => logError(failure));
      showChoiceFailureAlert(restaurant.refid, MODE_TYPE.DELIVERY);
      return false;
    }
    closeProgress();
    return true;
  }

  return { selectRestaurant };
}
