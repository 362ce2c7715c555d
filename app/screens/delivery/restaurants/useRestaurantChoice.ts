import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useOneAtATime } from '#/core/hooks/useOneAtATime';
import { pauseLinks } from '#/navigation/deepLinks/linkQueue';
import { mayChooseRestaurant } from '#/ordering/askToClearBasket';
import { useNavigateToProductOrMenu } from '#/ordering/links/useNavigateToProductOrMenu';
import { useFindRestaurantStore } from '#/restaurants/addresses/findRestaurantStore';
import { useRecentAddressStore } from '#/restaurants/addresses/recentAddressStore';
import type { RestaurantRecord } from '#/restaurants/restaurantTypes';
import { useVexaDeliverySearch } from '#/screens/delivery/restaurants/useVexaDeliverySearch';

function getRestaurantEventParams({ name, refid, status, deliveryQuote }: RestaurantRecord) {
  const { begin = 'fail', end = 'fail' } = deliveryQuote?.success?.estimatedDuration ?? {};
  return {
    restaurant_name: name,
    restaurant_id: refid,
    delivery_status: status,
    timeto_deliver: `${begin}-${end}`,
  };
}

/**
 * Chooses a restaurant that delivers, and opens its menu in place of the search, or what the link that
 * opened the search names there.
 */
export function useRestaurantChoice(link = '') {
  const { trackEvent } = useEventTracker();
  const { selectRestaurant } = useVexaDeliverySearch();
  const navigateToProductOrMenu = useNavigateToProductOrMenu();
  const oneAtATime = useOneAtATime();

  async function choose(restaurant: RestaurantRecord) {
    const params = getRestaurantEventParams(restaurant);
    trackEvent(events.selectRestaurant, params);
    trackEvent(events.serviceType, params);
    if (!(await mayChooseRestaurant(restaurant.refid))) return;
    // The end of the choice would lead away from their pages.
    const releaseLinks = pauseLinks();
    try {
      if (await selectRestaurant(restaurant)) goOn();
    } finally {
      releaseLinks();
    }
  }

  function goOn() {
    const { selectedCustomerAddress } = useFindRestaurantStore.getState();
    if (selectedCustomerAddress) {
      useRecentAddressStore.getState().addRecentAddress(selectedCustomerAddress);
    }
    useFindRestaurantStore.getState().setActiveDeepLink(link);
    // The tabs come to the front, which closes the search.
    navigateToProductOrMenu();
  }

  return (restaurant: RestaurantRecord) => oneAtATime(() => choose(restaurant));
}
