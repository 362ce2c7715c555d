import { useNavigation } from '@react-navigation/native';

import { FeeType } from '#/basket/totals/feeTypes';
import { events } from '#/core/analytics/events';
import type { EventName } from '#/core/analytics/events';
import { ScreenNames } from '#/core/ScreenNames';
import { Icon } from '#/ui-kit/components/drawings/Icon';

type Props = {
  /** What the tooltip explains, which isn't always a fee. */
  feeType: string;
  /** What the customer knows the fee by. */
  label?: string;
};

export const testIds = { toolTipIcon: 'FeeToolTip:Icon' } as const;

const pressedEvents = new Map<string, EventName>([
  [FeeType.DeliveryFee, events.deliveryFeeTooltip],
  [FeeType.ServiceFee, events.serviceFeeTooltip],
  [FeeType.SmallOrderFee, events.smallOrderFeeToolTip],
  [FeeType.DrsFee, events.drsFeeToolTip],
]);

/** Opens the explanation of a fee. */
export function FeeToolTipItem({ feeType, label = feeType }: Props) {
  const { navigate } = useNavigation();

  const open = () =>
    navigate(ScreenNames.toolTipModal, {
      tooltipType: feeType,
      legacyPressedEvent: pressedEvents.get(feeType),
    });

  return (
    <Icon
      name="information"
      size={16}
      onPress={open}
      accessibilityLabel={label}
      testID={testIds.toolTipIcon}
    />
  );
}
