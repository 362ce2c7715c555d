import { useEffect, useSyncExternalStore } from 'react';

import { setPromotionInForce } from '#/basket/basketOperations';
import { useFeaturesStore } from '#/core/config/featuresStore';
import { store } from '#/core/store/store';
import { subscribeToStores } from '#/core/stores/subscribeToStores';
import { useDiscounts } from '#/discounts/DiscountsProvider';
import { useDiscountRules } from '#/discounts/matchDiscountRules';
import { getActiveRestaurantServiceAdapter } from '#/restaurants/activeRestaurant';
import { useLocalisedRestaurantsStore } from '#/restaurants/localisedRestaurantsStore';
import { useOrderModeAndServiceTypeStore } from '#/restaurants/orderModeStore';
import { useRestaurantsStore } from '#/restaurants/restaurantsStore';

// A feature decides whether the restaurant lives in the global store or in stores of its own.
const subscribe = subscribeToStores([
  store,
  useFeaturesStore,
  useOrderModeAndServiceTypeStore,
  useLocalisedRestaurantsStore,
  useRestaurantsStore,
]);

const getRefid = () => getActiveRestaurantServiceAdapter()?.refid;

/** Has the basket go by the buy-X-get-Y promotion of this customer at this restaurant. */
export function usePromotionInForce() {
  const { discountRules, isFetching, fetchingError } = useDiscounts();
  const { matchDiscountRules } = useDiscountRules();
  const restaurantId = useSyncExternalStore(subscribe, getRefid);
  // Until the rules are known, lines keep the promotion that they were added with.
  const isKnown = !isFetching && (!fetchingError || discountRules.length > 0);

  // After every drawing, since promotions also begin and end with time.
  useEffect(() => {
    if (isKnown)
      setPromotionInForce(matchDiscountRules({ discountType: 'BUYXGETY', restaurantId }));
  });
}
