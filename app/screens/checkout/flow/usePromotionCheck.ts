import { logInfo } from '#/core/logging/logger';
import { localizeString } from '#/core/texts/localizeString';
import { usePromotionBasketValidator } from '#/promotions/usePromotionBasketValidator';
import { useAlert } from '#/providers/AlertProvider';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

/** Checks the basket's offers and rewards before an order, and tells the customer of a refusal. */
export function usePromotionCheck() {
  const { validatePromotions } = usePromotionBasketValidator();
  const { displayAlert } = useAlert();

  return async function arePromotionsValid(): Promise<boolean> {
    const result = await validatePromotions();
    if (result.isValid) return true;
    logInfo('Fraud detection failed for offer');
    const { title, body, button } = result.errorTranslationKeys;
    displayAlert(ALERT_TYPE.ERROR, {
      header: localizeString(title),
      message: localizeString(body),
      buttonText: localizeString(button),
    });
    return false;
  };
}
