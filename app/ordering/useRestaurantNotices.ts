import { localizeString } from '#/core/texts/localizeString';
import { isMenuMissing } from '#/menu/loading/loadMenu';
import { MODE_TYPE } from '#/orderState/orderTypes';
import type { ModeType } from '#/orderState/orderTypes';
import { useAlert } from '#/providers/AlertProvider';
import { isRestaurantUnknown } from '#/restaurants/restaurantLoaders';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** What the customer is told while a restaurant's menu loads, and when it can't be had. */
export function useRestaurantNotices() {
  const { displayAlert } = useAlert();

  const tell = (message: string) =>
    displayAlert(ALERT_TYPE.ERROR, {
      header: localizeString('findARestaurant.errorChangeRestaurantHeader'),
      message: localizeString(message),
    });
  const showFailureAlert = () => tell('findARestaurant.errorChangeRestaurantMessage');

  return {
    /** Gives back the function that closes the notice. */
    showProgress(isAbroad = false) {
      const texts = isAbroad
        ? ['findARestaurant.changingRegionHeader', 'findARestaurant.changingRegionBody']
        : ['findARestaurant.gettingYouReadyHeader', 'findARestaurant.gettingYouReadyBody'];
      const [header, message] = texts.map((key) => localizeString(key));
      return displayAlert(ALERT_TYPE.PROCESSING, { header, message });
    },
    showFailureAlert,
    showMissingProductAlert: () => tell('basket.unavailable'),
    /** Suggests another try, unless there is no menu to be had. */
    showChoiceFailureAlert(refid: string, modeType: ModeType = MODE_TYPE.COLLECT) {
      const hasNoMenu = isRestaurantUnknown(refid) || isMenuMissing(refid, modeType);
      if (hasNoMenu) tell('restaurant.errorNoRestaurantMenu');
      else showFailureAlert();
    },
  };
}
