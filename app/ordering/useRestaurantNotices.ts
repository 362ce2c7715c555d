import { localizeString } from '#/core/texts/localizeString';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** What the customer is told while a restaurant's menu loads, and when it can't be had. */
export function useRestaurantNotices() {
  const { displayAlert } = useAlert();

  return {
    /** Gives back the function that closes the notice. */
    showProgress(isAbroad = false) {
      const texts = isAbroad
        ? ['findARestaurant.changingRegionHeader', 'findARestaurant.changingRegionBody']
        : ['findARestaurant.gettingYouReadyHeader', 'findARestaurant.gettingYouReadyBody'];
      const [header, message] = texts.map((key) => localizeString(key));
      return displayAlert(ALERT_TYPE.PROCESSING, { header, message });
    },
    tellFailure: () =>
      displayAlert(ALERT_TYPE.ERROR, {
        header: localizeString('findARestaurant.errorChangeRestaurantHeader'),
        message: localizeString('findARestaurant.errorChangeRestaurantMessage'),
      }),
  };
}
