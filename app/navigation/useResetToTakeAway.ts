import { useBasket } from '#/basket/useBasket';
import { useConfig } from '#/core/config/ConfigProvider';
import { localizeString } from '#/core/texts/localizeString';
import { resetTabs } from '#/navigation/resetTabs';
import { useAlert } from '#/providers/AlertProvider';
import { useFindDeliveryAddressAndStore } from '#/restaurants/addresses/useFindDeliveryAddressAndStore';
import { useRestaurantsAdapter } from '#/restaurants/useRestaurantsAdapter';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** Leaves a delivery order for collection. */
export function useResetToTakeAway() {
  const { enableMenuStateSaving } = useConfig();
  const { emptyBasket } = useBasket();
  const { displayAlert } = useAlert();
  const { restaurant, setRestaurantMenu } = useRestaurantsAdapter();
  const { reset: resetDeliverySearch } = useFindDeliveryAddressAndStore();

  /** Where each order mode keeps its menu, the one to collect from is still there. */
  async function loadCollectMenu() {
    if (!enableMenuStateSaving && restaurant) await setRestaurantMenu(restaurant.refid);
  }

  return async function resetToTakeAway(resetNavigation = true, showProcessing = true) {
    if (resetNavigation) {
      resetTabs([
        { name: 'TabHome', routes: [{ name: 'home_screen', params: { forwardLink: null } }] },
      ]);
    }
    emptyBasket();
    const closeNotice = showProcessing
      ? displayAlert(ALERT_TYPE.PROCESSING, {
          header: localizeString('findARestaurant.gettingYouReadyHeader'),
          message: localizeString('findARestaurant.gettingYouReadyBody'),
        })
      : undefined;
    await loadCollectMenu();
    closeNotice?.();
    resetDeliverySearch();
  };
}
