import { useConfig } from '#/core/config/ConfigProvider';
import { logError } from '#/core/logging/logger';
import { getRefid } from '#/restaurants/activeRestaurant';
import { getLocalisedRefid } from '#/restaurants/localisedRestaurantsStore';
import { MODE_TYPE } from '#/restaurants/orderType/orderTypes';
import { isNothingBeingChosen } from '#/restaurants/restaurantChoice';
import { useRestaurantsAdapter } from '#/restaurants/useRestaurantsAdapter';

/** Takes the chosen restaurant along when the feature that decides where it is kept has changed. */
export function useMigrations() {
  const { enableMenuStateSaving } = useConfig();
  const { getAndSetRestaurants, setRestaurantMenu } = useRestaurantsAdapter();

  /** The restaurant to collect from, if only the place that is not in use knows one. */
  function findLeftBehind() {
    const [inUse, other] = enableMenuStateSaving
      ? [getLocalisedRefid(MODE_TYPE.COLLECT), getRefid()]
      : [getRefid(), getLocalisedRefid(MODE_TYPE.COLLECT)];
    return inUse ? undefined : other;
  }

  async function migrate() {
    if (!findLeftBehind()) return;
    await getAndSetRestaurants();
    // The customer may have chosen one meanwhile, or be about to.
    const refid = findLeftBehind();
    if (refid && isNothingBeingChosen()) await setRestaurantMenu(refid);
  }

  return {
    /** Runs on by itself; what fails is tried again at the next call. */
    migrateLocalisedData() {
      migrate().catch((error: unknown) => logError(error));
    },
  };
}
