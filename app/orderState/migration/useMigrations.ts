import { logError } from '#/core/logging/logger';
import { getLocalisedRefid } from '#/orderState/bothMenus/localisedRestaurantsStore';
import { useKeepsBothMenus } from '#/orderState/keepsBothMenus';
import { getRefid } from '#/orderState/oneMenu/activeRestaurant';
import { MODE_TYPE } from '#/orderState/orderTypes';
import { isRestaurantChoiceIdle } from '#/orderState/restaurantChoice';
import { useRestaurantsAdapter } from '#/orderState/useRestaurantsAdapter';

/**
 * Takes a restaurant along from where restaurants are no longer kept, when there is none where they are:
 * a tester's override of that feature reaches only `useKeepsBothMenus`, or its record was lost.
 */
export function useMigrations() {
  const keepsBoth = useKeepsBothMenus();
  const { getAndSetRestaurants, setRestaurantMenu } = useRestaurantsAdapter();

  /** The restaurant to collect from, if only the place that is not in use knows one. */
  function findLeftBehind() {
    const toCollect = getLocalisedRefid(MODE_TYPE.COLLECT);
    const [inUse, other] = keepsBoth
      ? [toCollect ?? getLocalisedRefid(MODE_TYPE.DELIVERY), getRefid()]
      : [getRefid(), toCollect];
    return inUse ? undefined : other;
  }

  async function migrate() {
    if (!findLeftBehind()) return;
    await getAndSetRestaurants();
    // The customer may have chosen one meanwhile, or be about to.
    const refid = findLeftBehind();
    if (refid && isRestaurantChoiceIdle()) await setRestaurantMenu(refid);
  }

  return {
    /** Runs on by itself; what fails is tried again at the next call. */
    migrateLocalisedData() {
      migrate().catch((error: unknown) => logError(error));
    },
  };
}
