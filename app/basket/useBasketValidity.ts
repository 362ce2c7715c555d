import { getBasketValidity } from '#/basket/basketValidity';
import type { BasketPhase, BasketValidity } from '#/basket/basketValidity';
import { useBasket } from '#/basket/useBasket';
import { useNow } from '#/core/device/useNow';
import { useActiveRestaurantAdapter } from '#/orderState/activeRestaurant';

const REFRESH_INTERVAL = 30_000;

/**
 * Whether the basket can go on to the next step, and what is wrong if not. It follows the time, as
 * the restaurant may close and disruptive items may stop being sold, and the restaurant's record.
 */
export function useBasketValidity(phase: BasketPhase): BasketValidity {
  // The rules read the stores that these hooks watch.
  'use no memo';

  const { validateDisruptiveBasketItems } = useBasket();
  useActiveRestaurantAdapter();
  return getBasketValidity(phase, [validateDisruptiveBasketItems], useNow(REFRESH_INTERVAL));
}
