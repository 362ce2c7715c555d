import { localizeString } from '#/core/texts/localizeString';
import { useFreeDeliveryMinimum } from '#/discounts/useFreeDeliveryMinimum';
import { TooltipSection } from '#/screens/tooltips/TooltipSection';

export const testIds = { freeDeliverySection: 'View:freeDeliverySection' } as const;

/** Tells who gets free delivery, while somebody does. */
export function FreeDeliveryTooltipSection() {
  const minimum = useFreeDeliveryMinimum();
  if (!minimum) return null;
  return (
    <TooltipSection
      title={localizeString('tooltipModal.title_FREEDELIVERY')}
      description={localizeString('tooltipModal.description_FREEDELIVERY', { minimum })}
      testID={testIds.freeDeliverySection}
    />
  );
}
