import { useBasketDiscounts } from '#/basket/useBasketDiscounts';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { linkNames, modalNames } from '#/core/analytics/vocabularies';
import { localizeString } from '#/core/texts/localizeString';
import { getDiscountTranslationName } from '#/discounts/discountNames';
import type { DiscountInstance } from '#/discounts/discountTypes';
import { useAlert } from '#/providers/AlertProvider';
import { DiscountItemContainer } from '#/screens/basket/discounts/DiscountItemContainer';
import { ALERT_TYPE } from '#/ui-kit/alertTypes';

export const testIds = { container: 'View:ActiveDiscountContainer' } as const;

/** A discount that lowers the order's price. */
export function ActiveDiscount({ discount }: { discount: DiscountInstance }) {
  const { removeBasketDiscount } = useBasketDiscounts();
  const { displayAlert } = useAlert();
  const { trackEvent } = useEventTracker();

  const link = { link_name: linkNames.removeDiscount, discount_type: discount.discountType };
  const prompt = { modal_screen_name: modalNames.removeDiscount };

  function askToRemove() {
    trackEvent(events.linkClicked, link);
    trackEvent(events.popupView, {
      ...prompt,
      detailed_msg: 'discountBasket.removeDiscountMessage',
    });
    displayAlert(ALERT_TYPE.WARNING_V2, {
      header: localizeString('discountBasket.removeDiscountPromptTitle'),
      message: localizeString('discountBasket.removeDiscountMessage'),
      buttonText: localizeString('discountBasket.removeDiscountPositiveButtonText'),
      actionCallback() {
        trackEvent(events.linkClicked, { ...prompt, link_name: linkNames.removeDiscount });
        removeBasketDiscount(discount, link);
      },
      closeButtonText: localizeString('discountBasket.removeDiscountNegativeButtonText'),
      onCloseCallback: () =>
        trackEvent(events.linkClicked, { ...prompt, link_name: linkNames.cancel }),
    });
  }

  return (
    <DiscountItemContainer
      icon={{ name: 'discount', colorName: 'green', width: 20 }}
      title={localizeString('discountBasket.activeDiscountTitle', {
        discountName: getDiscountTranslationName(discount.discountType),
      })}
      onRemovePress={askToRemove}
      testID={testIds.container}
    >
      {localizeString('discountBasket.activeDiscountDescription')}
    </DiscountItemContainer>
  );
}
