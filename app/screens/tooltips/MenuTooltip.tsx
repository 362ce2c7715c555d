import { StyleSheet, View } from 'react-native';

import { FeeType } from '#/basket/totals/feeTypes';
import type { FeeTypeName } from '#/basket/totals/feeTypes';
import { useDrs } from '#/basket/totals/useDrs';
import { useConfig } from '#/core/config/ConfigProvider';
import { FreeDeliveryTooltipSection } from '#/screens/tooltips/FreeDeliveryTooltipSection';
import { TooltipSection } from '#/screens/tooltips/TooltipSection';
import { useToolTipData } from '#/screens/tooltips/useToolTipData';
import { spacing } from '#/ui-kit/theme/theme';

export const testIds = {
  menuTooltip: 'Container:MenuToolTip',
  menuTooltipItem: 'Container:MenuTooltipItem',
} as const;

function FeeSection({ fee }: { fee: FeeTypeName }) {
  const { title, message } = useToolTipData().toolTipInputs[fee];
  return (
    <TooltipSection
      title={title}
      description={message}
      testID={`${testIds.menuTooltipItem}_${fee}`}
    />
  );
}

/** Explains every fee that an order can have at the moment. */
export function MenuTooltip() {
  const { isDeliveryFeeEnabled, isServiceChargeEnabled, isSmallOrderFeeEnabled } = useConfig();
  const { isDrsEnabled } = useDrs();
  return (
    <View style={styles.sections} testID={testIds.menuTooltip}>
      {isDeliveryFeeEnabled ? <FeeSection fee={FeeType.DeliveryFee} /> : null}
      {isDeliveryFeeEnabled ? <FreeDeliveryTooltipSection /> : null}
      {isServiceChargeEnabled ? <FeeSection fee={FeeType.ServiceFee} /> : null}
      {isSmallOrderFeeEnabled ? <FeeSection fee={FeeType.SmallOrderFee} /> : null}
      {isDrsEnabled() ? <FeeSection fee={FeeType.DrsFee} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({ sections: { gap: spacing.large } });
