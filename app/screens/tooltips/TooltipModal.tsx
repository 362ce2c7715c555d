import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useLayoutEffect } from 'react';

import { FeeType } from '#/basket/totals/feeTypes';
import { events } from '#/core/analytics/events';
import { useEventTracker } from '#/core/analytics/EventTrackingProvider';
import { useDisplayPrice } from '#/core/market/useDisplayPrice';
import type { ScreenNames } from '#/core/ScreenNames';
import { localizeString } from '#/core/texts/localizeString';
import { useDiscountRules } from '#/discounts/matchDiscountRules';
import { useGoBack } from '#/navigation/actions/useGoBack';
import type { ScreenProps } from '#/navigation/routeParams';
import { DeliveryFeeTooltip } from '#/screens/tooltips/DeliveryFeeTooltip';
import { KidsMealTooltip } from '#/screens/tooltips/KidsMealTooltip';
import { MenuTooltip } from '#/screens/tooltips/MenuTooltip';
import { TooltipSection } from '#/screens/tooltips/TooltipSection';
import { ToolTipModal } from '#/screens/tooltips/TooltipSheet';
import { useToolTipData } from '#/screens/tooltips/useToolTipData';

function useTooltip(type: string) {
  const { toolTipInputs } = useToolTipData();
  const { matchDiscountRules } = useDiscountRules();
  const displayPrice = useDisplayPrice();
  switch (type) {
    case 'MENU':
      return { title: localizeString('deliveryAddress.feeTooltipTitle'), body: <MenuTooltip /> };
    case FeeType.DeliveryFee:
      return { title: toolTipInputs[type].title, body: <DeliveryFeeTooltip /> };
    case FeeType.ServiceFee:
    case FeeType.SmallOrderFee:
    case FeeType.DrsFee: {
      const { title, message } = toolTipInputs[type];
      return { title, body: <TooltipSection description={message} /> };
    }
    case 'TABLE_NUMBER':
      return {
        title: localizeString('liveOrder.tableNumberInputLabel'),
        body: <TooltipSection description={localizeString('liveOrder.tableNumberInputHelpText')} />,
      };
    default: {
      // The promotion may end while it is explained.
      const price = displayPrice(matchDiscountRules({ ruleName: type, activeOnly: false })?.value);
      return {
        title: localizeString(`tooltipModal.title_${type}`, { price }),
        body: <KidsMealTooltip />,
      };
    }
  }
}

/** Explains a fee, a promotion or a field over the screen that asked for it. */
export function TooltipModal({ route }: ScreenProps<ScreenNames.toolTipModal>) {
  const { tooltipType, legacyPressedEvent } = route.params;
  const goBack = useGoBack();
  const { trackEvent } = useEventTracker();
  const { setOptions } = useNavigation();
  const { title, body } = useTooltip(tooltipType);
  useLayoutEffect(() => setOptions({ title }), [setOptions, title]);

  const reportOpening = useEffectEvent(() => {
    trackEvent(events.tooltip_open, { tooltipType });
    if (legacyPressedEvent) trackEvent(legacyPressedEvent);
  });
  useEffect(() => reportOpening(), [tooltipType, legacyPressedEvent]);

  function close() {
    trackEvent(events.tooltip_close, { tooltipType });
    goBack();
  }

  return (
    <ToolTipModal toolTipTitle={title} onBack={close}>
      {body}
    </ToolTipModal>
  );
}
