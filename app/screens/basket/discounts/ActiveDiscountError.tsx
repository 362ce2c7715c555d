import type { DiscountResult } from '#/basket/basketTypes';
import { useBasketDiscounts } from '#/basket/useBasketDiscounts';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { linkNames } from '#/core/analytics/vocabularies';
import { errorKeyOf } from '#/core/texts/errorKeyOf';
import { localizeString } from '#/core/texts/localizeString';
import { getDiscountTranslationName } from '#/discounts/discountNames';
import type { DiscountInstance } from '#/discounts/discountTypes';
import { DiscountItemContainer } from '#/screens/basket/discounts/DiscountItemContainer';

type Props = { discount: DiscountInstance; error: DiscountResult };

export const testIds = { container: 'View:ActiveDiscountErrorContainer' } as const;

/** A discount that the basket service refuses, and why. */
export function ActiveDiscountError({ discount, error: { translationKey } }: Props) {
  const { removeBasketDiscount } = useBasketDiscounts();
  const { trackEvent } = useEventTracker();
  const { discountType } = discount;

  function remove() {
    trackEvent(events.linkClicked, {
      link_name: linkNames.removeDiscount,
      detailed_msg: translationKey,
      discount_type: discountType,
    });
    removeBasketDiscount(discount);
  }

  return (
    <DiscountItemContainer
      animate
      icon={{ name: 'newErrorOutline', colorName: 'error', width: 18 }}
      title={localizeString('discountBasket.discountErrorTitle', {
        discountName: getDiscountTranslationName(discountType),
      })}
      onRemovePress={remove}
      testID={testIds.container}
    >
      {localizeString(errorKeyOf(translationKey, 'discount.notValid'))}
    </DiscountItemContainer>
  );
}
