import { localizeString } from '#/core/texts/localizeString';
import { useDiscountRules } from '#/discounts/matchDiscountRules';
import { TooltipSection } from '#/screens/tooltips/TooltipSection';

export const testIds = { freeDeliverySection: 'View:freeDeliverySection' } as const;

/** Tells who gets free delivery, while somebody does. */
export function FreeDeliveryTooltipSection() {
  const { matchDiscountRules } = useDiscountRules();
  if (!matchDiscountRules({ ruleName: 'FREEDELIVERY' })) return null;
  return (
    <TooltipSection
      title={localizeString('tooltipModal.title_FREEDELIVERY')}
      description={localizeString('tooltipModal.description_FREEDELIVERY')}
      testID={testIds.freeDeliverySection}
    />
  );
}
