import { localizeString } from '#/core/texts/localizeString';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** What the customer is told while a restaurant's menu loads, and when it can't be had. */
export function useRestaurantNotices() {
  const { displayAlert } = useAlert();

  const tellFailure = (message: string) =>
    displayAlert(ALERT_TYPE.ERROR, {
      header: localizeString('findARestaurant.errorChangeRestaurantHeader'),
      message: localizeString(message),
    });

  return {
    /** Gives back the function that closes the notice. */
    showProgress(isAbroad = false) {
      const texts = isAbroad
        ? ['findARestaurant.changingRegionHeader', 'findARestaurant.changingRegionBody']
        : ['findARestaurant.gettingYouReadyHeader', 'findARestaurant.gettingYouReadyBody'];
      const [header, message] = texts.map((key) => localizeString(key));
      return displayAlert(ALERT_TYPE.PROCESSING, { header, message });
    },
    tellFailure: () => tellFailure('findARestaurant.errorChangeRestaurantMessage'),
    /** Doesn't suggest another try, which won't help where a menu is missing. */
    tellMissingMenu: () => tellFailure('restaurant.errorNoRestaurantMenu'),
  };
}
