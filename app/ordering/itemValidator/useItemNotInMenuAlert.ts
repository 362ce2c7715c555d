import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { MenuError } from '#/core/logging/errorCodes';
import { logError } from '#/core/logging/logger';
import { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import type { ValidatableItem } from '#/ordering/itemValidator/ValidatableItem';
import { getActiveRestaurantServiceAdapter } from '#/orderState/activeRestaurant';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** Tells the customer, and the log, that the restaurant doesn't have what was pressed. */
export function useItemNotInMenuAlert() {
  const { displayAlert } = useAlert();
  const { trackScreenView, trackPreviousScreenView } = useEventTracker();

  return ({ name, posItemId }: ValidatableItem) => {
    trackScreenView(ScreenNames.promptItemNotInMenu);
    displayAlert(ALERT_TYPE.ERROR_V2, {
      header: localizeString('global.noProductTitle'),
      message: localizeString('global.noProductBody'),
      buttonText: localizeString('global.noProductButton'),
      onCloseCallback: trackPreviousScreenView,
    });
    logError(new Error(`item not in menu ${name} posId ${posItemId}`), MenuError.ItemAbsentInMenu, {
      itemName: name,
      posItemId,
      refId: getActiveRestaurantServiceAdapter()?.refid,
    });
  };
}
